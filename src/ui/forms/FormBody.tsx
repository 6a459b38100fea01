import { createContext, use, useRef, type ComponentRef, type ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StickyFooter } from '../screen/StickyFooter';
import { useReportFooterSpace } from '../sheet/footerSpace';
import { SheetScroll } from '../sheet/sheetContent';

const END_SPACE = 24;

const RevealContext = createContext<((event: LayoutChangeEvent) => void) | undefined>(undefined);

type FormBodyProps = { footer?: ReactNode; children: ReactNode };

/** The scrolling content of a card sheet, above its buttons. */
export function FormBody({ footer, children }: FormBodyProps) {
  const { bottom } = useSafeAreaInsets();
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const viewport = useRef({ offset: 0, height: 0 });

  function reveal({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const { offset, height } = viewport.current;
    const y = Math.min(layout.y, layout.y + layout.height + END_SPACE - height);
    if (height > 0 && y > offset) scroll.current?.scrollTo({ y });
  }

  return (
    <View style={styles.fill}>
      <SheetScroll
        ref={scroll}
        // Some hold only text, which a keyboard could not scroll otherwise.
        tabIndex={0}
        onLayout={({ nativeEvent }) => {
          viewport.current.height = nativeEvent.layout.height;
        }}
        onScroll={(event) => {
          viewport.current.offset = event.nativeEvent.contentOffset.y;
        }}
        style={styles.fill}
        contentContainerStyle={[
          styles.content,
          { paddingBottom: footer ? END_SPACE : bottom + END_SPACE },
        ]}
      >
        <RevealContext value={reveal}>{children}</RevealContext>
      </SheetScroll>
      {footer && <Footer>{footer}</Footer>}
    </View>
  );
}

/** A direct child of `FormBody` that scrolls into view: in a long form an outcome would go unseen. */
export function Revealed({ children }: { children: ReactNode }) {
  return <View onLayout={use(RevealContext)}>{children}</View>;
}

function Footer({ children }: { children: ReactNode }) {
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
