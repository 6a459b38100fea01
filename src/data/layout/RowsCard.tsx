/*
 * Puts rows into a card and a separator before each row but the first, so three rows get two
 * separators.
 */
import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { GroupSep, InsetGroup } from '../../ui/lists/InsetGroup';

type Props = { children: ReactNode; separator?: ReactNode; style?: StyleProp<ViewStyle> };

/** A card with a separator between its children. */
export function RowsCard({ children, separator = <GroupSep />, style }: Props) {
  // `Children.toArray` drops null and false children, so a row left out by a condition leaves no
  // stray separator. It also gives elements keys; text has none and uses its index.
  return (
    <InsetGroup variant="card" style={style}>
      {Children.toArray(children).map((row, index) => (
        <Fragment key={isValidElement(row) ? row.key : index}>
          {index > 0 && separator}
          {row}
        </Fragment>
      ))}
    </InsetGroup>
  );
}
