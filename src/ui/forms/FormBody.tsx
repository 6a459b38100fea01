/*
 * Lays out a form that fills its sheet: a scroll area takes the free height and an optional footer
 * stays below it. `useReveal` supplies both the scroll props and the `reveal` function, which the
 * children receive through context.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { END_SPACE, RevealContext, useReveal } from '../screen/revealed';
import { StickyFooter } from '../screen/StickyFooter';
import { SheetScroll } from '../sheet/sheetContent';

type FormBodyProps = { footer?: ReactNode; children: ReactNode };

/** The scrolling content of a card sheet, above its buttons. */
export function FormBody({ footer, children }: FormBodyProps) {
  // Added to the end space when there is no footer under the content.
  const { bottom } = useSafeAreaInsets();
  // `reveal` is split off here, so that it is not passed on as a scroll prop.
  const { reveal, ...scroll } = useReveal();
  return (
    <View style={styles.fill}>
      <SheetScroll
        {...scroll}
        // Some hold only text, which a keyboard could not scroll otherwise.
        tabIndex={0}
        style={styles.fill}
        contentContainerStyle={[
          styles.content,
          { paddingBottom: footer ? END_SPACE : bottom + END_SPACE },
        ]}
      >
        <RevealContext value={reveal}>{children}</RevealContext>
      </SheetScroll>
      {footer && <StickyFooter>{footer}</StickyFooter>}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingHorizontal: 16, paddingTop: 12 },
});
