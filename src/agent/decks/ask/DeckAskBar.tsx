/*
 * Lays a question field over the bottom of an open deck, with a chip for the pinned slide and a
 * pill that leads to the questions already sent. The draft and the sent count live in `asking`,
 * which the caller owns; only composing and pinning are kept here. Composing begins with focus or
 * typed text and ends after a successful send or when the field is left empty. It drives the hold
 * on the story, the chip, the layer over the slides and the look of the field.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useDerivedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AgentDeck } from '@/api/agent/deck';
import { ComposerInput } from '@/composer/input/ComposerInput';
import { useT } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { ChevronRightIcon } from '@/ui/icons/icons';
import { useKeyboardMotion } from '@/ui/keyboard/keyboardMotion';
import { useKeyboardShown } from '@/ui/keyboard/keyboardShown';
import { AppText } from '@/ui/text/AppText';
import { colors, STORY_INK, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill, disc } from '@/ui/tokens/shape';
import type { DeckFileSource } from '../deckFiles';
import { SlideChip } from './SlideChip';
import type { DeckAsking } from './useDeckAsk';

export const DECK_TEXT_MAX = 2000;

const RECOLOR = { duration: 320, easing: Easing.out(Easing.quad) };

/**
 * An inset of 34 gives 26; an inset of 0 would give -8, so the minimum of 10 applies.
 */
const dockBottom = (inset: number) => Math.max(inset - 8, 10);

/** The height that the bar takes from the slides. */
export function askBand(insetBottom: number, anySent: boolean): number {
  // With an inset of 34 this is 26 + 54 + 16 = 96, or 138 once a question was sent. The extra 42
  // matches the pill's height of 34 and the dock's gap of 8, so a change to either style has to be
  // made here too. The band below and the space reserved in the story both use this result.
  return dockBottom(insetBottom) + 54 + (anySent ? 42 : 0) + 16;
}

type Props = {
  deck: AgentDeck;
  source: DeckFileSource;
  /** The position in the deck of the slide in view. */
  slide: number;
  surface: { color: string; tone: 'light' | 'dark' };
  asking: DeckAsking;
  /** Pauses a story while the user writes. */
  onHold?: (composing: boolean) => void;
};

