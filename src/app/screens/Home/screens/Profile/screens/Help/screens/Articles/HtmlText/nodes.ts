import {ElementType, type parseDocument} from 'htmlparser2';

export type ChildNode = ReturnType<typeof parseDocument>['children'][number];
export type Element = Extract<ChildNode, {attribs: unknown}>;
type Text = Extract<ChildNode, {type: ElementType.ElementType.Text}>;

export const isTag = (node: ChildNode): node is Element => 'attribs' in node;
export const isText = (node: ChildNode): node is Text => node.type === ElementType.Text;

/** A block, or the line of text between two blocks. */
type Part = Element | ChildNode[];

/** Elements that stand on their own. Any other is part of a line of text, as in a browser. */
const BLOCK =
  /^(address|article|aside|blockquote|center|d[dlt]|div|fig(caption|ure)|footer|form|h[1-6r]|header|img|li|main|nav|ol|p|pre|section|table|ul)$/;

export const IGNORED = ['head', 'iframe', 'noscript', 'object', 'script', 'style', 'template'];

export const isInline = (node: ChildNode): boolean =>
  !isTag(node) || (!BLOCK.test(node.name) && node.children.every(isInline));

const isBlank = (node: ChildNode): boolean => {
  if (isText(node)) return !node.data.trim();
  return !isTag(node) || IGNORED.includes(node.name) || node.children.every(isBlank);
};

/** Whether it has what plain text can't show. */
export const hasLayout = (node: ChildNode): boolean =>
  isTag(node) && (node.name === 'table' || node.name === 'img' || node.children.some(hasLayout));

/** Text that stands beside blocks becomes a paragraph of its own. */
export const getParts = (nodes: readonly ChildNode[]): Part[] => {
  const parts: Part[] = [];
  let line: ChildNode[] = [];
  const endLine = () => {
    if (!line.every(isBlank)) parts.push(line);
    line = [];
  };
  for (const node of nodes) {
    if (isInline(node)) line.push(node);
    else if (isTag(node)) {
      endLine();
      parts.push(node);
    }
  }
  endLine();
  return parts;
};

/** Its characters as a browser shows them. */
export const getData = ({data, prev}: Text) => {
  const text = data.replace(/\s+/g, ' ');
  return prev && isTag(prev) && prev.name === 'br' ? text.trimStart() : text;
};

const getWords = (nodes: readonly ChildNode[]): string =>
  nodes
    .map(node => {
      if (isText(node)) return getData(node);
      if (!isTag(node) || IGNORED.includes(node.name)) return '';
      return node.name === 'br' ? '\n' : getWords(node.children);
    })
    .join('');

/** The words alone, with a line for each block. */
export const getPlainText = (nodes: readonly ChildNode[]): string =>
  getParts(nodes)
    .map(part => (Array.isArray(part) ? getWords(part).trim() : getPlainText(part.children)))
    .join('\n')
    .trim();
