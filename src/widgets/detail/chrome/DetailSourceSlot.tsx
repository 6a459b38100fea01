/*
 * Wraps a feed card and lays a faint veil over it from the moment the store opens its widget until
 * the source is released.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { absoluteFill, radii } from '@/ui/tokens/shape';
import { shouldHideDetailSource, type WidgetDetailStore } from '../detailStore';

type Props = {
  store: WidgetDetailStore;
  id: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Wraps a feed card, and keeps it looking pressed while its detail opens. */
export function DetailSourceSlot({ store, id, style, children }: Props) {
  // Reduces the state to a colour or null: opening `a` veils slot `a` alone, and a closed store
  // matches no slot.
  const veil = store.useSelector(({ target, sourceRevealed }) => {
    if (!shouldHideDetailSource(target?.id ?? null, id, sourceRevealed)) return null;
    return target?.dark ? ON_DARK : ON_LIGHT;
  });
  return (
    <View style={style}>
      {children}
      {veil && <View pointerEvents="none" style={[styles.veil, { backgroundColor: veil }]} />}
    </View>
  );
}

/**
 * Declared below the component, which is fine because they are read only when it renders, after
 * the module has loaded.
 */
const ON_DARK = withAlpha(colors.card, 0.12);
const ON_LIGHT = withAlpha(colors.text, 0.08);

const styles = StyleSheet.create({ veil: { ...absoluteFill, borderRadius: radii.card } });
