import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Private } from '../feedback/Private';
import { AppText } from '../text/AppText';
import { colors, pressedFill } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { Sheet } from './Sheet';

type Action = { label: string; destructive?: boolean; disabled?: boolean; onPress: () => void };

/** The labels of one menu must differ. */
export type ActionSheetMenu = { title: string; cancel: string; actions: readonly Action[] };

type Props = {
  /** Null hides the sheet. Keep its identity stable between renders. */
  menu: ActionSheetMenu | null;
  /** Also called before an action runs. */
  onClose: () => void;
  onDismissed?: () => void;
};

/** A short list of actions: the choices of a report schedule, the hold menus of the agent, a picture's actions. */
export function ReportActionSheet({ menu, onClose, onDismissed }: Props) {
  // The rows stay while the sheet slides away.
  const [last, setLast] = useState(menu);
  if (menu && menu !== last) setLast(menu);

  return (
    <Sheet visible={menu !== null} onClose={onClose} onDismissed={onDismissed}>
      <Private>
        <AppText style={styles.title}>{last?.title}</AppText>
      </Private>
      {last?.actions.map((action) => (
        <Row
          {...action}
          key={action.label}
          onPress={() => {
            if (!menu) return;
            onClose();
            action.onPress();
          }}
        />
      ))}
      <Row label={last?.cancel ?? ''} onPress={onClose} />
    </Sheet>
  );
}

function Row({ label, destructive, disabled, onPress }: Action) {
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, disabled && styles.disabled]}
    >
      <AppText style={[styles.label, destructive && styles.destructive]}>{label}</AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { paddingBottom: 14, textAlign: 'center', fontSize: 14, color: colors.textSecondary },
  row: {
    minHeight: 54,
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
  pressed: { backgroundColor: pressedFill },
  disabled: { opacity: 0.4 },
  label: { textAlign: 'center', fontFamily: fonts.bodyMedium, fontSize: 17, color: colors.brand },
  destructive: { color: colors.bad },
});
