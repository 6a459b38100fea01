/*
 * Draws the bar under a sheet's content and reports its layout through `useReportFooterSpace`.
 * `SheetFooterBar` takes any children, `SheetFooter` puts one button in it, and
 * `SheetCreateFooter` adds a plus icon to that button.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../controls/Button';
import { PlusGlyph } from '../icons/icons';
import { useReportFooterSpace } from '../screen/footerSpace';
import { colors } from '../tokens/colors';

type BarProps = { children: ReactNode; testID?: string };

/** Stays under a sheet's content. */
export function SheetFooterBar({ children, testID }: BarProps) {
  // The inset replaces the 12 px minimum and isn't added to it: an inset of 34 pads by 34, one of
  // 0 by 12.
  const { bottom } = useSafeAreaInsets();
  // Attached to the outer view, so the measured height includes the bottom padding.
  const reportSpace = useReportFooterSpace();
  return (
    <View
      testID={testID}
      onLayout={reportSpace}
      style={[styles.bar, { paddingBottom: Math.max(bottom, 12) }]}
    >
      {children}
    </View>
  );
}

type Props = {
  label: string;
  onPress: () => void;
  variant?: 'primary' | 'danger' | 'ghost';
  loading?: boolean;
  disabled?: boolean;
  icon?: ReactNode;
  haptic?: boolean;
  testID?: string;
};

/** The bar with the one action of a sheet. */
export function SheetFooter({ testID, ...button }: Props) {
  // `testID` goes to the bar; the other props reach the button.
  return (
    <SheetFooterBar testID={testID}>
      <Button {...button} />
    </SheetFooterBar>
  );
}

export function SheetCreateFooter(props: Pick<Props, 'label' | 'onPress' | 'testID'>) {
  return <SheetFooter {...props} icon={<PlusGlyph />} />;
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: 10,
    paddingHorizontal: 20,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
});
