import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { TapTarget } from '../../ui/controls/TapTarget';
import { ChevronRightIcon } from '../../ui/icons/icons';
import { GroupSep, InsetGroup } from '../../ui/lists/InsetGroup';
import { chevronColor, pressedFill } from '../../ui/tokens/colors';
import { radii } from '../../ui/tokens/shape';

/** A card of rows with a hairline between each two. */
export function RowGroup({
  style,
  children,
}: {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  return (
    <InsetGroup variant="card" style={style}>
      {Children.toArray(children).map((row, index) => (
        <Fragment key={isValidElement(row) ? row.key : index}>
          {index > 0 && <GroupSep />}
          {row}
        </Fragment>
      ))}
    </InsetGroup>
  );
}

type RowButtonProps = { label: string; onPress?: () => void; children: ReactNode };

/** Makes a row pressable; without `onPress` it is a plain row. */
export function RowButton({ label, onPress, children }: RowButtonProps) {
  if (!onPress) return <View>{children}</View>;
  return (
    <TapTarget
      aria-label={label}
      onPress={onPress}
      style={styles.row}
      pressedStyle={styles.pressed}
    >
      {children}
    </TapTarget>
  );
}

export function RowChevron() {
  return <ChevronRightIcon size={18} color={chevronColor} />;
}

const styles = StyleSheet.create({
  // The card would clip a focus ring that lies outside the row, or that has square corners.
  row: { outlineOffset: -2, borderRadius: radii.card },
  pressed: { borderRadius: 0, backgroundColor: pressedFill },
});
