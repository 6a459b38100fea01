import { memo } from 'react';
import { useLocale } from '@/i18n/locale';
import { AppText } from '../text/AppText';
import { colors, HIGHLIGHT_INK, mixColors } from '../tokens/colors';
import { blockRules } from './draw/blockRules';
import { continuousMarkdownRules } from './draw/continuousMarkdownRules';
import { drawTree } from './draw/drawTree';
import { inlineRules } from './draw/inlineRules';
import { buildTree } from './draw/nodes';
import { calloutStyles, markdownStyles, type CalloutKind } from './markdownStyles';
import { PassageListener, type PassageCallbacks } from './PassageText';
import { richRules } from './rich/richRules';
import { useParsers } from './syntax/useParsers';
import { tableRules } from './tables/tableRules';

type Look = {
  /** The markdown source. */
  children: string;
  /** Colours the passages between double equals signs. */
  highlight?: boolean;
  /** From 0, which shows such passages as plain text, to 1. */
  highlightAlpha?: number;
  /** Enables the answer extensions to markdown. */
  rich?: boolean;
  /** Renders the first paragraph larger. */
  lead?: boolean;
};

type Props = Look & PassageCallbacks;

const plainRules = { ...inlineRules, ...blockRules, ...tableRules() };
const continuousRules = continuousMarkdownRules(plainRules);

/** Renders markdown. Memoised, because parsing is expensive. */
export const Markdown = memo(MarkdownView);

function MarkdownView({ onSelectFragment, onAskFragment, ...look }: Props) {
  return (
    <PassageListener value={{ onSelectFragment, onAskFragment }}>
      <Blocks {...look} continuous={Boolean(onSelectFragment ?? onAskFragment)} />
    </PassageListener>
  );
}

type BlocksProps = Look & {
  /** Joins neighbouring paragraphs and lists, for passages that reach across them. */
  continuous?: boolean;
  /** The callout whose body this is. */
  callout?: CalloutKind;
};

function Blocks({ children, callout, ...look }: BlocksProps) {
  const parsers = useParsers();
  const { highlight = false, highlightAlpha = 1, rich = false, lead = false } = look;
  const decimalSeparator = useLocale() === 'en' ? '.' : ',';
  const highlightColor = highlight
    ? (color: string) => mixColors(color, HIGHLIGHT_INK, highlightAlpha)
    : undefined;

  if (parsers === 'loading' || parsers === 'failed') {
    return <Source isShown={parsers === 'failed'}>{children}</Source>;
  }

  const body = buildTree(parsers.parserFor({ highlight, rich, lead }).parse(children, {}));
  const styles = {
    ...(callout ? calloutStyles[callout] : markdownStyles),
    mark: highlightColor && { color: highlightColor(colors.text) },
  };
  if (!rich) return drawTree(body, look.continuous ? continuousRules : plainRules, styles);

  const rules = richRules({
    highlight: highlightColor,
    decimalSeparator,
    renderBody: (markdown, kind) => (
      <Blocks rich highlight={highlight} highlightAlpha={highlightAlpha} callout={kind}>
        {markdown}
      </Blocks>
    ),
  });
  return drawTree(body, { ...plainRules, ...rules }, styles);
}

/** The raw source: reserves the space while the parser loads, and is the fallback if it can't. */
function Source({ isShown, children }: { isShown: boolean; children: string }) {
  return (
    <AppText selectable style={[markdownStyles.body, !isShown && { opacity: 0 }]}>
      {children}
    </AppText>
  );
}
