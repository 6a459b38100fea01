/*
 * Gives a translucent white card its shared look, leaving size and offsets to whoever spreads the
 * style, and draws the small rounded logo for its head.
 */
import { Image } from 'react-native';
import symbol from '../../../assets/pelmora-logo-symbol.png';

export const glassCard = {
  position: 'absolute',
  borderWidth: 1,
  borderColor: 'rgba(255, 255, 255, 0.9)',
  backgroundColor: 'rgba(255, 255, 255, 0.74)',
  boxShadow: '0 24px 44px rgba(52, 56, 128, 0.14)',
} as const;

/** The logo at the head of a card. */
export function MiniLogo() {
  return (
    <Image source={symbol} fadeDuration={0} style={{ width: 34, height: 34, borderRadius: 11 }} />
  );
}
