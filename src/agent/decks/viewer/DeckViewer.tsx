/*
 * Shows a deck full screen as a scrolling column of slides, with a close and a share button above
 * and an ask bar below. Scrolling feeds two things: the pull gesture, which has to know whether
 * the list is at its top, and the index of the slide in view, which tells the ask bar what a
 * question is about. Slide offsets are gathered as the rows are laid out and read back on scroll.
 * The close button, the system's back action and a finished pull all end in onClose.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type NativeScrollEvent } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AgentDeck } from '@/api/agent/deck';
import { useT } from '@/i18n/translate';
import { ownColors } from '@/platform/display/ownColors';
import { ViewerModal } from '@/reports/viewer/ViewerModal';
import { ViewerStatusBar } from '@/reports/viewer/ViewerStatusBar';
import { Private } from '@/ui/feedback/Private';
import { ToastHost } from '@/ui/feedback/ToastHost';
import { ShareIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill } from '@/ui/tokens/shape';
import { AGENT_ICONS, AgentIcon } from '../../kit/AgentIcon';
import { askBand, DeckAskBar } from '../ask/DeckAskBar';
import { useDeckAsk, type DeckAskHandlers } from '../ask/useDeckAsk';
import { fullSlideImage, shownSlides, type DeckFileSource } from '../deckFiles';
import { SlidePicture } from '../SlidePicture';
import { usePullToDismiss } from './usePullToDismiss';

/**
 * One value for the backdrop, the sheet and the ask bar, so that they blend into one surface.
 */
const SURFACE = { color: '#111317', tone: 'dark' } as const;

type Props = {
  deck: AgentDeck;
  title: string;
  source: DeckFileSource;
  /**
   * While true, the share button shows a spinner in place of its icon and label and takes no
   * presses.
   */
  sharing: boolean;
  ask: DeckAskHandlers;
  onClose: () => void;
  /** Null when the deck has no PDF. */
  onShare: (() => void) | null;
};

