import { Fragment, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { PassageText } from '../PassageText';
import type { DrawRule, DrawRules } from './drawTree';
import { itemMarker } from './itemMarker';
import type { MarkdownNode } from './nodes';
import { oncePerNode } from './oncePerNode';
import { boxPart, textPart } from './styleParts';

/** Blocks that need views. */
const OTHER_TYPES = new Set(['blockquote', 'table', 'hr', 'rich_block', 'review', 'spark']);

/** Whether a block contains only text, recursively. */
const isTextBlock = oncePerNode(
  (node: MarkdownNode): boolean => !OTHER_TYPES.has(node.type) && node.children.every(isTextBlock),
);

const holdsLink = oncePerNode(
  (node: MarkdownNode): boolean => node.type === 'link' || node.children.some(holdsLink),
);

/** Android reports no selection in a text with a link, so it must not be one with the texts around it. */
const isJoinable = (block: MarkdownNode) => isTextBlock(block) && !holdsLink(block);

/**
 * Rules that render adjacent text blocks as one `Text`, so that a selection can span them. Anything else, such as a
 * table, ends the run and uses the given rules.
 */
export function continuousMarkdownRules(rules: DrawRules): DrawRules {
  const joined = Object.entries(joinedRules).map(([type, rule]): [string, DrawRule | undefined] => [
    type,
    (node, children, place) => {
      const topBlock = [node, ...place.parents].at(-2);
      const drawing = topBlock && isTextBlock(topBlock) ? rule : rules[type];
      return drawing?.(node, children, place);
    },
  ]);
  return { ...rules, ...Object.fromEntries(joined), body };
}

const inner: DrawRule = (_, children) => children;

const line: DrawRule = (_, children, { textStyle }) => <Text style={textStyle}>{children}</Text>;

const list: DrawRule = (_, children) => separated(children, '\n');

const listItem: DrawRule = (node, children, { parents, styles, textStyle }) => {
  const lists = parents.filter(({ type }) => type.endsWith('_list'));
  return (
    <>
      <Text style={[textStyle, textPart(styles[`${lists[0]?.type}_icon`])]}>
        {`${'  '.repeat(lists.length - 1)}${itemMarker(node, lists[0])} `}
      </Text>
      {separated(children, '\n')}
    </>
  );
};

const code: DrawRule = (node, _, { styles, textStyle }) => (
  <Text style={[textStyle, { backgroundColor: styles[node.type]?.backgroundColor }]}>
    {node.content.trimEnd()}
  </Text>
);

const joinedRules: Record<string, DrawRule> = {
  paragraph: inner,
  heading1: inner,
  heading2: inner,
  heading3: inner,
  heading4: inner,
  heading5: inner,
  heading6: inner,
  textgroup: line,
  bullet_list: list,
  ordered_list: list,
  list_item: listItem,
  code_block: code,
  fence: code,
};

/** With the margin of the text above, as high as the empty lines inside a text. */
const EMPTY_LINE = 14;

const body: DrawRule = (node, children, { styles, textStyle }) => (
  <View style={boxPart(styles.body)}>
    {textRuns(node.children).map((run) => {
      const [first] = run;
      const drawn = run.map(({ index }) => children[index]);
      if (!first || !isTextBlock(first)) return drawn;
      const above = node.children[first.index - 1];
      const apart = above && isTextBlock(above) && { marginTop: EMPTY_LINE };
      return (
        <PassageText key={first.key} style={[textStyle, boxPart(styles.paragraph), apart]}>
          {separated(drawn, '\n\n')}
        </PassageText>
      );
    })}
  </View>
);

/** Neighbouring blocks of plain text together, every other block by itself. */
function textRuns(blocks: MarkdownNode[]): MarkdownNode[][] {
  const runs: MarkdownNode[][] = [];
  for (const block of blocks) {
    const last = runs.at(-1)?.[0];
    if (last && isJoinable(last) && isJoinable(block)) runs.at(-1)?.push(block);
    else runs.push([block]);
  }
  return runs;
}

function separated(pieces: ReactNode[], separator: string): ReactNode[] {
  return pieces.map((piece, index) => (
    <Fragment key={index}>
      {index > 0 && separator}
      {piece}
    </Fragment>
  ));
}
