/*
 * Shows the logo symbol and the wordmark side by side, at sizes that lockupSizes works out from
 * the room available and the largest symbol allowed.
 */
import { StyleSheet, View } from 'react-native';
import { PelmoraLogoMark } from '@/ui/icons/PelmoraLogoMark';
import { Wordmark } from '@/ui/icons/Wordmark';
import { LOCKUP_GAP, lockupSizes, USUAL_SYMBOL } from './lockupSizes';

type Props = { availableWidth: number; maxSymbol?: number };

export default function BrandLockup({ availableWidth, maxSymbol = USUAL_SYMBOL }: Props) {
  const { symbol, wordmarkHeight } = lockupSizes(availableWidth, maxSymbol);
  // Grouped as one accessible image, so a screen reader announces a single name.
  return (
    <View accessible role="img" aria-label="Pelmora AI" style={styles.lockup}>
      <PelmoraLogoMark size={symbol} />
      <Wordmark height={wordmarkHeight} />
    </View>
  );
}

/**
 * The sizes are calculated with this same gap, so the two must stay equal for the row to fit.
 */
const styles = StyleSheet.create({
  lockup: { flexDirection: 'row', alignItems: 'center', gap: LOCKUP_GAP },
});
