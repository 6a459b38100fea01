import { useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { useKeyboardShown } from '@/ui/keyboard/keyboardShown';
import { AppText } from '@/ui/text/AppText';
import { useTimers } from '@/ui/timing/timers';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { absoluteFill } from '@/ui/tokens/shape';
import { Honeycomb } from './Honeycomb';
import type { Size } from './placement';

const LABEL_MS = 1600;

type Props = {
  /** Distinct catalogue numbers, from the centre outwards. */
  ids: readonly number[];
  /** It need not be in the list. */
  selected: number;
  color: string;
  labelOf: (icon: number) => string;
  emptyText: string;
  /** Also called for the icon that is already selected. */
  onPick: (icon: number) => void;
};

/** The honeycomb icon picker. It fills its container. */
export function IconHive({ emptyText, onPick, ...props }: Props) {
  const { ids, labelOf } = props;
  const [view, setView] = useState<Size | null>(null);
  const [label, setLabel] = useState<string | null>(null);
  const keyboardShown = useKeyboardShown();
  const timers = useTimers();

  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // A sheet that is closing squeezes its content; only the keyboard may take space away.
    const height = keyboardShown ? layout.height : Math.max(layout.height, view?.height ?? 0);
    const same =
      view && Math.abs(view.width - layout.width) < 0.5 && Math.abs(view.height - height) < 0.5;
    if (!same) setView({ width: layout.width, height });
  }

  function showLabel(text: string | null) {
    timers.clearAll();
    setLabel(text);
    if (text !== null) timers.later(() => setLabel(null), LABEL_MS);
  }

  function pick(icon: number) {
    onPick(icon);
    showLabel(labelOf(icon));
  }

  return (
    <View style={styles.fill} onLayout={measure}>
      {/* Keyed by value: another list starts over in the centre, an equal one doesn't. */}
      {view && (
        <Honeycomb
          key={ids.join()}
          {...props}
          view={view}
          onPick={pick}
          onDragStart={() => showLabel(null)}
        />
      )}
      {ids.length === 0 && (
        <View style={styles.empty}>
          <AppText style={styles.emptyText}>{emptyText}</AppText>
        </View>
      )}
      {label !== null && (
        <View style={styles.labelRow}>
          <View style={styles.label}>
            <AppText numberOfLines={1} style={styles.labelText}>
              {label}
            </AppText>
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  empty: { ...absoluteFill, justifyContent: 'center', padding: 32, pointerEvents: 'none' },
  emptyText: { textAlign: 'center', lineHeight: 21, color: colors.textSecondary },
  labelRow: {
    position: 'absolute',
    left: 24,
    right: 24,
    bottom: 14,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  label: {
    maxWidth: '100%',
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 14,
    backgroundColor: colors.card,
    boxShadow: '0 4px 16px rgba(27, 40, 96, 0.18)',
  },
  labelText: { fontFamily: fonts.bodyMedium, fontSize: 14 },
});
