/*
 * Draws the bar under a page with its main button, reports its layout to the footer space hook,
 * and adapts its bottom padding to the keyboard. Props other than the caption and the leading
 * element go straight to the button.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/ui/controls/Button';
import { useKeyboardShown } from '@/ui/keyboard/keyboardShown';
import { useReportFooterSpace } from '@/ui/screen/footerSpace';
import { AppText } from '@/ui/text/AppText';

type Props = ComponentProps<typeof Button> & { caption?: string; leading?: ReactNode };

/** A page's main button, with a caption under it or another button before it. */
export function FormFooter({ caption, leading, ...button }: Props) {
  const { bottom } = useSafeAreaInsets();
  const keyboardShown = useKeyboardShown();
  const reportSpace = useReportFooterSpace();
  // With the keyboard shown, the padding is 12. Otherwise it is the safe area inset but at least
  // 16: an inset of 34 gives 34, and an inset of 0 gives 16.
  return (
    <View
      onLayout={reportSpace}
      style={[styles.footer, { paddingBottom: keyboardShown ? 12 : Math.max(bottom, 16) }]}
    >
      <View style={styles.buttons}>
        {leading}
        <View style={styles.main}>
          <Button {...button} />
        </View>
      </View>
      {caption !== undefined && (
        <AppText variant="caption" style={styles.caption}>
          {caption}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 8, paddingTop: 10, paddingHorizontal: 20 },
  buttons: { flexDirection: 'row', gap: 10 },
  main: { flex: 1 },
  caption: { textAlign: 'center' },
});
