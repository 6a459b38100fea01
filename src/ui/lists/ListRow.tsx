import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Switch } from '../controls/Switch';
import { Skeleton } from '../placeholders/Skeleton';
import { AppText } from '../text/AppText';
import { SWITCH_COLORS } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';
import { rowCard } from '../tokens/shape';
import { RowCaption } from './RowCaption';

type ListRowProps = {
  title: string;
  caption?: ReactNode;
  leading?: ReactNode;
  onPress?: () => void;
  /** The right end, usually a chevron. */
  children?: ReactNode;
};

/** A pressable card in a list. */
export function ListRow({ title, caption, leading, onPress, children }: ListRowProps) {
  const content = (
    <>
      {leading}
      <View style={styles.texts}>
        <AppText style={styles.title}>{title}</AppText>
        <RowCaption>{caption}</RowCaption>
      </View>
      {children}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      role="button"
      style={styles.row}
      onPress={() => {
        tap();
        onPress();
      }}
    >
      {content}
    </Pressable>
  );
}

type RowSwitchProps = {
  label?: string;
  /** Undefined until it is known: "off" would be untrue. */
  value: boolean | undefined;
  disabled?: boolean;
  onToggle?: () => void;
};

/** Controlled: always shows `value`. */
export function RowSwitch({ label, value, disabled = false, onToggle }: RowSwitchProps) {
  if (value === undefined) return <Skeleton {...SWITCH_SIZE} />;
  return (
    <Switch
      {...SWITCH_COLORS}
      aria-label={label}
      value={value}
      disabled={disabled}
      aria-disabled={disabled}
      // With colours of our own a disabled switch looks live.
      style={disabled && styles.disabledSwitch}
      onValueChange={() => {
        tap();
        onToggle?.();
      }}
    />
  );
}

/** A browser's switch. Android's is a little larger. */
const SWITCH_SIZE = { width: 40, height: 20, borderRadius: 10 };

const styles = StyleSheet.create({
  row: { ...rowCard, alignItems: 'center', marginBottom: 10 },
  texts: { flex: 1 },
  disabledSwitch: { opacity: 0.45 },
  title: { fontFamily: fonts.bodySemi, fontSize: 16 },
});
