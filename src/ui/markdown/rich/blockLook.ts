/*
 * Holds the spacing, tone colours and text styles that the rich blocks share.
 */
import type { ViewStyle } from 'react-native';
import { colors } from '../../tokens/colors';
import { fonts } from '../../tokens/fonts';
import type { MarkdownNode } from '../draw/nodes';
import type { Tone } from '../reading/metrics';

export const BLOCK_GAP = 10;

export const TONE_COLOR: Record<Tone, string> = {
  good: colors.ok,
  bad: colors.bad,
  neutral: colors.textTertiary,
};

export const plainLine = {
  fontFamily: fonts.body,
  fontSize: 15,
  lineHeight: 23,
  color: colors.text,
} as const;

export const tabular = { fontVariant: ['tabular-nums'] } as const;

/** The space around a block; one that ends the answer sits flush with its end. */
export function blockGap(node: MarkdownNode, parents: MarkdownNode[]): ViewStyle {
  const [parent] = parents;
  // With a single parent the block is a direct child of the root; one nested deeper, in a quote
  // say, keeps its bottom gap of 10 even as the last child.
  const endsAnswer = parents.length === 1 && parent?.children.at(-1) === node;
  return { marginTop: BLOCK_GAP, marginBottom: endsAnswer ? 0 : BLOCK_GAP };
}
