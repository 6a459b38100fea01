/*
 * Draws one slide of the feed as a pressable frame with its counter below. The picture hook gives
 * a file, a failure or neither yet, and the frame shows the image, a retry text or a spinner to
 * match. An image that cannot be drawn goes back to the hook through markBroken, and a file that
 * arrives is reported to the parent.
 */
import { useEffect, useEffectEvent } from 'react';
import { Image, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill } from '@/ui/tokens/shape';
import { useSlidePicture } from '../files/useSlidePicture';
import { viewerColors } from '../viewer/viewerColors';
import { COUNTER_HEIGHT, feedGeometry } from './feedGeometry';

type Props = {
  index: number;
  total: number;
  pictureKey: string;
  load: () => Promise<string>;
  onReady?: (index: number, uri: string) => void;
  onZoom: (uri: string) => void;
};

export function GalleryPage({ index, total, pictureKey, load, onReady, onZoom }: Props) {
  const t = useT();
  // The size comes from the same geometry the list uses for its offsets: a window 352 wide gives a
  // page of 320 by 180.
  const { pageWidth, slideHeight } = feedGeometry(useWindowDimensions().width);
  const { uri, failed, markBroken, retry } = useSlidePicture(pictureKey, load);

  // As an effect event it reads the newest index and onReady without being a dependency, so a new
  // callback from the parent does not report the same file again.
  const reportReady = useEffectEvent((file: string) => onReady?.(index, file));
  useEffect(() => {
    if (uri) reportReady(uri);
  }, [uri]);

  return (
    <View style={styles.entry}>
      <Pressable
        role="button"
        aria-label={
          failed
            ? t('notif.presentationRetrySlide')
            : t('notif.presentationOpenSlide', { n: index + 1, total })
        }
        disabled={!uri && !failed}
        onPress={() => {
          tap();
          // The button is disabled while there is neither a file nor a failure, so a press without
          // a uri can only mean a failed load.
          if (uri) onZoom(uri);
          else retry();
        }}
        style={[styles.frame, { width: pageWidth, height: slideHeight }]}
      >
        {failed && <AppText style={styles.retry}>{t('notif.presentationRetry')}</AppText>}
        {uri && (
          <Image source={{ uri }} resizeMode="contain" onError={markBroken} style={absoluteFill} />
        )}
        {!uri && !failed && <RainbowSpinner size={20} tone="light" />}
      </Pressable>
      <View style={styles.counterLine}>
        <AppText style={styles.counter}>{`${index + 1} / ${total}`}</AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { alignItems: 'center' },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: viewerColors.slide,
  },
  retry: { color: '#cec6ff' },
  counterLine: { height: COUNTER_HEIGHT, justifyContent: 'center' },
  counter: { fontFamily: fonts.bodyMedium, fontSize: 12, color: viewerColors.muted },
});
