/*
 * Lays out the body of a sheet as a scroll area that fills the space, with the footer as a sibling
 * below it, so the buttons do not scroll away.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StickyFooter } from '../../ui/screen/StickyFooter';
import { useReportFooterSpace } from '../../ui/sheet/footerSpace';
import { SheetScroll } from '../../ui/sheet/sheetContent';

/** The scrolling content of a card sheet, above its buttons. */
export function FormBody({ footer, children }: { footer?: ReactNode; children: ReactNode }) {
  // The bottom inset is added to the content only when no footer follows it.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.fill}>
      <SheetScroll
        style={styles.fill}
        contentContainerStyle={[styles.content, { paddingBottom: footer ? 24 : bottom + 24 }]}
      >
        {children}
      </SheetScroll>
      {footer && <Footer>{footer}</Footer>}
    </View>
  );
}

function Footer({ children }: { children: ReactNode }) {
  // The height is reported from a wrapping view's layout event, so a footer that changes size is
  // reported again.
  const reportSpace = useReportFooterSpace();
  return (
    <View onLayout={reportSpace}>
      <StickyFooter>{children}</StickyFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingHorizontal: 16, paddingTop: 12 },
});