/** All slides of a deck in one list, full screen. Mounted for one opening. */
export function DeckViewer({ deck, title, source, sharing, ask, onClose, onShare }: Props) {
  const t = useT();
  const insets = useSafeAreaInsets();
  // Held here and not in the ask bar because the list needs it too: its bottom padding depends on
  // whether asking.sent is above zero.
  const asking = useDeckAsk(deck, ask);
  const pull = usePullToDismiss(onClose);
  // Each entry pairs a slide with its position. The position keys the row, picks the image and
  // names the slide to the ask bar; the index in this list drives the counter, the spoken label
  // and tops. Keep the two apart.
  const slides = shownSlides(deck);
  // Top edge of each slide by list index. A ref, since a new measurement alone needs no render.
  const tops = useRef<number[]>([]);
  const [inView, setInView] = useState(0);
  const aspectRatio = deck.orientation === 'landscape' ? 16 / 9 : 9 / 16;

  function onScroll({ nativeEvent }: { nativeEvent: NativeScrollEvent }) {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    // Has to run on each scroll event: the pull reads this offset when it starts, and with a stale
    // one it would move the sheet from the middle of the list.
    pull.onScrolled(contentOffset.y);
    // The slide in view is the last one that starts above a line a third of the way down. Scrolled
    // to 700 in a list 600 high, the line is at 900; with tops at 8, 500 and 992 that picks index
    // 1.
    const probe = contentOffset.y + layoutMeasurement.height / 3;
    // Slides not measured yet read as undefined, which fails the comparison, and a result of -1 is
    // raised to 0. Setting the same index again changes nothing, so most scroll events leave the
    // ask bar as it is.
    setInView(
      Math.max(
        0,
        tops.current.findLastIndex((top) => top <= probe),
      ),
    );
  }

  // The pan wraps the whole sheet and the native gesture wraps just the list, so a pull can start
  // on the header as well. The list has its bounce and overscroll effects off, which leaves the
  // sheet as the only thing that moves when it is pulled down at the top.
  return (
    <ViewerModal animation="slide" onBack={onClose}>
      <ViewerStatusBar ink="light" />
      <Animated.View style={[styles.backdrop, pull.backdropStyle]} />
      <GestureDetector gesture={pull.pan} touchAction="pan-y">
        <Animated.View
          testID="deck-viewer"
          style={[styles.sheet, { marginTop: insets.top }, pull.sheetStyle]}
        >
          <View style={styles.header}>
            <Pressable
              role="button"
              aria-label={t('common.close')}
              hitSlop={8}
              style={styles.button}
              onPress={() => {
                tap();
                onClose();
              }}
            >
              <AgentIcon path={AGENT_ICONS.close} size={22} color={colors.card} />
            </Pressable>
            <Private style={styles.heading}>
              <AppText numberOfLines={1} style={styles.title}>
                {title}
              </AppText>
            </Private>
            <Pressable
              role="button"
              aria-label={t('agent.deckShare')}
              aria-busy={sharing}
              disabled={!onShare || sharing}
              style={[styles.button, styles.share, !onShare && styles.dimmed]}
              onPress={() => onShare?.()}
            >
              {sharing ? (
                <RainbowSpinner size={20} tone="light" />
              ) : (
                <ShareIcon size={21} color={colors.card} />
              )}
              {!sharing && <AppText style={styles.pdf}>PDF</AppText>}
            </Pressable>
          </View>
          <GestureDetector gesture={pull.scroll} touchAction="pan-y">
            <ScrollView
              tabIndex={0}
              bounces={false}
              overScrollMode="never"
              showsVerticalScrollIndicator={false}
              scrollEventThrottle={16}
              contentContainerStyle={[
                styles.list,
                { paddingBottom: askBand(insets.bottom, asking.sent > 0) + 8 },
              ]}
              onScroll={onScroll}
            >
              {slides.map(({ slide, position }, index) => (
                <View
                  key={position}
                  accessible
                  aria-label={t('agent.deckSlideA11y', { n: index + 1 })}
                  onLayout={({ nativeEvent }) => {
                    // Measured within the scroll content, the same space as contentOffset.y, so
                    // onScroll can compare the two directly.
                    tops.current[index] = nativeEvent.layout.y;
                  }}
                >
                  <SlidePicture
                    image={fullSlideImage(slide, position, source)}
                    style={[styles.slide, { aspectRatio }]}
                    loading={<RainbowSpinner size={20} tone="light" />}
                  />
                  <AppText
                    variant="caption"
                    tabular
                    style={styles.counter}
                  >{`${index + 1} / ${slides.length}`}</AppText>
                </View>
              ))}
            </ScrollView>
          </GestureDetector>
          <DeckAskBar
            deck={deck}
            source={source}
            slide={slides[inView]?.position ?? 0}
            surface={SURFACE}
            asking={asking}
          />
        </Animated.View>
      </GestureDetector>
      <ToastHost />
    </ViewerModal>
  );
}

/**
 * The sheet clips its content because the pull rounds its corners while it moves.
 */
const styles = StyleSheet.create({
  backdrop: { ...absoluteFill, backgroundColor: SURFACE.color },
  sheet: { ...ownColors, flex: 1, overflow: 'hidden', backgroundColor: SURFACE.color },
  header: { height: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  button: { width: 64, height: 44, flexDirection: 'row', alignItems: 'center', gap: 5 },
  share: { justifyContent: 'flex-end' },
  dimmed: { opacity: 0.4 },
  heading: { flex: 1 },
  title: { fontFamily: fonts.bodySemi, fontSize: 16, textAlign: 'center', color: colors.card },
  pdf: { fontFamily: fonts.bodyMedium, fontSize: 14, color: colors.card },
  list: { gap: 18, paddingTop: 8, paddingHorizontal: 16 },
  slide: { borderRadius: 12, backgroundColor: '#1C1F26' },
  counter: { marginTop: 8, textAlign: 'center', color: 'rgba(255, 255, 255, 0.55)' },
});
