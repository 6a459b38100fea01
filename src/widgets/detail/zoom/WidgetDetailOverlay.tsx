/*
 * Draws a widget's detail as a frame that zooms from the card's rectangle to the whole window and
 * back. `useZoomMotion` supplies shared values that the phase and gesture hooks work on and
 * `useZoomStyles` turns into layer styles. The page reports that it is ready, the phase hook opens
 * it, and the back key, close button, swipe, accessibility escape and optional edit action all end
 * in one `requestClose`. An image of the page is captured ahead of a close, which shows it instead
 * of the live page if one is held.
 */
import { BlurView } from 'expo-blur';
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { announce } from '@/platform/accessibility/announce';
import { focusForScreenReader } from '@/platform/accessibility/screenReaderFocus';
import { GestureRoot } from '@/platform/input/gestureRoot';
import { Private } from '@/ui/feedback/Private';
import { useBackKey } from '@/ui/navigation/useBackKey';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { DETAIL_EDGE_SWIPE_WIDTH } from '../../host/document/dismissGesture';
import { WidgetIsland } from '../../host/WidgetIsland';
import { DetailCloseButton, type CloseButtonRef } from '../chrome/DetailCloseButton';
import { DetailEditFab } from '../chrome/DetailEditFab';
import { restoreFocusForScreenReader } from '../chrome/restoreFocus';
import { detailSurfaceColor, useDetailStatusBar } from '../chrome/surface';
import { SurfaceGradientFill } from '../chrome/SurfaceGradientFill';
import type { WidgetDetailTarget } from '../detailStore';
import { ChromeCopies, type DashboardChrome } from './ChromeCopies';
import { createCloseSnapshot } from './closeSnapshot';
import { useDismissGesture } from './useDismissGesture';
import { useZoomPhase } from './useZoomPhase';
import { useZoomStyles } from './useZoomStyles';
import { useZoomMotion } from './zoomMotion';

type Props = DashboardChrome & {
  closeLabel: string;
  announcement: string;
  /** Called as a close begins: show the card again. */
  onSourceHandoff: () => void;
  /** Called once a close has finished: clear the target. */
  onClosed: () => void;
  /**
   * Without it no edit button is drawn.
   */
  onEdit?: () => void;
  /**
   * Requests a close right after `onEdit` has run; otherwise the detail stays open.
   */
  closeOnEdit?: boolean;
};

/**
 * A widget's detail that grows out of its card and shrinks back onto it.
 *
 * @public The app opens every detail with `WidgetDetailFade`; this alternative is mounted only in the gallery.
 */
export function WidgetDetailOverlay({
  target,
  ...props
}: Props & { target: WidgetDetailTarget | null }) {
  // A new id remounts `Zoom`, so phase, motion and close image start afresh. A changed target with
  // the same id keeps all three.
  return target && <Zoom key={target.id} target={target} {...props} />;
}

