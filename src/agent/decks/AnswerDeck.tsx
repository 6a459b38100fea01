/*
 * Shows a deck inside an answer as slides, text and file buttons, and mounts a viewer over it on
 * request. Slides and buttons both go through open(), which picks the way to show the deck from
 * what it has. The story and the slide viewer share one set of props, and one piece of state
 * mounts and unmounts either of them. A release changes the order of the card and adds its own
 * head, body and rating.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { AnswerFile } from '@/api/agent/answer';
import type { AgentDeck } from '@/api/agent/deck';
import { formatSize } from '@/composer/attachments/formatSize';
import { capitalized } from '@/i18n/capitalized';
import { t as translate, useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { cardBase } from '@/ui/tokens/shape';
import type { DeckRelease } from '../answer/AgentAnswer';
import { FileButtons } from '../answer/FileButtons';
import { ReleaseHead } from '../answer/ReleaseHead';
import { useFileActions } from '../answer/useFileActions';
import type { DeckAskHandlers } from './ask/useDeckAsk';
import {
  deckFileName,
  overflowSlides,
  remoteFile,
  shownSlides,
  viewerTitle,
  type DeckFileSource,
} from './deckFiles';
import { DeckSlides } from './DeckSlides';
import { DeckStory } from './DeckStory';
import { DeckViewer } from './viewer/DeckViewer';

type Props = {
  deck: AgentDeck;
  file: AnswerFile | null;
  source: DeckFileSource;
  release?: DeckRelease;
  ask: DeckAskHandlers;
  onRate: (messageId: string, stars: number) => void;
  onRateReply: (messageId: string, stars: number, text: string) => void;
  /** Must be stable. */
  onViewerOpen: (open: boolean) => void;
};

function metaLine(deck: AgentDeck, size?: number): string {
  // Zero slides make the page count below `false`, which the filter drops, so the line has no
  // stray separator.
  const n = shownSlides(deck).length;
  const shape = translate(
    deck.orientation === 'landscape' ? 'notif.presentationLandscape' : 'notif.presentationPortrait',
  );
  return capitalized(
    [shape, n > 0 && translate('notif.presentationPages', { n }), formatSize(size)]
      .filter(Boolean)
      .join(' · '),
  );
}

/** A deck's card in an answer. It opens the story where there is one, else the slides, else the PDF. */
export function AnswerDeck({
  deck,
  file,
  source,
  release,
  ask,
  onRate,
  onRateReply,
  onViewerOpen,
}: Props) {
  const t = useT();
  const meta = useLocalized(metaLine)(deck, file?.size);
  const title = useLocalized(viewerTitle)(deck, release?.at);
  const [isOpen, setOpen] = useState(false);
  const name = deckFileName(deck, file);
  const remote = remoteFile(deck.file_id, source);
  // One set of file actions serves both the card's buttons and the open viewer, so they share the
  // same busy state while the file is being shared.
  const pdf = useFileActions(remote && { remote }, name, 'application/pdf');
  const n = shownSlides(deck).length;
  // A landscape deck never plays as a story, even if it has a story file; it opens in the slide
  // viewer.
  const story = deck.orientation === 'landscape' ? null : remoteFile(deck.story_file_id, source);
  const overflow = overflowSlides(deck);
  // A release with slides puts a caption, the slides and the buttons above its text. In the other
  // cases the buttons come after the text.
  const leadsWithSlides = release !== undefined && n > 0;
  const deckTitle = deck.title.trim();

  // The cleanup reports the closing both when the viewer is shut and when the card unmounts with
  // it open, so the parent isn't left believing that one is still showing. A callback that changed
  // on each render would report closed and open again each time.
  useEffect(() => {
    if (!isOpen) return undefined;
    onViewerOpen(true);
    return () => onViewerOpen(false);
  }, [isOpen, onViewerOpen]);

  function open() {
    // With neither a story nor slides a viewer would have nothing to show, so the PDF opens
    // instead and isOpen stays false. A story is enough by itself, even when no slides are shown.
    if (!story && n === 0) return pdf.view();
    tap();
    Keyboard.dismiss();
    setOpen(true);
  }

  const close = () => setOpen(false);
  const viewer = {
    deck,
    title,
    source,
    sharing: pdf.sharing,
    onClose: close,
    ask: {
      send: ask.send,
      // Leaves the viewer before the review opens. Sending a question goes straight through and
      // doesn't close anything here.
      openReview(reviewId: string) {
        close();
        ask.openReview(reviewId);
      },
    },
  };
  // Undefined without a release, which leaves the story without a rating at its end. The slide
  // viewer isn't given one at all.
  const rating = release && {
    stars: release.stars,
    options: release.improve,
    onRate: (stars: number) => onRate(release.messageId, stars),
    // The story passes the text first and the stars second, while onRateReply wants the stars
    // first. Closing comes first here too, whereas giving stars alone keeps the story open.
    onReply(text: string, stars: number) {
      close();
      onRateReply(release.messageId, stars, text);
    },
  };
  // `view` must come after the spread so that open() replaces the plain PDF action. The story can
  // open the PDF through the same actions, so the buttons show that state only while no viewer is
  // open. Without a remote file there are no buttons, though a tap on a slide still opens the
  // deck.
  const buttons = remote && (
    <View style={styles.inset}>
      <FileButtons wide {...pdf} viewing={pdf.viewing && !isOpen} view={open} />
    </View>
  );

  return (
    <View style={styles.card}>
      {leadsWithSlides && (
        <Private style={[styles.inset, styles.caption]}>
          <AppText numberOfLines={1} style={styles.captionTitle}>
            {deckTitle && deckTitle !== release.title ? deckTitle : t('notif.presentationTitle')}
          </AppText>
          <AppText variant="caption">{t('notif.presentationPages', { n })}</AppText>
        </Private>
      )}
      <DeckSlides deck={deck} source={source} onOpen={open} />
      {leadsWithSlides && buttons}
      <Private style={styles.inset}>
        {release ? (
          <>
            <ReleaseHead title={release.title || deckTitle || name} at={release.at} />
            {release.body}
          </>
        ) : (
          <>
            <AppText numberOfLines={2} style={styles.title}>
              {deckTitle || name}
            </AppText>
            <AppText style={styles.note}>{meta}</AppText>
          </>
        )}
        {overflow.length > 0 && (
          <AppText style={[styles.note, styles.overflow]}>
            {t(overflow.length === 1 ? 'agent.deckOverflowOne' : 'agent.deckOverflowMany', {
              list: overflow.join(', '),
            })}
          </AppText>
        )}
      </Private>
      {!leadsWithSlides && buttons}
      {isOpen &&
        (story ? (
          <DeckStory
            {...viewer}
            story={story}
            rating={rating}
            onShare={pdf.share}
            onOpenFile={pdf.view}
          />
        ) : (
          <DeckViewer {...viewer} onShare={remote && pdf.share} />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, gap: 12, paddingVertical: 16, overflow: 'hidden' },
  inset: { paddingHorizontal: 16 },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  captionTitle: {
    flex: 1,
    fontFamily: fonts.bodyMedium,
    fontSize: 13,
    color: colors.textSecondary,
  },
  title: { fontFamily: fonts.bodySemi, fontSize: 17, lineHeight: 22 },
  note: { marginTop: 4, fontSize: 13, color: colors.textTertiary },
  overflow: { color: colors.warnInk },
});
