import {ElementType, parseDocument} from 'htmlparser2';
import {memo, type ReactNode, useMemo} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {colors} from '@/app/styles';
import {openWebPage} from '@/platform/webPage';

type ChildNode = ReturnType<typeof parseDocument>['children'][number];
type Element = Extract<ChildNode, {attribs: unknown}>;
type Text = Extract<ChildNode, {type: ElementType.ElementType.Text}>;

const isTag = (node: ChildNode): node is Element => 'attribs' in node;
const isText = (node: ChildNode): node is Text => node.type === ElementType.Text;

interface Props {
  html: string;
}

/** Elements that stand on their own. Any other is part of a line of text, as in a browser. */
const BLOCK =
  /^(address|article|aside|blockquote|center|d[dlt]|div|fig(caption|ure)|footer|form|h[1-6r]|header|li|main|nav|ol|p|pre|section|table|ul)$/;
const BOLD = ['b', 'strong'];

const IGNORED = ['head', 'iframe', 'noscript', 'object', 'script', 'style', 'template'];

const CELL_WIDTH = 92;

/** No script, page-relative or unknown link opens. */
const isOpenable = (href?: string): href is string => /^(https?:\/\/|mailto:|tel:)/i.test(href ?? '');

const isInline = (node: ChildNode): boolean =>
  !isTag(node) || (!BLOCK.test(node.name) && node.children.every(isInline));

const isBlank = (node: ChildNode): boolean => {
  if (isText(node)) return !node.data.trim();
  return !isTag(node) || IGNORED.includes(node.name) || node.children.every(isBlank);
};

const renderWords = (nodes: readonly ChildNode[]): ReactNode[] =>
  nodes.map((node, index) => {
    if (isText(node)) return node.data.replace(/\s+/g, ' ');
    if (!isTag(node) || IGNORED.includes(node.name)) return null;
    if (node.name === 'br') return '\n';
    const {href} = node.attribs;
    const opens = node.name === 'a' && isOpenable(href);
    return (
      <CustomText
        bold={BOLD.includes(node.name)}
        key={index}
        onPress={opens ? () => void openWebPage(href) : undefined}
        style={[styles.text, opens && styles.link]}
        textProps={opens ? {role: 'link'} : undefined}
      >
        {renderWords(node.children)}
      </CustomText>
    );
  });

const childrenOf = ({children}: Element, name: string) =>
  children.filter((child): child is Element => isTag(child) && child.name === name);

const getSpan = ({attribs}: Element, name: 'colspan' | 'rowspan') => Number(attribs[name]) || 1;

/**
 * The cell at each column of each row. One that spans several rows is repeated in all of them, or the values beside it
 * would move under another column's heading.
 */
const getGrid = (rows: readonly Element[]): Element[][] => {
  const grid = rows.map((): Element[] => []);
  rows.forEach((row, top) => {
    for (const cell of row.children.filter(isTag)) {
      let left = 0;
      while (grid[top]?.[left]) left++;
      for (const cells of grid.slice(top, top + getSpan(cell, 'rowspan'))) {
        for (let column = left; column < left + getSpan(cell, 'colspan'); column++) cells[column] = cell;
      }
    }
  });
  return grid;
};

const renderTable = (table: Element) => {
  const bodies = table.children.filter(isTag).filter(({name}) => /^t(head|body|foot)$/.test(name));
  const rows = [table, ...bodies].flatMap(body => childrenOf(body, 'tr'));
  return (
    <ScrollView horizontal tabIndex={0} style={styles.table}>
      <View role="table">
        {getGrid(rows).map((cells, index) => (
          <View key={index} role="row" style={styles.row}>
            {cells
              .filter((cell, column) => cell !== cells[column - 1])
              .map((cell, position) => (
                <View key={position} role="cell" style={[styles.cell, {width: CELL_WIDTH * getSpan(cell, 'colspan')}]}>
                  {renderBlocks(cell.children)}
                </View>
              ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
};

const renderList = (list: Element) => (
  <View role="list">
    {childrenOf(list, 'li').map((item, index) => (
      <View key={index} role="listitem" style={styles.item}>
        <CustomText style={styles.text}>{list.name === 'ol' ? `${index + 1}.` : '•'}</CustomText>
        <View style={styles.itemText}>{renderBlocks(item.children)}</View>
      </View>
    ))}
  </View>
);

const renderBlock = (node: Element): ReactNode => {
  const {name, children} = node;
  if (name === 'table') return renderTable(node);
  if (name === 'ul' || name === 'ol') return renderList(node);
  if (/^h[1-6]$/.test(name)) {
    return (
      <CustomText bold textProps={{role: 'heading'}}>
        {renderWords(children)}
      </CustomText>
    );
  }
  return <View style={styles.blocks}>{renderBlocks(children)}</View>;
};

/** Text that stands beside blocks becomes a paragraph of its own. */
const renderBlocks = (nodes: readonly ChildNode[]): ReactNode[] => {
  const blocks: ReactNode[] = [];
  let line: ChildNode[] = [];
  const endLine = () => {
    if (!line.every(isBlank)) {
      blocks.push(
        <CustomText key={blocks.length} style={styles.text}>
          {renderWords(line)}
        </CustomText>,
      );
    }
    line = [];
  };
  for (const node of nodes) {
    if (isInline(node)) line.push(node);
    else if (isTag(node)) {
      endLine();
      blocks.push(<View key={blocks.length}>{renderBlock(node)}</View>);
    }
  }
  endLine();
  return blocks;
};

/** Renders HTML from outside as native text: paragraphs, headings, lists, links and tables. Nothing in it runs. */
const HtmlText = memo(({html}: Props) => {
  const nodes = useMemo(() => parseDocument(html).children, [html]);
  return <View style={styles.blocks}>{renderBlocks(nodes)}</View>;
});
HtmlText.displayName = 'HtmlText';

export default HtmlText;

const styles = StyleSheet.create({
  blocks: {gap: 10},
  text: {lineHeight: 21},
  link: {color: colors.success700, textDecorationLine: 'underline'},
  item: {flexDirection: 'row', gap: 8},
  itemText: {flex: 1},
  table: {borderWidth: StyleSheet.hairlineWidth, borderColor: colors.separator},
  row: {flexDirection: 'row'},
  cell: {
    padding: 8,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.separator,
  },
});
