/*
 * Shows a photo full screen in a modal window that fades in and out. `ImageViewer` decides whether
 * there is anything to show and mounts `OpenViewer`, which owns the fade and the gestures, while
 * `Photo` loads the image and shows its progress or failure. The close button, the window's back
 * action and a dismissing drag all go through the same `close`, which fades out first and then
 * calls `onClose`. The owner must then clear `visible` or the image, or a transparent viewer stays
 * mounted.
 */
import { useEffect, useState } from 'react';
import { Image, Pressable, StatusBar, StyleSheet, View } from 'react-native';
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { ModalWindow } from '@/platform/display/modalWindow';
import { Private } from '@/ui/feedback/Private';
import { CloseIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill } from '@/ui/tokens/shape';
import { useLoadableImage, type AuthorizedImageSource } from './useAuthorizedImage';
import { useViewerGestures } from './useViewerGestures';

type Props = {
  uri?: string | null;
  /** Wins over `uri`. */
  source?: AuthorizedImageSource | null;
  visible: boolean;
  /** Called once the viewer has faded out; the owner then hides it. */
  onClose: () => void;
};

const FADE = { duration: 180 };

/** One photo, full screen, over everything else. */
export function ImageViewer({ uri, source, visible, onClose }: Props) {
  // Without a `source`, the plain `uri` is loaded with no headers.
  const image = source ?? (uri ? { uri } : null);
  // Remounted for each opening, which resets the zoom.
  return visible && image ? <OpenViewer key={image.uri} image={image} onClose={onClose} /> : null;
}

function OpenViewer({ image, onClose }: { image: AuthorizedImageSource; onClose: () => void }) {
  const t = useT();
  const insets = useSafeAreaInsets();
  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // The opacity starts at 0 and the fade-in begins once mounted, so the photo does not flash at
  // full strength first.
  useEffect(() => opacity.set(withTiming(1, FADE)), [opacity]);

  // Both callbacks must keep their identity across renders: `closed` is captured by an animation
  // callback, and `useViewerGestures` requires a stable `close`.
  const closed = useStableCallback(onClose);
  const close = useStableCallback(() => {
    opacity.set(
      withTiming(0, FADE, (finished) => {
        // The animation callback runs on the UI thread, so `closed` has to be scheduled onto the
        // RN thread. A second `close` during the fade replaces the running animation, which then
        // reports `finished` as false, so the interrupted one does not call the owner.
        if (finished) scheduleOnRN(closed);
      }),
    );
  });
  const { gesture, backdropStyle, imageStyle } = useViewerGestures(close);

  return (
    <ModalWindow label={t('chat.attachPhoto')} onBack={close}>
      <StatusBar barStyle="light-content" />
      <GestureHandlerRootView style={styles.window}>
        <Animated.View style={[styles.fill, fade]}>
          <Animated.View style={[styles.fill, styles.backdrop, backdropStyle]} />
          <GestureDetector gesture={gesture}>
            <View collapsable={false} style={styles.window}>
              <Animated.View testID="viewer-image" style={[styles.fill, imageStyle]}>
                <Photo image={image} />
              </Animated.View>
            </View>
          </GestureDetector>
          <Pressable
            role="button"
            aria-label={t('common.close')}
            hitSlop={8}
            style={[styles.close, { top: insets.top + 10 }]}
            onPress={() => {
              tap();
              close();
            }}
          >
            <CloseIcon />
          </Pressable>
        </Animated.View>
      </GestureHandlerRootView>
    </ModalWindow>
  );
}

/**
 * There are two ways to fail: the hook may not get a loadable source, or the `Image` itself may
 * report an error. The `Image` stays mounted in every state, because its own events are what move
 * `status` on from loading.
 */
function Photo({ image }: { image: AuthorizedImageSource }) {
  const t = useT();
  const { source, failed } = useLoadableImage(image);
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  return (
    <Private style={[styles.fill, styles.photo]}>
      {failed || status === 'failed' ? (
        <AppText style={styles.failure}>{t('common.unexpectedError')}</AppText>
      ) : (
        status === 'loading' && <RainbowSpinner size={28} tone="light" />
      )}
      <Image
        source={source}
        resizeMode="contain"
        style={styles.image}
        onLoad={() => setStatus('loaded')}
        onError={() => setStatus('failed')}
      />
    </Private>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  fill: absoluteFill,
  backdrop: { backgroundColor: colors.splashDeep },
  photo: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  image: { ...absoluteFill, width: '100%', height: '100%' },
  failure: { paddingHorizontal: 32, textAlign: 'center', color: colors.splashInk },
  close: {
    position: 'absolute',
    right: 16,
    width: 38,
    height: 38,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withAlpha('#FFFFFF', 0.14),
  },
});
