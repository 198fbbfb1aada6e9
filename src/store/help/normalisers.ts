import type {Attachment, HelpArticle, HelpCategory, HelpResult, HelpSection} from './types';

const MAX_RESULTS = 6;

export const normalizeCategories = (categories: readonly HelpCategory[] = []): HelpCategory[] =>
  categories.map(({id, name}) => ({id, name}));

export const normalizeSections = (
  sections: readonly {id: number; category_id: number; name: string}[] = [],
): HelpSection[] => sections.map(({id, category_id: categoryId, name}) => ({id, categoryId, name}));

/** Every article starts closed, except the one to open. */
export const normalizeArticles = (
  articles: readonly {id: number; title: string; body?: string | null}[] = [],
  openId?: number,
): HelpArticle[] =>
  articles.map(({id, title, body}) => ({
    id,
    title,
    bodyRaw: body ?? '',
    collapsed: id !== openId,
  }));

export const normalizeResults = (
  results: readonly {id: number; section_id: number; title: string}[] = [],
  sections: readonly HelpSection[],
): HelpResult[] =>
  results.slice(0, MAX_RESULTS).map(({id, section_id: sectionId, title}) => ({
    id,
    sectionId,
    title,
    sectionName: sections.find(section => section.id === sectionId)?.name,
  }));

export const getCategoryBySectionId = (
  sectionId: number,
  sections: readonly HelpSection[],
  categories: readonly HelpCategory[],
): HelpCategory | undefined => {
  const section = sections.find(({id}) => id === sectionId);
  return categories.find(({id}) => id === section?.categoryId);
};

export const normalizeAttachment = (upload: {token: string; attachment: {file_name: string}}): Attachment => ({
  token: upload.token,
  name: upload.attachment.file_name,
});
