import {contactFormApi} from '@/platform/api';

import type {ContactTicket} from './ticket';

/** The help desk's response, with the reason if it rejected the request. */
interface TicketResponse {
  error?: {message?: string};
}

export const submitContactForm = (ticket: ContactTicket) =>
  contactFormApi.post<TicketResponse>('/requests.json', ticket);
