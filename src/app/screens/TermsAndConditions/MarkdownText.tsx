import {Lexer, type MarkedToken, type Token} from 'marked';
import {Fragment, memo, type ReactNode} from 'react';
import {View} from 'react-native';

export type NodeType = `heading${number}` | 'paragraph' | 'link' | 'list_item';

export interface MarkdownNode {
  /** The node's source without its markers. */
  text: string;
  href?: string;
}

export type MarkdownRules = Partial<Record<NodeType, (node: MarkdownNode, children: ReactNode) => ReactNode>>;

interface Props {
  text: string;
  rules: MarkdownRules;
}

// The items of a list without blank lines hold bare text, which a view can't show on a phone.
const asParagraph = (token: Token): Token => (token.type === 'text' ? {...token, type: 'paragraph'} : token);

const renderToken = (token: MarkedToken, rules: MarkdownRules): ReactNode => {
  const render = (type: NodeType, node: MarkdownNode, tokens: Token[]) => {
    const children = renderTokens(tokens, rules);
    return (rules[type] ?? rules.paragraph)?.(node, children);
  };

  switch (token.type) {
    case 'heading':
      return render(`heading${token.depth}`, token, token.tokens);
    case 'paragraph':
    case 'link':
      return render(token.type, token, token.tokens);
    case 'list':
      return <View role="list">{renderTokens(token.items, rules)}</View>;
    case 'list_item':
      return render(token.type, token, token.tokens.map(asParagraph));
    case 'br':
      return '\n';
    case 'strong':
    case 'em':
      return renderTokens(token.tokens, rules);
    case 'text':
    case 'escape':
      return token.text.replace(/\n/g, ' ');
    default:
      return null;
  }
};

const renderTokens = (tokens: Token[], rules: MarkdownRules): ReactNode =>
  tokens.map((token, index) => <Fragment key={index}>{renderToken(token as MarkedToken, rules)}</Fragment>);

/** Renders the headings, paragraphs, lists and links of a Markdown text. A node without a rule becomes a paragraph. */
export const MarkdownText = memo(({text, rules}: Props) => (
  <View>{renderTokens(Lexer.lex(text, {gfm: false}), rules)}</View>
));
MarkdownText.displayName = 'MarkdownText';
