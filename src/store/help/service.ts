import {contactFormApi} from '@/platform/api';

import type {ContactTicket} from './ticket';

/** What the help desk answers; on a refusal with the reason. */
interface TicketAnswer {
  error?: {message?: string};
}

export const submitContactForm = (ticket: ContactTicket) => contactFormApi.post<TicketAnswer>('/requests.json', ticket);
