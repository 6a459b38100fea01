/*
 * Shows one widget's page full screen, fading and growing in over the feed. `useFadePhase`
 * supplies the phase, which decides whether touches land and when the tab bar and the feed are
 * covered, and the progress values behind the animated styles. The close button, the back key and
 * the accessibility escape share one `close`. The page is mounted a frame late and revealed
 * separately, so the surface colour or gradient shows first.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { Store } from '@/lib/state/store';
import { announce } from '@/platform/accessibility/announce';
import { focusForScreenReader } from '@/platform/accessibility/screenReaderFocus';
import { DRAWN_INVISIBLE, useSceneActive } from '@/ui/motion/sceneActivity';
import { useScreenFocused } from '@/ui/navigation/screenFocus';
import { useBackKey } from '@/ui/navigation/useBackKey';
import { tabBarCover } from '@/ui/screen/tabBarCover';
import { absoluteFill } from '@/ui/tokens/shape';
import { WidgetIsland } from '../host/WidgetIsland';
import { afterFrames } from './afterFrames';
import {
  DetailCloseButton,
  useCloseButtonPlace,
  type CloseButtonRef,
} from './chrome/DetailCloseButton';
import { DetailEditFab } from './chrome/DetailEditFab';
import { restoreFocusForScreenReader } from './chrome/restoreFocus';
import { detailSurfaceColor, useDetailStatusBar } from './chrome/surface';
import { SurfaceGradientFill } from './chrome/SurfaceGradientFill';
import type { DetailEditor } from './detailEditor';
import type { WidgetDetailTarget } from './detailStore';
import { useDetailEditor } from './useDetailEditor';
import { useFadePhase } from './useFadePhase';

const START_SCALE = 0.94;

type Props = {
  target: WidgetDetailTarget;
  closeLabel: string;
  announcement: string;
  /**
   * Without it the detail has no edit button, and `editor` is ignored.
   */
  onEdit?: () => void;
  editor?: DetailEditor;
  /** Set while the detail hides the whole feed. */
  feedCovered: Store<boolean>;
  onOpened: () => void;
  onClosed: () => void;
};

/** One widget, full screen over the feed. */
export function WidgetDetailFade(props: Props) {
  const { target, onEdit, feedCovered } = props;
  const { height } = useWindowDimensions();
  const sceneActive = useSceneActive();
  const homeOnTop = useScreenFocused();
  const closeButton = useRef<CloseButtonRef>(null);
  const closePlace = useCloseButtonPlace();
  const editor = useDetailEditor(onEdit && props.editor, target.id, target.title);
  const { phase, progress, contentReady, onReady, close } = useFadePhase({
    onOpened: props.onOpened,
    onClosed() {
      // The focus is asked back before the owner hears of the close, because the owner then clears
      // the target and unmounts this component.
      restoreFocusForScreenReader(target.restoreFocus);
      props.onClosed();
    },
  });
  useDetailStatusBar(target.dark && sceneActive);

  // The first frame must not wait for a web view to be created.
  const [pageMounted, setPageMounted] = useState(false);
  // The effect returns the cancel function of `afterFrames`, so an unmount before that frame
  // leaves no late state update.
  useEffect(() => afterFrames(1, () => setPageMounted(true)), []);

  // A link or a notification can switch tabs under an open detail, and that tab needs its bar.
  const onAnotherTab = homeOnTop && !sceneActive;
  // The bar is covered from the entrance on and given back as soon as the phase leaves `open`. The
  // feed is hidden only in `open`, since it still shows around and through the detail while that
  // grows in.
  useRaised(tabBarCover, (phase === 'entering' || phase === 'open') && !onAnotherTab);
  useRaised(feedCovered, phase === 'open');

  // An effect event reads the latest announcement without being a dependency, so a changed text
  // doesn't move the focus again.
  const introduce = useEffectEvent(() => {
    focusForScreenReader(closeButton.current);
    announce(props.announcement);
  });
  useEffect(() => {
    if (phase === 'open') introduce();
  }, [phase]);

  useBackKey(sceneActive, close);

  // At progress 0.5 the scale is 0.94 + 0.06 × 0.5 = 0.97. The opacity never drops below
  // `DRAWN_INVISIBLE`, whatever the progress.
  const entering = useAnimatedStyle(() => ({
    opacity: Math.max(progress.get(), DRAWN_INVISIBLE),
    transform: [{ scale: START_SCALE + (1 - START_SCALE) * progress.get() }],
  }));
  const revealing = useAnimatedStyle(() => ({
    opacity: Math.max(contentReady.get(), DRAWN_INVISIBLE),
  }));

  return (
    <Animated.View
      testID="widget-detail"
      accessibilityViewIsModal
      onAccessibilityEscape={close}
      pointerEvents={phase === 'open' ? 'auto' : 'none'}
      style={[styles.screen, { backgroundColor: detailSurfaceColor(target.dark) }, entering]}
    >
      {target.surfaceGradient && <SurfaceGradientFill gradient={target.surfaceGradient} />}
      <Animated.View style={[absoluteFill, revealing, editor.shiftStyle]}>
        {pageMounted && (
          <WidgetIsland
            mode="detail"
            title={target.title}
            html={target.detailHtml}
            height={height}
            widgetId={target.id}
            commentPort={editor.port}
            onReady={onReady}
          />
        )}
      </Animated.View>
      <DetailCloseButton
        ref={closeButton}
        label={props.closeLabel}
        onPress={close}
        style={closePlace}
      />
      {editor.layer ?? (onEdit && <DetailEditFab onPress={onEdit} />)}
    </Animated.View>
  );
}

/** Holds a shared flag up while `raised`, and never past unmount. */
function useRaised(flag: Store<boolean>, raised: boolean) {
  // The cleanup lowers the flag when `raised` turns false, when another flag is passed and on
  // unmount. While `raised` is false the flag isn't written at all.
  useEffect(() => {
    if (!raised) return undefined;
    flag.set(true);
    return () => flag.set(false);
  }, [flag, raised]);
}

const styles = StyleSheet.create({ screen: { ...absoluteFill, zIndex: 100 } });