function Zoom(props: Props & { target: WidgetDetailTarget }) {
  const { target, onEdit } = props;
  const { width, height } = useWindowDimensions();
  // The view that is captured for the close. Its `collapsable={false}` stops React Native from
  // flattening it away, which would leave no native view to capture.
  const page = useRef<ComponentRef<typeof View>>(null);
  const closeButton = useRef<CloseButtonRef>(null);
  const motion = useZoomMotion();
  // The function is passed as an initialiser, so one snapshot lasts for the whole mount.
  const [snapshot] = useState(createCloseSnapshot);
  const closeImage = snapshot.uri.useValue();
  // May be called as often as wanted: `prime` returns at once while a capture is pending, an image
  // is held or a close has frozen it.
  const primeSnapshot = () => void snapshot.prime(page.current);
  // `dispose` is the cleanup, so an image still held at unmount has its file released.
  useEffect(() => snapshot.dispose, [snapshot]);

  const { interactive, closing, requestClose, onReady } = useZoomPhase(target, motion, {
    onOpened() {
      // The zoom has ended by now, so the page is captured at full size.
      primeSnapshot();
      focusForScreenReader(closeButton.current);
      announce(props.announcement);
    },
    onCloseStarted() {
      // Freezing comes first. It drops a capture still under way, so `closeImage` can't turn from
      // empty to filled midway and switch the layers' fades.
      snapshot.freeze();
      props.onSourceHandoff();
    },
    onClosed() {
      // Focus is restored before `onClosed`, because clearing the target there unmounts this
      // component.
      restoreFocusForScreenReader(target.restoreFocus);
      props.onClosed();
    },
  });
  // Swiping works only in the open phase. Each touch primes the image, which gives the capture a
  // head start before the swipe can become a close.
  const { dismiss, pageScroll, scrollAtTop } = useDismissGesture(motion, {
    enabled: interactive,
    onTouch: primeSnapshot,
    onDismiss: requestClose,
  });
  const layers = useZoomStyles(target, motion, { closing, hasCloseSnapshot: closeImage !== '' });
  // The dark flag drops as the close begins, not when it ends.
  useDetailStatusBar(target.dark && !closing);

  useBackKey(true, requestClose);

  // The image is wanted only for a page resting at its top. Scrolling away discards it, and coming
  // back takes a new one; without the discard, `prime` would keep the old image.
  function followScroll(atTop: boolean) {
    scrollAtTop.set(atTop);
    if (atTop) primeSnapshot();
    else snapshot.discard();
  }

  // `onEdit` runs while the detail is still open, before any close starts.
  function edit() {
    onEdit?.();
    if (props.closeOnEdit) requestClose();
  }

  // The page, its fill and its close image keep the window's size and are scaled from the top left
  // corner, so the page isn't laid out again on every frame of the zoom.
  const windowSized = [styles.corner, { width, height }];
  // The card's image works the other way round: it is laid out at the card's size and scaled up.
  const cardSized = [styles.corner, { width: target.frame.w, height: target.frame.h }];
  // This alpha is multiplied by the shadow layer's opacity, which peaks at 0.24: a dark target
  // ends near 0.28 × 0.24 = 0.067, a light one near 0.043.
  const shadowColor = withAlpha('#111A3C', target.dark ? 0.28 : 0.18);
  return (
    <View
      testID="widget-zoom"
      accessibilityViewIsModal
      onAccessibilityEscape={requestClose}
      style={styles.overlay}
    >
      <Animated.View style={[styles.backdrop, layers.backdrop]}>
        <BlurView intensity={32} style={absoluteFill} />
        <View style={styles.veil} />
      </Animated.View>
      <Animated.View
        pointerEvents="none"
        style={[styles.frame, { backgroundColor: shadowColor }, layers.shadow]}
      />
      <GestureRoot>
        <GestureDetector gesture={dismiss}>
          <Animated.View style={[styles.frame, layers.container]}>
            <Animated.View
              pointerEvents="none"
              style={[
                windowSized,
                { backgroundColor: detailSurfaceColor(target.dark) },
                layers.fill,
              ]}
            >
              {target.surfaceGradient && <SurfaceGradientFill gradient={target.surfaceGradient} />}
            </Animated.View>
            <Animated.View
              pointerEvents={interactive ? 'auto' : 'none'}
              style={[windowSized, layers.page]}
            >
              <View ref={page} collapsable={false} style={absoluteFill}>
                <WidgetIsland
                  mode="detail"
                  title={target.title}
                  html={target.detailHtml}
                  height={height}
                  widgetId={target.id}
                  wrapPage={
                    IN_BROWSER
                      ? undefined
                      : (view) => <GestureDetector gesture={pageScroll}>{view}</GestureDetector>
                  }
                  onReady={onReady}
                  onScrollTopChange={followScroll}
                />
              </View>
            </Animated.View>
            <Private pointerEvents="none" style={absoluteFill}>
              {target.snapshotUri !== '' && (
                <Animated.Image
                  source={{ uri: target.snapshotUri }}
                  resizeMode="stretch"
                  fadeDuration={0}
                  style={[cardSized, layers.cardImage]}
                />
              )}
              {closeImage !== '' && (
                <Animated.Image
                  source={{ uri: closeImage }}
                  resizeMode="stretch"
                  fadeDuration={0}
                  style={[windowSized, layers.closeSnapshot]}
                />
              )}
            </Private>
            {IN_BROWSER && <View testID="widget-zoom-edge" style={styles.edge} />}
            <Animated.View style={[styles.close, layers.closeButton]}>
              <DetailCloseButton
                raised
                ref={closeButton}
                label={props.closeLabel}
                disabled={closing}
                onPressIn={primeSnapshot}
                onPress={requestClose}
              />
            </Animated.View>
            {onEdit && (
              <DetailEditFab disabled={closing} animatedStyle={layers.editButton} onPress={edit} />
            )}
          </Animated.View>
        </GestureDetector>
      </GestureRoot>
      <ChromeCopies {...props} size={motion.size} closing={closing} />
    </View>
  );
}

/** An iframe keeps its touches to itself, so a browser dismisses only from a strip laid over the left edge. */
const IN_BROWSER = Platform.OS === 'web';

/**
 * `frame` clips its window-sized children to the animated rectangle and its rounded corners.
 * `corner` needs its top left origin because the offsets in `useZoomStyles` assume scaling from
 * there.
 */
const styles = StyleSheet.create({
  overlay: { ...absoluteFill, zIndex: 100 },
  backdrop: { ...absoluteFill, backgroundColor: colors.bg },
  veil: { ...absoluteFill, backgroundColor: withAlpha(colors.bg, 0.76) },
  frame: { position: 'absolute', overflow: 'hidden' },
  corner: { position: 'absolute', top: 0, left: 0, transformOrigin: 'top left' },
  edge: { position: 'absolute', top: 0, bottom: 0, left: 0, width: DETAIL_EDGE_SWIPE_WIDTH },
  close: { position: 'absolute', right: 12 },
});
