/*
 * Picks the icon for a toast by its tone: a cross for an error, a tick for a success.
 */
import { Circle, Path, Svg } from '@/platform/display/svg';
import { CheckIcon, CloseIcon } from '../icons/icons';
import type { ToastTone } from './toast';

const WARN = '#FFC857';

export function ToastIcon({ tone }: { tone: ToastTone }) {
  if (tone === 'error') return <CloseIcon size={15} color="#FF9AA2" strokeWidth={2.4} />;
  if (tone === 'success') return <CheckIcon size={16} color="#FFFFFF" />;
  // Any other tone gets an exclamation mark in a ring, built from a line and a dot.
  return (
    <Svg width={18} height={18} viewBox="0 0 18 18" fill="none">
      <Circle cx={9} cy={9} r={7.1} stroke={WARN} strokeWidth={1.8} />
      <Path d="M9 5.3v4.5" stroke={WARN} strokeWidth={2} strokeLinecap="round" />
      <Circle cx={9} cy={12.7} r={1.1} fill={WARN} />
    </Svg>
  );
}
