/*
 * Draws a small slide picture with the slide number as a badge on its lower right corner, hidden
 * from screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { slideFileImage, type DeckFileSource } from '../deckFiles';
import { SlidePicture } from '../SlidePicture';

type Props = {
  fileId: string | undefined;
  /**
   * Undefined drops the badge and makes the picture's name slide-0.jpg. A real 0 would still get a
   * badge, as the check is against undefined.
   */
  n: number | undefined;
  width: number;
  source: DeckFileSource;
};

export function SlideThumb({ fileId, n, width, source }: Props) {
  // The height follows from the width at 19 to 12: a width of 24 gives 24 * 19 / 12 = 38.
  return (
    <View aria-hidden>
      <SlidePicture
        image={slideFileImage(fileId, `slide-${n ?? 0}.jpg`, source)}
        style={[styles.thumb, { width, height: Math.round((width * 19) / 12) }]}
      />
      {n !== undefined && (
        <AppText allowFontScaling={false} style={styles.badge}>
          {n}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  thumb: { borderRadius: 6, backgroundColor: '#24263A' },
  badge: {
    position: 'absolute',
    right: -5,
    bottom: -4,
    minWidth: 16,
    paddingHorizontal: 3,
    borderRadius: 8,
    overflow: 'hidden',
    fontFamily: fonts.bodySemi,
    fontSize: 10,
    lineHeight: 16,
    textAlign: 'center',
    color: colors.card,
    backgroundColor: colors.brand,
  },
});
