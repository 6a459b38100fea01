import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { GroupSep, InsetGroup } from './InsetGroup';
import { LazyRows } from './LazyRows';

type Props = { children: ReactNode; separator?: ReactNode; style?: StyleProp<ViewStyle> };

/** A card of rows with a separator between each two. */
export function RowGroup({ children, separator = <GroupSep />, style }: Props) {
  return (
    <InsetGroup variant="card" style={style}>
      <LazyRows>
        {Children.toArray(children).map((row, index) => (
          <Fragment key={isValidElement(row) ? row.key : index}>
            {index > 0 && separator}
            {row}
          </Fragment>
        ))}
      </LazyRows>
    </InsetGroup>
  );
}
