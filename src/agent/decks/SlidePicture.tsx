/*
 * Shows a remote picture in a frame whose size comes from the caller. useRemoteImage supplies a
 * local state of uri and failure, and the frame is drawn in each case, so the layout doesn't jump
 * when the picture arrives or fails.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Private } from '@/ui/feedback/Private';
import { absoluteFill } from '@/ui/tokens/shape';
import type { RemoteImage } from './deckFiles';
import { useRemoteImage } from './useRemoteImage';

type Props = {
  image: RemoteImage | null;
  /** The frame, which stays empty when the picture can't be loaded. */
  style: StyleProp<ViewStyle>;
  /**
   * Shown only while a picture is still expected. With no image, or after a failure, it goes away,
   * so a placeholder doesn't run on for ever.
   */
  loading?: ReactNode;
};

export function SlidePicture({ image, style, loading }: Props) {
  const { uri, failed } = useRemoteImage(image);
  return (
    <Private style={[styles.frame, style]}>
      {uri ? (
        <Image source={{ uri }} resizeMode="cover" resizeMethod="resize" style={absoluteFill} />
      ) : (
        image && !failed && loading
      )}
    </Private>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
