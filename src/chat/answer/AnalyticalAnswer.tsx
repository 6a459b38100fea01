/*
 * Renders one assistant answer from its text and its optional presentation. The presentation
 * decides the layout: metrics or a chart make it structured, with the text folded below them, and
 * otherwise the text stands in the open. The summary and metrics come first, outside the mount
 * stages; the chart or text belongs to the `body` stage, and the hypotheses, folded text, quote
 * link, toolbar and follow-ups to `foot`. The answer keeps two pieces of state, the selected
 * fragment and the metric whose passport is shown.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { AnswerFollowup, AnswerMetric, AnswerPresentation } from '@/api/assistant/answer';
import type { AnswerFeedback } from '@/api/assistant/chat';
import { FollowupRow } from '@/conversation/FollowupRow';
import { HypothesesBox } from '@/conversation/HypothesesBox';
import { linkText } from '@/conversation/linkText';
import { QuoteLink } from '@/conversation/QuoteLink';
import { FromStage } from '@/conversation/scroll/mountStages';
import { useT } from '@/i18n/translate';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { Markdown } from '@/ui/markdown/Markdown';
import { Collapsible } from '@/ui/motion/Collapsible';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { radii } from '@/ui/tokens/shape';
import { AnswerChart } from '../chart/AnswerChart';
import type { Rating } from '../feedback/reasons';
import { AnswerReveal } from '../reveal/AnswerReveal';
import { RevealGroup, RevealText, RevealUnit } from '../reveal/wrappers';
import { AnswerToolbar } from './AnswerToolbar';
import { MetricGrid } from './MetricGrid';
import { MetricPassport } from './MetricPassport';

type Props = {
  text: string;
  presentation?: AnswerPresentation | null;
  feedback?: AnswerFeedback | null;
  /** The follow-up chips don't respond. */
  disabled?: boolean;
  toolbar?: boolean;
  reveal?: boolean;
  revealPaused?: boolean;
  /**
   * Handed to `AnswerReveal` as its `onDone`.
   */
  onRevealed?: () => void;
  onAsk: (prompt: string) => void;
  /**
   * Leaving this out switches off quoting altogether: the texts get no fragment handlers and the
   * quote link never appears.
   */
  onQuote?: (fragment: string) => void;
  onFeedback: (rating: Rating) => void;
  onShare: () => void;
  onDashboard: (dashboardId: string) => void;
  /** Stands between the answer and its toolbar. */
  children?: ReactNode;
};

/**
 * Gives an answer without a presentation an empty follow-up list, so that `followups.length` below
 * needs no null check. The other fields stay undefined and their blocks are left out.
 */
const NO_PRESENTATION: AnswerPresentation = { followups: [] };

