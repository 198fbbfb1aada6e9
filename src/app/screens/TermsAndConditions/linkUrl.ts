/** The documents write URLs and e-mail addresses without a scheme. */
export const getLinkUrl = (href: string) => {
  if (/^(tel|mailto|https):/.test(href)) return href;
  return href.includes('@') && !href.includes('/') ? `mailto:${href}` : `https://${href}`;
};
