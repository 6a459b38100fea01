/*
 * Draws a bar under a screen's content and reports its measured height, so that toasts can sit
 * above it. The measured view is the padded one, so the reported height includes the bottom inset.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../tokens/colors';
import { useReportFooterSpace } from './footerSpace';

/** Pins a screen's main action to the bottom; render it after the scrolling content. */
export function StickyFooter({ children, testID }: { children: ReactNode; testID?: string }) {
  const { bottom } = useSafeAreaInsets();
  const reportSpace = useReportFooterSpace();
  // The inset replaces the 12 px padding and isn't added to it: an inset of 34 gives 34, and 0
  // gives 12.
  return (
    <View
      testID={testID}
      onLayout={reportSpace}
      style={[styles.footer, { paddingBottom: Math.max(bottom, 12) }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    backgroundColor: colors.bg,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
    paddingHorizontal: 16,
    paddingTop: 10,
  },
});
