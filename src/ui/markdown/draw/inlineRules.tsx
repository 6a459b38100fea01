/*
 * Draws inline nodes as texts nested in one PassageText per textgroup, so a selection can run
 * across bold words and code in that group.
 */
import { Text } from 'react-native';
import { links } from '@/platform/system/links';
import { PassageText } from '../PassageText';
import type { DrawRule, DrawRules } from './drawTree';
import { boxPart } from './styleParts';

const span: DrawRule = (node, children, { styles, textStyle }) => (
  <Text style={[textStyle, boxPart(styles[node.type])]}>{children}</Text>
);

const link: DrawRule = (node, children, { textStyle }) => (
  <Text role="link" style={textStyle} onPress={() => void links.open(String(node.attributes.href))}>
    {children}
  </Text>
);

/** Rules for inline nodes. */
export const inlineRules: DrawRules = {
  textgroup: (_, children, { textStyle }) => (
    <PassageText style={textStyle}>{children}</PassageText>
  ),
  text: (node) => node.content,
  softbreak: () => '\n',
  hardbreak: () => '\n',
  // Code keeps its text in content and has no child nodes, so the content is handed to span as the
  // only child.
  code_inline: (node, _, place) => span(node, [node.content], place),
  strong: span,
  em: span,
  s: span,
  mark: span,
  link,
};
