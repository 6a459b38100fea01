import { Fragment, type ReactNode } from 'react';
import type { TextStyle } from 'react-native';
import type { MarkdownStyles } from '../markdownStyles';
import type { MarkdownNode } from './nodes';
import { attributeStyle, textPart } from './styleParts';

/** A node's context in the tree. */
export type Place = {
  /** From the parent up to the body. */
  parents: MarkdownNode[];
  styles: MarkdownStyles;
  /** The inherited text style. */
  textStyle: TextStyle;
};

export type DrawRule = (node: MarkdownNode, children: ReactNode[], place: Place) => ReactNode;

/** One render rule per node type; a node without one renders its children. */
export type DrawRules = Readonly<Partial<Record<string, DrawRule>>>;

export function drawTree(body: MarkdownNode, rules: DrawRules, styles: MarkdownStyles): ReactNode {
  return drawNode(body, [], {});

  function drawNode(node: MarkdownNode, parents: MarkdownNode[], inherited: TextStyle): ReactNode {
    const family = [node, ...parents];
    const textStyle = {
      ...inherited,
      ...textPart(styles[node.type]),
      ...attributeStyle(node.attributes.style),
      // A mark wins over the colours of the links, codes and bold words in it.
      ...(family.some(({ type }) => type === 'mark') && styles.mark),
    };
    const children = node.children.map((child) => drawNode(child, family, textStyle));
    const rule = rules[node.type] ?? (() => children);
    return (
      <Fragment key={node.key}>{rule(node, children, { parents, styles, textStyle })}</Fragment>
    );
  }
}
