import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardScrollView } from '@/platform/input/softKeyboard';
import BrandLockup from './BrandLockup';

export const SIDE = 24;
/** Keeps the rest of a field's pill, and the line under it, clear of the keyboard. */
const BELOW_FIELD = 72;

type Props = {
  /** From the safe top of the screen to the lockup. */
  above?: number;
  /** From the content to the safe bottom of the screen. */
  below?: number;
  children: ReactNode;
};

/** A phone page on the aurora: the logo lockup at the top, the content below. */
export function LockupPage({ above = 25, below = 16, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  return (
    <KeyboardScrollView
      bottomOffset={BELOW_FIELD}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[
        styles.page,
        { paddingTop: Math.max(top, 24) + above, paddingBottom: bottom + below },
      ]}
    >
      <View style={styles.lockup}>
        <BrandLockup availableWidth={width - 2 * SIDE} />
      </View>
      {children}
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: SIDE },
  lockup: { alignItems: 'center' },
});
