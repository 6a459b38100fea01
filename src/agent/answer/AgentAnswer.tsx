/*
 * Lays out one agent answer: the short text with its widget, the full text behind a row that opens
 * it, and below them decks, assignments, the verification status, hypotheses, files and
 * follow-ups. The texts pass through correctedTexts first, so a correction shows in the short and
 * the full part alike. The main part is built once as `body` and goes either into a plain card or,
 * for a release with a deck, into that deck through renderDeck.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AnswerFile } from '@/api/agent/answer';
import type { AgentMessage } from '@/api/agent/message';
import { HypothesesBox } from '@/conversation/HypothesesBox';
import { useT } from '@/i18n/translate';
import { Markdown } from '@/ui/markdown/Markdown';
import { cardBase } from '@/ui/tokens/shape';
import { Followups } from './Followups';
import { MoreRow } from './MoreRow';
import { ReleaseHead } from './ReleaseHead';
import {
  answerAttachments,
  answerFollowups,
  moreHint,
  splitFullAnswer,
  widgetAt,
  type DeckEntry,
} from './text/answerParts';
import { useFadingHighlight } from './verification/useFadingHighlight';
import { correctedTexts } from './verification/verification';
import { VerificationStatus } from './verification/VerificationStatus';
import { AnswerWidget, isWidgetShown } from './widget/AnswerWidget';
import { WIDGET_BLEED } from './widget/AnswerWidgetIsland';

/** The first deck of a release takes the answer card's place, and shows the answer as its `body`. */
export type DeckRelease = {
  messageId: string;
  stars: number | null;
  improve: string[];
  title: string;
  at: string;
  body: ReactNode;
};

type Props = {
  message: AgentMessage;
  /** Dims the follow-ups. */
  disabled: boolean;
  followups: boolean;
  extraFollowups?: string[];
  onAsk: (text: string) => void;
  onQuote: (fragment: string) => void;
  renderFile: (file: AnswerFile) => ReactNode;
  /**
   * Called with a `release` for the deck that carries the answer and without one for the others.
   * The results form a list, so the returned elements need keys, as do those of renderFile.
   */
  renderDeck: (entry: DeckEntry, release?: DeckRelease) => ReactNode;
  /** The cards of the assignments that the answer proposes or changes. */
  assignments?: ReactNode;
};

export function AgentAnswer(props: Props) {
  const { message, disabled, followups, extraFollowups, onAsk, onQuote, renderFile, renderDeck } =
    props;
  const t = useT();
  const { id, text, answer, widgets, verification, created_at: at } = message;
  const { isCorrected, short, full, changes } = correctedTexts({ text, answer, verification });
  // One strength serves both parts; it is applied just to the part that is marked, and the other
  // keeps an alpha of 1.
  const strength = useFadingHighlight(isCorrected, id, at);
  // The full text becomes a row of text and widget pieces in reading order. A widget piece has a
  // position, by which widgetAt finds its widget.
  const pieces = splitFullAnswer(full.text);
  const shortWidget = widgetAt(widgets, 'short');
  const { decks, files } = answerAttachments(answer);
  // Undefined for a release without decks, which then gets a card with a ReleaseHead. With two
  // decks, the first carries the answer and the second follows below it.
  const releaseDeck = answer?.release ? decks[0] : undefined;
  const title = answer?.title?.trim() ?? '';
  // Blank entries are dropped, so a list of nothing but spaces shows no box. The texts that remain
  // are not trimmed.
  const hypotheses = (answer?.hypotheses ?? [])
    .filter((one) => one.trim())
    .map((one) => ({ text: one }));

  // Without pieces the row for more is left out, and a shown short widget is then the last thing
  // in the card; that is the case in which the card below is clipped.
  const body = (
    <>
      <Markdown
        rich
        lead
        highlight={short.isMarked}
        highlightAlpha={short.isMarked ? strength : 1}
        onAskFragment={onQuote}
      >
        {short.text}
      </Markdown>
      <AnswerWidget widget={shortWidget} answer={answer} style={styles.shortWidget} />
      {pieces.length > 0 && (
        <MoreRow
          hint={moreHint(answer?.full_hint, answer?.full)}
          idle={pieces.every(({ kind }) => kind === 'text')}
          style={{ marginTop: releaseDeck ? 12 : 8 }}
        >
          <View style={styles.full}>
            {pieces.map((piece, index) =>
              piece.kind === 'text' ? (
                <Markdown
                  key={index}
                  rich
                  highlight={full.isMarked}
                  highlightAlpha={full.isMarked ? strength : 1}
                  onAskFragment={onQuote}
                >
                  {piece.text}
                </Markdown>
              ) : (
                <AnswerWidget
                  key={index}
                  widget={widgetAt(widgets, 'full', piece.position)}
                  answer={answer}
                />
              ),
            )}
          </View>
        </MoreRow>
      )}
    </>
  );

  // The filter compares by identity, which works because releaseDeck is itself an element of
  // `decks`. When it is undefined, no deck is filtered out.
  return (
    <View style={styles.stack}>
      {releaseDeck ? (
        renderDeck(releaseDeck, {
          messageId: id,
          stars: message.feedback?.stars ?? null,
          improve: answer?.improve ?? [],
          title,
          at,
          body,
        })
      ) : (
        <View
          style={[styles.card, isWidgetShown(shortWidget) && pieces.length === 0 && styles.clipped]}
        >
          {answer?.release && <ReleaseHead title={title} at={at} />}
          {body}
        </View>
      )}
      {decks.filter((entry) => entry !== releaseDeck).map((entry) => renderDeck(entry))}
      {props.assignments}
      <VerificationStatus verification={verification} changes={changes} />
      {hypotheses.length > 0 && (
        <HypothesesBox
          title={t('agent.hypotheses')}
          items={hypotheses}
          note={t('agent.hypothesesNote')}
        />
      )}
      {files.map((file) => renderFile(file))}
      {followups && (
        <Followups
          suggestions={answerFollowups(answer?.offer_assignment, answer?.followups, extraFollowups)}
          disabled={disabled}
          onAsk={onAsk}
        />
      )}
    </View>
  );
}

/**
 * The card's side padding uses the constant of the widget island, so a change there moves the text
 * of the answer too.
 */
const styles = StyleSheet.create({
  stack: { gap: 6 },
  card: { ...cardBase, paddingVertical: 14, paddingHorizontal: WIDGET_BLEED },
  clipped: { overflow: 'hidden' },
  shortWidget: { marginTop: 6 },
  full: { gap: 12, paddingTop: 12 },
});