/** Takes questions about the open deck, pinned to the slide in view. */
export function DeckAskBar({ deck, source, slide, surface, asking, onHold }: Props) {
  const t = useT();
  const { text, sent } = asking;
  const inset = useSafeAreaInsets().bottom;
  const [composing, setComposing] = useState(false);
  // While true, a question goes out with the slide in view at the moment of sending, not the one
  // in view when writing began.
  const [pinned, setPinned] = useState(true);
  const [busy, whileSending] = useSingleFlight();

  function compose() {
    // Each typed character ends up here. Without this return, the next one would pin the slide
    // again after the user had unpinned it.
    if (composing) return;
    setPinned(true);
    setComposing(true);
  }

  function leaveIfEmpty() {
    // A draft with real text keeps the bar open when the keyboard goes; spaces alone don't count.
    if (!text.trim()) setComposing(false);
  }

  // A browser tells of no keyboard; there the layer over the slides takes the tap that blurs the field.
  const keyboardShown = useKeyboardShown();
  const [hadKeyboard, setHadKeyboard] = useState(keyboardShown);
  // Compares with the previous render, so the check runs once per change of the keyboard. The new
  // value has to be stored, or the condition would stay true and the component would render
  // without end.
  if (keyboardShown !== hadKeyboard) {
    setHadKeyboard(keyboardShown);
    if (!keyboardShown) leaveIfEmpty();
  }

  // Reads the latest onHold without making it a dependency, so a new callback from the parent
  // doesn't release the story and pause it again.
  const hold = useEffectEvent((on: boolean) => onHold?.(on));
  useEffect(() => {
    if (!composing) return undefined;
    hold(true);
    // Also runs when the bar unmounts during composing, so the story isn't left on hold.
    return () => hold(false);
  }, [composing]);

  async function send() {
    if (!text.trim()) return;
    const wasSent = await whileSending(() => asking.send(pinned ? slide : null));
    // If the question wasn't sent, the bar stays in composing with the keyboard up, and the user
    // can try again.
    if (!wasSent) return;
    setComposing(false);
    Keyboard.dismiss();
  }

  const bottom = dockBottom(inset);
  const { height: lift } = useKeyboardMotion(8 + inset - bottom);
  const rising = useAnimatedStyle(() => ({ transform: [{ translateY: -lift.get() }] }));
  // One value drives both backgrounds of the field: the outlined one fades out exactly as the
  // solid one fades in, and their opacities add up to 1.
  const solidity = useDerivedValue(() =>
    withSpring(composing ? 1 : 0, { duration: 240, dampingRatio: 1 }),
  );
  const solid = useAnimatedStyle(() => ({ opacity: solidity.get() }));
  const ringed = useAnimatedStyle(() => ({ opacity: 1 - solidity.get() }));
  const { color } = surface;
  // The animation sits inside the style, so when another slide brings a new colour the band fades
  // to it over 320 ms instead of jumping.
  const painted = useAnimatedStyle(() => ({ backgroundColor: withTiming(color, RECOLOR) }));
  const ink = STORY_INK[surface.tone];
  const fill = withAlpha(ink, 0.07);
  const restingTone = surface.tone === 'light' ? 'storyLight' : 'storyDark';

  return (
    <>
      <Animated.View
        style={[
          styles.band,
          { height: askBand(inset, sent > 0), borderColor: withAlpha(ink, 0.1) },
          painted,
        ]}
      />
      {composing && (
        <Pressable
          role="button"
          aria-label={t('common.close')}
          style={styles.outside}
          onPress={keyboardShown ? Keyboard.dismiss : leaveIfEmpty}
        />
      )}
      <Animated.View style={[styles.dock, { bottom }, rising]}>
        {composing && pinned && (
          <SlideChip deck={deck} source={source} slide={slide} onUnpin={() => setPinned(false)} />
        )}
        {!composing && sent > 0 && (
          <Pressable
            role="button"
            style={[styles.pill, { backgroundColor: fill }]}
            onPress={() => {
              tap();
              asking.openReview();
            }}
          >
            <View style={styles.dot} />
            <AppText style={[styles.count, { color: ink }]}>
              {t('agent.reviewInChat', { n: sent })}
            </AppText>
            <ChevronRightIcon size={14} color={withAlpha(ink, 0.7)} />
          </Pressable>
        )}
        <View>
          <Animated.View
            style={[
              styles.capsule,
              { backgroundColor: fill, borderColor: withAlpha(ink, 0.12) },
              ringed,
            ]}
          />
          <Animated.View style={[styles.capsule, styles.solid, solid]} />
          <ComposerInput
            dark
            tone={composing ? 'storyGlass' : restingTone}
            value={text}
            placeholder={t('agent.reviewAskPlaceholder')}
            maxLength={DECK_TEXT_MAX}
            busy={busy}
            thinking={false}
            onFocus={compose}
            onSend={send}
            onChange={(next) => {
              asking.setText(next);
              // A field that never lost focus doesn't report it again, so typing has to start
              // composing too. Emptying the text doesn't end it, since the user may still be
              // writing.
              if (next) compose();
            }}
          />
        </View>
      </Animated.View>
    </>
  );
}

/**
 * The layer over the slides has zIndex 20 and the dock 21, so a tap outside closes while the field
 * and chip stay within reach. With box-none the dock itself takes no touches, so a tap beside the
 * chip reaches the layer below.
 */
const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopWidth: 1,
    pointerEvents: 'none',
  },
  outside: { ...absoluteFill, zIndex: 20 },
  dock: {
    position: 'absolute',
    left: 14,
    right: 14,
    gap: 8,
    zIndex: 21,
    pointerEvents: 'box-none',
  },
  pill: {
    alignSelf: 'flex-start',
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 17,
  },
  dot: { ...disc(7), backgroundColor: colors.ok },
  count: { fontFamily: fonts.bodyMedium, fontSize: 13 },
  capsule: { ...absoluteFill, borderRadius: 27, borderWidth: 1, pointerEvents: 'none' },
  solid: { backgroundColor: '#262830', borderColor: '#262830' },
});
