import {contactFormApi, helpCenterApi, uploadApi} from '@/platform/api';
import {path} from '@/platform/http/url';
import type {PickedImage} from '@/platform/photos.types';

import type {ContactTicket} from './ticket';

interface RawSection {
  id: number;
  category_id: number;
  name: string;
}

interface RawArticle {
  id: number;
  title: string;
  body?: string | null;
}

interface RawResult {
  id: number;
  section_id: number;
  title: string;
}

/** The help desk's response, with the reason if it rejected the request. */
interface TicketResponse {
  error?: {message?: string};
}

interface UploadResponse {
  upload: {token: string; attachment: {file_name: string}};
}

export const search = (query: string) =>
  helpCenterApi.get<{results?: RawResult[]}>('help_center/articles/search.json', {query});

// Every country's content is stored under the help centre's Spanish locale.
export const getCategories = () =>
  helpCenterApi.get<{categories?: {id: number; name: string}[]}>('help_center/es/categories.json');
export const getSections = () => helpCenterApi.get<{sections?: RawSection[]}>('help_center/es/sections.json');
export const getArticles = (categoryId: number) =>
  helpCenterApi.get<{articles?: RawArticle[]}>(path`help_center/es/categories/${categoryId}/articles.json`);

export const submitContactForm = (ticket: ContactTicket) =>
  contactFormApi.post<TicketResponse>('/requests.json', ticket);

// `Uint8Array.from` would freeze the app for seconds on a photo.
const toBytes = (base64: string) => {
  const text = atob(base64);
  const bytes = new Uint8Array(text.length);
  for (let index = 0; index < bytes.length; index++) bytes[index] = text.charCodeAt(index);
  return bytes;
};

export const sendAttachment = async ({fileName, data}: PickedImage) =>
  uploadApi.post<UploadResponse>(path`uploads.json?filename=${fileName}`, toBytes(data), {
    headers: {'Content-Type': 'application/octet'},
  });
