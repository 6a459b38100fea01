/*
 * Maps node types of the parsed answer to the components that draw them. A rich block's metadata
 * names its kind, which decides whether its content is read as metrics, as a plan or as the body
 * of a callout. Highlight, separator and body renderer come in as options and are handed on to the
 * rules that need them.
 */
import type { ReactNode } from 'react';
import type { DrawRule, DrawRules } from '../draw/drawTree';
import type { CalloutKind } from '../markdownStyles';
import { isReviewMeta } from '../reading/attribution';
import { parseMetrics } from '../reading/metrics';
import { parsePlan } from '../reading/plan';
import { isRichBlockMeta } from '../syntax/richMarkdownPlugin';
import { FoldRows } from '../tables/FoldRows';
import { tableRules } from '../tables/tableRules';
import { blockGap } from './blockLook';
import { Callout } from './Callout';
import type { HighlightColor } from './markedText';
import { MetricCard } from './MetricCard';
import { PlanBars } from './PlanBars';
import { ReviewQuote } from './ReviewQuote';
import { renderSpark } from './Sparkline';

export type RichOptions = {
  highlight?: HighlightColor;
  decimalSeparator: string;
  /** Renders the markdown inside a callout. */
  renderBody: (markdown: string, kind: CalloutKind) => ReactNode;
};

/** Render rules for the answer extensions, and for tables, which fold and colour their changes. */
export function richRules({ highlight, decimalSeparator, renderBody }: RichOptions): DrawRules {
  const richBlock: DrawRule = (node, _, { parents }) => {
    const { sourceMeta: meta, content } = node;
    // Metadata of another shape draws nothing, and the check gives `kind` and `label` their types.
    if (!isRichBlockMeta(meta)) return null;
    const { kind, label } = meta;
    const style = blockGap(node, parents);
    if (kind === 'metrics') {
      return <MetricCard lines={parseMetrics(content)} highlight={highlight} style={style} />;
    }
    if (kind === 'plan') return <PlanBars lines={parsePlan(content)} style={style} />;
    // Whatever is neither metrics nor plan is a callout. Trimming lets `Callout` recognise a body
    // of mere blanks as empty.
    const callout = { kind, label, body: content.trim(), renderBody, style };
    return <Callout {...callout} />;
  };

  // The table rules come first, so the entries after them win where a name occurs in both.
  return {
    ...tableRules({ tones: true, highlight }),
    tbody: (_, children) => <FoldRows rows={children} />,
    rich_block: richBlock,
    spark: (node, _, { textStyle }) => renderSpark(node, textStyle, decimalSeparator),
    review: (node, children, { parents }) =>
      isReviewMeta(node.sourceMeta) && (
        <ReviewQuote review={node.sourceMeta} style={blockGap(node, parents)}>
          {children}
        </ReviewQuote>
      ),
  };
}
