import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MovingView } from '@/platform/motion/movingView';
import type { Motion } from '@/platform/motion/movingView.types';
import { useKeyboardHeight } from '../keyboard/keyboardHeight';
import { useLingering } from '../motion/lingering';
import { useScreenFooterSpace } from '../screen/footerSpace';
import { AppText } from '../text/AppText';
import { colors, withAlpha } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { PRIVATE_VIEW_PROPS } from './Private';
import { openToastHost, type Toast } from './toast';
import { ToastIcon } from './ToastIcon';
import { toastBottom } from './toastPlace';

/** Beyond this many characters the pill wraps, and round ends would clip the text. */
const LONGEST_ROUND = 80;

type Props = {
  testID?: string;
  /** The height of the footer that covers the bottom of a sheet. */
  footerSpace?: number;
};

/** The toasts over the screens, above the footer of the one in front. */
export function ScreenToastHost() {
  const footerSpace = useScreenFooterSpace();
  // A keyboard covers that footer.
  return <ToastHost footerSpace={useKeyboardHeight() > 0 ? 0 : footerSpace} />;
}

/** Renders toasts. One is mounted at the root and one in every modal. */
export function ToastHost({ testID = 'toast-wrap', footerSpace = 0 }: Props) {
  const { bottom: inset } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  const [shown, setShown] = useState<{ toast: Toast; order: number } | null>(null);
  const { drawn, leaving } = useLingering(shown, LEAVING.ms);

  useEffect(() => {
    let order = 0;
    return openToastHost((toast) => setShown(toast && { toast, order: (order += 1) }));
  }, []);

  const taken = { inset, footer: footerSpace, keyboard };
  return (
    <View
      testID={testID}
      aria-live="polite"
      style={[styles.wrap, drawn && { bottom: toastBottom(drawn.toast.placement, taken) }]}
    >
      {drawn && (
        // A new key each time, so that a repeated message animates in again.
        <MovingView
          key={drawn.order}
          motion={leaving ? LEAVING : COMING}
          style={[styles.pill, drawn.toast.message.length > LONGEST_ROUND && styles.long]}
        >
          <View>
            <ToastIcon tone={drawn.toast.tone} />
          </View>
          <View style={styles.message} {...PRIVATE_VIEW_PROPS}>
            <AppText style={styles.text}>{drawn.toast.message}</AppText>
          </View>
        </MovingView>
      )}
    </View>
  );
}

const BELOW = { opacity: 0, y: 25 };
const IN_PLACE = { opacity: 1, y: 0 };
const COMING = {
  frames: [
    { at: 0, ...BELOW },
    { at: 1, ...IN_PLACE },
  ],
  ms: 240,
  curve: 'in-out',
} satisfies Motion;
const LEAVING = {
  frames: [
    { at: 0, ...IN_PLACE },
    { at: 1, ...BELOW },
  ],
  ms: 200,
  curve: 'in-out',
} satisfies Motion;

const styles = StyleSheet.create({
  wrap: {
    position: 'absolute',
    left: 16,
    right: 16,
    zIndex: 50,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '100%',
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: 100,
    backgroundColor: withAlpha(colors.text, 0.92),
  },
  long: { borderRadius: 22 },
  message: { flexShrink: 1 },
  text: { fontFamily: fonts.bodyMedium, fontSize: 14, lineHeight: 19, color: '#FFFFFF' },
});
