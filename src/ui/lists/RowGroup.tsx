import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { cardBase } from '../tokens/shape';
import { GroupSep } from './InsetGroup';
import { LazyRows } from './LazyRows';

type Props = { children: ReactNode; separator?: ReactNode; style?: StyleProp<ViewStyle> };

/** A card of rows with a separator between each two. */
export function RowGroup({ children, separator = <GroupSep />, style }: Props) {
  return (
    <LazyRows style={[styles.card, style]}>
      {Children.toArray(children).map((row, index) => (
        <Fragment key={isValidElement(row) ? row.key : index}>
          {index > 0 && separator}
          {row}
        </Fragment>
      ))}
    </LazyRows>
  );
}

const styles = StyleSheet.create({ card: { ...cardBase, overflow: 'hidden' } });
