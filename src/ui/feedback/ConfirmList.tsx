import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { Sheet } from '../sheet/Sheet';
import { SheetScroll } from '../sheet/sheetContent';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';
import { radii } from '../tokens/shape';
import type { Confirmation } from './confirmSheet';

type Props = Confirmation & { onDismissed: () => void };

/** A confirmation as a list of actions with Cancel below. */
export default function ConfirmList({ title, message, actions, onCancel, onDismissed }: Props) {
  const t = useT();
  const [answered, setAnswered] = useState(false);

  function answer(act?: () => void) {
    if (answered) return;
    setAnswered(true);
    tap();
    act?.();
  }

  return (
    <Sheet
      visible={!answered}
      title={title}
      onClose={() => !answered && onCancel?.()}
      onDismissed={onDismissed}
    >
      {message ? <AppText style={styles.message}>{message}</AppText> : null}
      <SheetScroll contentContainerStyle={styles.actions}>
        {actions.map(({ label, destructive, onPress }) => (
          <Choice
            key={label}
            label={label}
            look={destructive ? LOOKS.destructive : LOOKS.usual}
            onPress={() => answer(onPress)}
          />
        ))}
        <Choice label={t('common.cancel')} look={LOOKS.cancel} onPress={() => answer(onCancel)} />
      </SheetScroll>
    </Sheet>
  );
}

type ChoiceProps = { label: string; look: { fill: string; ink: string }; onPress: () => void };

function Choice({ label, look, onPress }: ChoiceProps) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [
        styles.choice,
        { backgroundColor: look.fill },
        pressed && styles.pressed,
      ]}
    >
      <AppText style={[styles.label, { color: look.ink }]}>{label}</AppText>
    </Pressable>
  );
}

const LOOKS = {
  usual: { fill: colors.brandSoft, ink: colors.brand },
  destructive: { fill: colors.badSoft, ink: colors.bad },
  cancel: { fill: colors.card, ink: colors.textSecondary },
};

const styles = StyleSheet.create({
  message: { marginBottom: 16, lineHeight: 21, color: colors.textSecondary },
  actions: { gap: 8 },
  choice: { paddingHorizontal: 20, paddingVertical: 15, borderRadius: radii.button },
  pressed: { opacity: 0.7 },
  label: { textAlign: 'center', fontFamily: fonts.bodySemi, fontSize: 16 },
});