/** An answer with metrics or a chart leads with them and folds its text away; any other shows its text. */
export function AnalyticalAnswer(props: Props) {
  const { text, onQuote, toolbar = true, reveal = false, disabled = false } = props;
  const presentation = props.presentation ?? NO_PRESENTATION;
  const { summary, metrics, chart, hypotheses, followups } = presentation;
  const t = useT();
  // Holds what is selected in the text until it is quoted. The empty string means that nothing is
  // selected and hides the quote link.
  const [fragment, setFragment] = useState('');
  // The metric stays after a close, so that the sheet has its content while it slides away.
  const [passport, setPassport] = useState<{ metric: AnswerMetric; open: boolean } | null>(null);
  // An empty metrics list with no chart counts as unstructured, and the summary is then not shown
  // at all. `Boolean` also turns a length of 0 into false; a bare 0 rendered outside a text
  // element is an error in React Native.
  const structured = Boolean(metrics?.length || chart);

  // Built once and placed in exactly one of two spots: in the open when the answer is
  // unstructured, or inside `Details` when it is structured. Both conditions hang on `structured`,
  // so the text can't appear twice. A structured answer with blank text gets no `Details`, which
  // spares the reader a toggle that opens nothing.
  const markdown = (
    <Markdown onSelectFragment={onQuote && setFragment} onAskFragment={onQuote}>
      {text}
    </Markdown>
  );

  return (
    <AnswerReveal
      play={reveal}
      paused={props.revealPaused}
      onDone={props.onRevealed}
      style={styles.answer}
    >
      {structured && summary ? (
        <RevealText>
          <AppText selectable onAskFragment={onQuote} style={styles.summary}>
            {summary}
          </AppText>
        </RevealText>
      ) : null}
      {metrics?.length ? (
        <MetricGrid metrics={metrics} onOpen={(metric) => setPassport({ metric, open: true })} />
      ) : null}
      <FromStage stage="body">
        {chart && (
          <RevealUnit>
            <AnswerChart chart={chart} />
          </RevealUnit>
        )}
        {!structured && <RevealText>{markdown}</RevealText>}
      </FromStage>
      <FromStage stage="foot">
        {hypotheses?.length ? (
          <RevealUnit>
            <HypothesesBox
              title={t('chat.hypothesisTitle')}
              items={hypotheses}
              note={t('chat.hypothesisNote')}
            />
          </RevealUnit>
        ) : null}
        {structured && text.trim() !== '' && <Details>{markdown}</Details>}
        {onQuote && fragment !== '' && (
          <QuoteLink
            style={styles.chip}
            onPress={() => {
              onQuote(fragment);
              // Emptying the fragment removes the link, so one selection is quoted once.
              setFragment('');
            }}
          />
        )}
        {props.children}
        {toolbar && (
          <RevealUnit>
            <AnswerToolbar
              copyText={text}
              rating={props.feedback?.rating}
              onFeedback={props.onFeedback}
              onShare={props.onShare}
            />
          </RevealUnit>
        )}
        {followups.length > 0 && (
          <Followups followups={followups} disabled={disabled} onAsk={props.onAsk} />
        )}
      </FromStage>
      {passport && (
        <MetricPassport
          metric={passport.metric}
          presentation={presentation}
          visible={passport.open}
          onClose={() => setPassport({ ...passport, open: false })}
          onDashboard={props.onDashboard}
        />
      )}
    </AnswerReveal>
  );
}

function Details({ children }: { children: ReactNode }) {
  const t = useT();
  // Each mount starts folded. The toggle is at least 28 high, and a `hitSlop` of 8 above and below
  // brings its touch area to 44.
  const [open, setOpen] = useState(false);
  return (
    <RevealUnit>
      <Collapsible open={open} surface={colors.bg}>
        {children}
      </Collapsible>
      <Pressable
        role="button"
        aria-expanded={open}
        hitSlop={8}
        onPress={() => setOpen(!open)}
        style={styles.toggle}
      >
        <AppText style={linkText}>{t(open ? 'chat.less' : 'chat.details')}</AppText>
        <DisclosureChevron open={open} size={15} color={colors.brand} />
      </Pressable>
    </RevealUnit>
  );
}

type FollowupsProps = Pick<Props, 'disabled' | 'onAsk'> & { followups: AnswerFollowup[] };

/**
 * The chip shows `label` but asks `prompt`, so the two may differ. Chips enter one after another:
 * the offsets are 0, 50 and 100 for the first three. `disabled` blocks the press and dims the chip
 * as a press does.
 */
function Followups({ followups, disabled, onAsk }: FollowupsProps) {
  return (
    <RevealGroup>
      <FollowupRow bleed={16}>
        {followups.map(({ label, prompt }, index) => (
          <RevealUnit key={index} offset={50 * index}>
            <Pressable
              role="button"
              aria-label={label}
              disabled={disabled}
              onPress={() => onAsk(prompt)}
              style={({ pressed }) => [styles.chip, (pressed || disabled) && styles.dimmed]}
            >
              <AppText style={linkText}>{`${label} →`}</AppText>
            </Pressable>
          </RevealUnit>
        ))}
      </FollowupRow>
    </RevealGroup>
  );
}

const styles = StyleSheet.create({
  answer: { gap: 12 },
  summary: { fontSize: 16, lineHeight: 24 },
  toggle: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 28,
  },
  chip: {
    maxWidth: 310,
    paddingHorizontal: 14,
    paddingVertical: 11,
    borderRadius: radii.card,
    backgroundColor: colors.brandSoft,
  },
  dimmed: { opacity: 0.6 },
});
