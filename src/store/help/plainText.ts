const NAMED = new Map(Object.entries({nbsp: ' ', amp: '&', lt: '<', gt: '>', quot: '"', apos: "'"}));

const decodeReference = (reference: string, name: string) => {
  if (!name.startsWith('#')) return NAMED.get(name) ?? reference;
  const code = /^#x/i.test(name) ? parseInt(name.slice(2), 16) : Number(name.slice(1));
  return code <= 0x10ffff ? String.fromCodePoint(code) : reference;
};

/** An article's text without its markup. Blocks that the markup alone kept apart get a line each. */
export const toPlainText = (html: string): string =>
  html
    .replace(/<(br|\/(p|div|li|h[1-6]|tr))\b[^>]*>\n?/gi, '\n')
    .replace(/<[^>]*>/g, '')
    .replace(/&(#x[\da-f]+|#\d+|\w+);/gi, decodeReference)
    .trim();
