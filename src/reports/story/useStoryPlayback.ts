/*
 * Holds the player's state and derives from it which slide shows and whether its timer runs. The
 * timer, the gestures and the footer all act through this state; effects then inject the matching
 * scripts into the page once it is ready. A slide therefore changes here first and the page
 * follows. Any single reason to halt stops both the timer and the page, and they resume when the
 * last one is gone.
 */
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { track } from '@/analytics/analytics';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { tap } from '@/ui/tokens/haptics';
import type { ViewedDeck } from '../deck';
import { defaultLoadStory } from '../files/presentationFiles';
import { nextStoryIndex, slideDuration } from './storyPage';
import type { StoryPlayerProps } from './storyProps';
import { replayScript, setPausedScript, showSlideScript, storyViewerScript } from './storyScripts';
import { rememberStorySound, useStorySound } from './storySound';
import { useSlideTimer } from './useSlideTimer';
import { useStoryPage } from './useStoryPage';

/** Decides which slide shows and whether it runs, and keeps the page in step. */
export function useStoryPlayback<Deck extends ViewedDeck>(
  props: StoryPlayerProps<Deck>,
  title: string,
) {
  const { attachment, editing = false, endOverlay, loadStory = defaultLoadStory } = props;
  const { view, pageKey, page, failed, ...loaded } = useStoryPage(attachment, title, () =>
    loadStory(attachment),
  );
  const ready = page.ready && !failed;
  const count = page.count ?? Math.max(1, attachment.page_count);

  const [chosenSlide, setSlide] = useState(0);
  // A page may report fewer slides than were expected: a chosen slide 7 of 5 shows as slide 4.
  const slide = Math.max(0, Math.min(chosenSlide, count - 1));
  const [restarts, setRestarts] = useState(0);
  const restart = () => setRestarts((before) => before + 1);
  const [ended, setEnded] = useState(false);
  const [touched, setTouched] = useState(false);
  const [held, setHeld] = useState(false);
  const [appActive, setAppActive] = useState(AppState.currentState === 'active');
  const halted = touched || held || ended || !appActive || !!props.busy || !!props.suspended;

  // Compared during render, so the reset applies before anything is painted. Opening the editor on
  // the same page does not restart the slide; leaving it or getting another page does.
  const [seen, setSeen] = useState({ pageKey, editing });
  if (seen.pageKey !== pageKey || seen.editing !== editing) {
    setSeen({ pageKey, editing });
    if (seen.pageKey !== pageKey || !editing) restart();
    // The layers that would release these are unmounted.
    setTouched(false);
    setHeld(false);
  }

  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => {
      setAppActive(state === 'active');
      // A touch cut off by leaving the app may not report its end, and would keep the story halted
      // on return.
      if (state !== 'active') setTouched(false);
    });
    return () => listener.remove();
  }, []);

  const soundOn = useStorySound();
  const timer = useSlideTimer({
    slide,
    restarts,
    running: ready && !halted,
    duration: slideDuration(page, slide, soundOn),
    onEnd(timed) {
      // The end arrives from the UI thread and can come after a step. Without this check, slide 2
      // ending just after a move to 3 would skip on to 4.
      if (timed !== slide) return;
      const next = nextStoryIndex(slide, count);
      if (next !== null) setSlide(next);
      else if (endOverlay) setEnded(true);
    },
  });

  const insets = useSafeAreaInsets();
  const top = insets.top + 62;
  const installer = storyViewerScript({
    top,
    bottom: props.footerBand ? 0 : insets.bottom + (props.onEdit ? 42 : 14),
    reducedMotion: useReducedMotionSetting(),
    landscape: attachment.orientation === 'landscape',
    sound: soundOn,
  });
  useEffect(() => {
    if (ready) view.current?.inject(installer + showSlideScript(slide));
  }, [view, ready, installer, slide]);
  // The pause script does not use `installer`, but a newly installed viewer has to be told the
  // pause state again. This effect stays below the installing one because effects run in order.
  useEffect(() => {
    if (ready) view.current?.inject(setPausedScript(halted));
  }, [view, ready, installer, halted]);

  const deckId = attachment.id;
  useEffect(() => {
    if (!ready) return;
    track('story_slide_viewed', { index: slide, total: count, item_id: deckId });
    // A story of one slide never counts as completed.
    if (count > 1 && slide === count - 1)
      track('story_completed', { total: count, item_id: deckId });
  }, [ready, slide, count, deckId]);

  function close() {
    view.current?.inject(setPausedScript(true));
    props.onClose();
  }

  function goTo(step: 1 | -1) {
    tap();
    const target = slide + step;
    if (target >= count) {
      if (endOverlay) setEnded(true);
      else close();
    } else if (target >= 0) {
      setSlide(target);
    } else {
      // On slide 0 a step back replays it. The slide number stays the same, so no effect would
      // inject anything, and the page is told directly.
      restart();
      setTouched(false);
      view.current?.inject(replayScript(0));
    }
  }

  return {
    ...loaded,
    view,
    installer,
    page,
    ready,
    failed,
    top,
    slide,
    count,
    timer,
    halted,
    held,
    ended,
    soundOn,
    setSlide,
    setTouched,
    setHeld,
    goTo,
    close,
    // In a story of one slide, `setSlide(0)` changes nothing; the restart is what sets the timer
    // back to zero.
    replay() {
      setEnded(false);
      setHeld(false);
      setSlide(0);
      restart();
    },
    toggleSound() {
      // The voice starts from the slide's beginning.
      if (!soundOn) restart();
      void rememberStorySound(!soundOn);
    },
  };
}
