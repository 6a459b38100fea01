/*
 * Draws a file icon as two vector shapes with the type label laid over them, all scaled from
 * `size`. It is hidden from screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/platform/display/svg';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { fileBadge } from '../attachments/fileTypes';

/**
 * Both paths use the 40 by 48 view box, hence the height of 1.2 times `size`: 30 wide gives 36
 * high. The page's corner is cut from (25,0) to (40,15), and the fold fills along that same edge.
 */
const PAGE = 'M6 0H25L40 15V42a6 6 0 0 1-6 6H6a6 6 0 0 1-6-6V6a6 6 0 0 1 6-6Z';
const FOLD = 'M25 0L40 15H30a5 5 0 0 1-5-5Z';

/** A page in the colour of the file's kind; `size` is its width. */
export function FileIcon({ name, size = 40 }: { name: string; size?: number }) {
  const { color, label } = fileBadge(name);
  return (
    <View aria-hidden>
      <Svg width={size} height={size * 1.2} viewBox="0 0 40 48">
        <Path d={PAGE} fill={color} />
        <Path d={FOLD} fill="#FFFFFF" opacity={0.32} />
      </Svg>
      <AppText allowFontScaling={false} style={[styles.label, { fontSize: size * 0.26 }]}>
        {label}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: '14%',
    textAlign: 'center',
    color: '#FFFFFF',
    fontFamily: fonts.bodyBold,
    letterSpacing: 0.5,
  },
});
