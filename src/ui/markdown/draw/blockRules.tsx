/*
 * Draws each block node as a view of its own, around children that drawTree has already drawn. The
 * box takes only the view properties of the node's style, because the text ones reach the texts
 * inside through textStyle. List items and paragraphs also look at their parent, to choose a
 * marker or a margin.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PassageText } from '../PassageText';
import type { DrawRule, DrawRules } from './drawTree';
import { itemMarker } from './itemMarker';
import { boxPart } from './styleParts';

/**
 * Returns false without children, so an empty block leaves neither a box nor margins.
 */
const block: DrawRule = (node, children, { styles }) =>
  children.length > 0 && <View style={boxPart(styles[node.type])}>{children}</View>;

const listItem: DrawRule = (node, children, { parents: [list], styles, textStyle }) => {
  // Numbers grow down a list, so the last marker is the longest: for 12 items from 1 it is "12.",
  // 3 characters, which gives each marker at least 24 points and lines up the contents.
  const longestMarker = itemMarker(list?.children.at(-1) ?? node, list);
  return (
    <View style={[look.item, boxPart(styles.list_item)]}>
      <Text
        style={[textStyle, styles[`${list?.type}_icon`], { minWidth: 8 * longestMarker.length }]}
      >
        {itemMarker(node, list)}
      </Text>
      <View style={look.itemContent}>{children}</View>
    </View>
  );
};

const codeBlock: DrawRule = (node, _, { styles, textStyle }) => (
  <View style={boxPart(styles[node.type])}>
    <PassageText style={textStyle}>{node.content.trimEnd()}</PassageText>
  </View>
);

const paragraph: DrawRule = (node, children, place) => {
  const parent = place.parents[0]?.type;
  if (parent !== 'list_item' && parent !== 'review') return block(node, children, place);
  // The first sits beside its marker or under its source, so only later ones get a margin.
  return <View style={node.index > 0 && look.nextParagraph}>{children}</View>;
};

export const blockRules: DrawRules = {
  body: block,
  paragraph,
  heading1: block,
  heading2: block,
  heading3: block,
  heading4: block,
  heading5: block,
  heading6: block,
  blockquote: block,
  bullet_list: block,
  ordered_list: block,
  list_item: listItem,
  hr: (_, __, { styles }) => <View style={styles.hr} />,
  code_block: codeBlock,
  fence: codeBlock,
};

const look = StyleSheet.create({
  item: { flexDirection: 'row' },
  itemContent: { flex: 1 },
  nextParagraph: { marginTop: 8 },
});
