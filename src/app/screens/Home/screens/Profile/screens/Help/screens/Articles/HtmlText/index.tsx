import {parseDocument} from 'htmlparser2';
import {memo, type ReactNode, useMemo} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {colors} from '@/app/styles';
import {openWebPage} from '@/platform/webPage';

import {HtmlImage} from './HtmlImage';
import {
  type ChildNode,
  type Element,
  getData,
  getParts,
  getPlainText,
  hasLayout,
  IGNORED,
  isInline,
  isTag,
  isText,
} from './nodes';

interface Props {
  html: string;
  /** Leaves the words alone, without headings, lists and links, unless there is a table or an image. */
  isPlain?: boolean;
}

const BOLD = ['b', 'strong'];

const CELL_WIDTH = 92;
/** As in a browser. */
const MAX_SPAN = 1000;

/** No script, page-relative or unknown link opens. */
const isOpenable = (href?: string): href is string => /^(https?:\/\/|mailto:|tel:)/i.test(href ?? '');

const renderWords = (nodes: readonly ChildNode[]): ReactNode[] =>
  nodes.map((node, index) => {
    if (isText(node)) return getData(node);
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

const getSpan = ({attribs}: Element, name: 'colspan' | 'rowspan') => Math.min(Number(attribs[name]) || 1, MAX_SPAN);

/**
 * The cell at each column of each row, or null where the row has none. One that spans several rows is repeated in all of them, or the values beside it
 * would move under another column's heading.
 */
const getGrid = (rows: readonly Element[]): (Element | null)[][] => {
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
  // A cell may span more columns than there are.
  const width = Math.max(...grid.map(cells => cells.indexOf(cells.at(-1)!) + 1));
  return grid.map(cells => Array.from({length: width}, (_, column) => cells[column] ?? null));
};

const renderTable = (table: Element) => {
  const bodies = table.children.filter(isTag).filter(({name}) => /^t(head|body|foot)$/.test(name));
  const rows = [table, ...bodies].flatMap(body => childrenOf(body, 'tr'));
  return (
    <>
      {renderBlocks(childrenOf(table, 'caption').flatMap(({children}) => children))}
      <ScrollView horizontal tabIndex={0} style={styles.table}>
        <View role="table">
          {getGrid(rows).map((cells, index) => (
            <View key={index} role="row" style={styles.row}>
              {cells
                .filter((cell, column) => cell !== cells[column - 1])
                .map((cell, position) => (
                  <View
                    key={position}
                    role="cell"
                    style={[styles.cell, {width: CELL_WIDTH * cells.filter(other => other === cell).length}]}
                  >
                    {cell && renderBlocks(cell.children)}
                  </View>
                ))}
            </View>
          ))}
        </View>
      </ScrollView>
    </>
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
  const {name, attribs, children} = node;
  if (name === 'table') return renderTable(node);
  if (name === 'img') return <HtmlImage alt={attribs.alt} src={attribs.src} />;
  if (name === 'ul' || name === 'ol') return renderList(node);
  if (/^h[1-6]$/.test(name) && children.every(isInline)) {
    return (
      <CustomText bold textProps={{role: 'heading'}}>
        {renderWords(children)}
      </CustomText>
    );
  }
  return <View style={styles.blocks}>{renderBlocks(children)}</View>;
};

const renderBlocks = (nodes: readonly ChildNode[]): ReactNode[] =>
  getParts(nodes).map((part, index) =>
    Array.isArray(part) ? (
      <CustomText key={index} style={styles.text}>
        {renderWords(part)}
      </CustomText>
    ) : (
      <View key={index}>{renderBlock(part)}</View>
    ),
  );

/** Renders HTML from outside natively: paragraphs, headings, lists, links, tables and images. Nothing in it runs. */
const HtmlText = memo(({html, isPlain = false}: Props) => {
  const nodes = useMemo(() => parseDocument(html).children, [html]);
  if (isPlain && !nodes.some(hasLayout)) return <CustomText style={styles.plain}>{getPlainText(nodes)}</CustomText>;
  return <View style={styles.blocks}>{renderBlocks(nodes)}</View>;
});
HtmlText.displayName = 'HtmlText';

export default HtmlText;

const styles = StyleSheet.create({
  blocks: {gap: 10},
  text: {color: colors.grey500},
  plain: {letterSpacing: 0.5},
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
