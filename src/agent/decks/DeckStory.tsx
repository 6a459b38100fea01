/*
 * Fits a deck into the portrait story player: it describes the deck as an attachment, supplies the
 * loader for the story file and fills the player's footer and end overlay. The asking state is
 * held here, above the footer, because the height reserved for the bar depends on how many
 * questions were sent. The rating keeps a local copy of the chosen stars and passes each choice on
 * to the caller.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AgentDeck } from '@/api/agent/deck';
import { loadRemoteAttachment } from '@/composer/files/attachmentFiles';
import { t } from '@/i18n/translate';
import { PortraitPresentationStory } from '@/reports/story/PortraitPresentationStory';
import { showToast } from '@/ui/feedback/toast';
import { askBand, DeckAskBar } from './ask/DeckAskBar';
import { useDeckAsk, type DeckAskHandlers } from './ask/useDeckAsk';
import { slideImage, type DeckFileSource } from './deckFiles';
import { DeckRating } from './rating/DeckRating';
import { useRemoteImage } from './useRemoteImage';

type Props = {
  deck: AgentDeck;
  /**
   * Where the story file comes from; both fields are handed on to the loader.
   */
  story: { key: string[]; url: string };
  title: string;
  source: DeckFileSource;
  sharing: boolean;
  ask: DeckAskHandlers;
  /** Only a release is rated. */
  rating?: {
    stars: number | null;
    options: string[];
    onRate: (stars: number) => void;
    onReply: (text: string, stars: number) => void;
  };
  onClose: () => void;
  onShare: () => void;
  onOpenFile: () => void;
};

/** Plays a portrait deck, with the ask bar under its slides and a rating after them. Mounted for one opening. */
export function DeckStory({
  deck,
  story,
  title,
  source,
  sharing,
  ask,
  rating,
  onClose,
  onShare,
  onOpenFile,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  const asking = useDeckAsk(deck, ask);
  // The stars chosen during this opening. They win over the saved ones, so a tap shows at once
  // without waiting for the caller to pass a new value.
  const [chosen, setChosen] = useState<number | null>(null);
  // The cover is used only by the rating, so without one the hook gets null and has no picture to
  // load. The hook itself still has to run on each render.
  const cover = useRemoteImage(rating ? slideImage(deck.slides[0], 0, source) : null);
  // At least one page, because a deck can open as a story without having any slides.
  const slides = Math.max(1, deck.slides.length);

  return (
    <PortraitPresentationStory
      visible
      attachment={{
        id: deck.story_file_id ?? '',
        orientation: 'portrait',
        page_count: slides,
        story_url: story.url,
      }}
      title={title}
      busy={sharing}
      onClose={onClose}
      onViewText={onOpenFile}
      onDownload={onShare}
      loadStory={() => loadRemoteAttachment({ ...story, name: 'story.html', mime: 'text/html' })}
      footerBand={askBand(bottom, asking.sent > 0)}
      footer={({ slide, surface, hold }) => (
        <DeckAskBar
          deck={deck}
          source={source}
          slide={slide}
          surface={surface}
          asking={asking}
          onHold={hold}
        />
      )}
      endOverlay={
        rating &&
        (({ top, replay }) => (
          <DeckRating
            coverUri={cover.uri}
            slides={slides}
            stars={chosen ?? rating.stars}
            options={rating.options}
            topInset={top}
            onRate={(stars) => {
              setChosen(stars);
              rating.onRate(stars);
            }}
            onReply={rating.onReply}
            onAllGood={() => {
              // Closing removes the rating along with the story, so the thanks go into a toast,
              // which isn't part of either.
              onClose();
              showToast(t('agent.rateThanks'));
            }}
            onReplay={replay}
            onClose={onClose}
          />
        ))
      }
    />
  );
}
