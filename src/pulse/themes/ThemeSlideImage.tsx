/*
 * Draws a theme slide, either small inside a rounded frame or in the full image viewer. Which
 * branch runs depends on whether the slide has a url: those pictures load through the authorized
 * image helpers, while shipped pictures are used directly. The frame takes its size from the
 * caller's style and clips the picture, which fills it.
 */
import { Image, StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { ImageViewer } from '@/composer/images/ImageViewer';
import { authorizedImageSource, useAuthorizedImage } from '@/composer/images/useAuthorizedImage';
import { assetUri } from '@/platform/files/assetUri';
import type { ThemeSlide } from './reportThemes';

/**
 * The caller's style comes last and can override the frame's, as the portrait pager does with its
 * radius of 14. The url is the key of a remote slide, so a new url mounts a fresh component that
 * starts transparent instead of keeping the old one's opacity.
 */
export function ThemeSlideImage({ slide, style, ...props }: ViewProps & { slide: ThemeSlide }) {
  return (
    <View {...props} style={[styles.frame, style]}>
      {'url' in slide ? (
        <RemoteSlide key={slide.url} url={slide.url} />
      ) : (
        <Image source={slide.picture} fadeDuration={0} style={styles.picture} />
      )}
    </View>
  );
}

/**
 * Stays transparent until the image has loaded and then fades in over 220 ms. Until then, or if
 * loading fails, the frame's background is what shows.
 */
function RemoteSlide({ url }: { url: string }) {
  const { source } = useAuthorizedImage(url, true);
  const opacity = useSharedValue(0);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={[styles.picture, fading]}>
      {source && (
        <Image
          source={source}
          fadeDuration={0}
          style={styles.picture}
          onLoad={() => opacity.set(withTiming(1, { duration: 220 }))}
        />
      )}
    </Animated.View>
  );
}

/**
 * The viewer takes a source object, so a shipped picture is first turned into a uri. Mounting this
 * component opens the viewer, and the parent closes it by unmounting it in onClose.
 */
export function ThemeSlideViewer({ slide, onClose }: { slide: ThemeSlide; onClose: () => void }) {
  const source =
    'url' in slide ? authorizedImageSource(slide.url, true) : { uri: assetUri(slide.picture) };
  return <ImageViewer visible source={source} onClose={onClose} />;
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', borderRadius: 12, backgroundColor: '#E9EDF6' },
  picture: { width: '100%', height: '100%' },
});
