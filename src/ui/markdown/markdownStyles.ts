/*
 * Holds the look of the node types under the names that buildTree gives them, plus keys such as
 * bullet_list_icon that the list rules look up themselves. An entry may mix text and view
 * properties: drawTree hands the text ones down the tree, and the rules put the others on boxes.
 * Callouts copy the same table and replace a few entries, so other changes to it reach them too.
 */
import type { TextStyle } from 'react-native';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';

/** Styles by node type. Text properties are inherited. */
export type MarkdownStyles = Readonly<Partial<Record<string, TextStyle>>>;

/**
 * Shares the size and line height of the body, so a marker stands level with its item's first
 * line. Where lists are joined into one text, marginRight is dropped and a space follows the
 * marker instead.
 */
const marker: TextStyle = {
  color: colors.brand,
  fontSize: 15,
  lineHeight: 23,
  marginRight: 8,
  textAlign: 'right',
};

const smallHeading: TextStyle = {
  fontFamily: fonts.bodySemi,
  fontSize: 15,
  lineHeight: 23,
  marginTop: 12,
  marginBottom: 4,
};

const codeBlock: TextStyle = {
  fontFamily: 'monospace',
  fontSize: 13,
  lineHeight: 19,
  color: colors.text,
  backgroundColor: colors.bg,
  borderRadius: 12,
  paddingHorizontal: 12,
  paddingVertical: 10,
  marginVertical: 6,
};

/**
 * An entry needs only what differs from its surroundings: em inside heading2 sets the slant and
 * keeps the inherited size of 20 and line height of 27.
 */
export const markdownStyles: MarkdownStyles = {
  body: { fontFamily: fonts.body, fontSize: 15, lineHeight: 23, color: colors.text },
  // Closer to the heading above than to whatever comes next.
  paragraph: { marginTop: 3, marginBottom: 9 },
  heading1: {
    fontFamily: fonts.bodyBold,
    fontSize: 23,
    lineHeight: 29,
    marginTop: 2,
    marginBottom: 10,
  },
  heading2: {
    fontFamily: fonts.bodyBold,
    fontSize: 20,
    lineHeight: 27,
    marginTop: 6,
    marginBottom: 8,
  },
  heading3: {
    fontFamily: fonts.bodySemi,
    fontSize: 16.5,
    lineHeight: 23,
    marginTop: 14,
    marginBottom: 6,
  },
  heading4: smallHeading,
  heading5: smallHeading,
  heading6: smallHeading,
  strong: { fontFamily: fonts.bodySemi },
  em: { fontStyle: 'italic' },
  s: { textDecorationLine: 'line-through' },
  link: { color: colors.brand, textDecorationLine: 'underline' },
  bullet_list: { marginTop: 4 },
  ordered_list: { marginTop: 4 },
  list_item: { marginBottom: 5 },
  bullet_list_icon: marker,
  ordered_list_icon: { ...marker, fontFamily: fonts.bodySemi },
  hr: { height: 1, backgroundColor: colors.line, marginVertical: 12 },
  blockquote: {
    backgroundColor: colors.brandSoft,
    borderLeftWidth: 3,
    borderLeftColor: colors.brand,
    borderRadius: 8,
    marginVertical: 6,
    paddingHorizontal: 12,
    // With the margins of the paragraphs inside, the same above and below.
    paddingTop: 9,
    paddingBottom: 3,
  },
  code_inline: {
    fontFamily: 'monospace',
    fontSize: 13.5,
    color: colors.brandPressed,
    backgroundColor: colors.brandSoft,
    borderRadius: 6,
    textDecorationLine: 'none',
  },
  code_block: codeBlock,
  fence: codeBlock,
  th: {
    fontFamily: fonts.bodySemi,
    fontSize: 12.5,
    lineHeight: 16,
    color: colors.textSecondary,
  },
  td: { fontSize: 13.5, lineHeight: 18 },
};

/** The body of a callout: its box and the space between its blocks stand in for the margins. */
function calloutBody(markerColor: string): MarkdownStyles {
  const listMarker = { ...marker, color: markerColor };
  // Entries are replaced whole, not merged. The empty ones are needed, since leaving them out
  // would keep the copied margins: 9 below, 3 above and the gap of 6 would put 18 points between
  // two paragraphs.
  return {
    ...markdownStyles,
    body: { ...markdownStyles.body, gap: 6 },
    paragraph: {},
    bullet_list: {},
    ordered_list: {},
    bullet_list_icon: listMarker,
    ordered_list_icon: { ...listMarker, fontFamily: fonts.bodySemi },
  };
}

export const calloutStyles = {
  important: calloutBody(colors.brand),
  warning: calloutBody(colors.warnInk),
};

export type CalloutKind = 'important' | 'warning';
