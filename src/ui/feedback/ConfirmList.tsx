/*
 * Asks a question in a sheet, with one button per action and a Cancel button below them. The first
 * answer is stored in state, which hides the sheet, and then its callback runs. Closing the sheet
 * without an answer counts as a cancel. The owner hears through `onOpened` and `onDismissed` when
 * the sheet is up and when it is gone, and can then drop the question.
 */
import { use, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Sheet } from '../sheet/Sheet';
import { SheetScroll } from '../sheet/sheetContent';
import { SheetOpenedContext } from '../sheet/window/sheetOpened';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';
import { radii } from '../tokens/shape';
import type { Confirmation } from './confirmSheet';

type Props = Confirmation & { onOpened: () => void; onDismissed: () => void };

/** A confirmation as a list of actions with Cancel below. */
export default function ConfirmList(props: Props) {
  const { title, message, actions, onCancel, onOpened, onDismissed } = props;
  const t = useT();
  const [answered, setAnswered] = useState(false);

  function answer(act?: () => void) {
    // The buttons are still drawn while the sheet goes away, so a press after the answer has to be
    // ignored.
    if (answered) return;
    setAnswered(true);
    tap();
    // Cancel may come without a callback; the sheet closes all the same, as the state is already
    // set.
    act?.();
  }

  // `onClose` checks `answered`, or closing after a chosen action would report a cancel as well.
  // The labels serve as keys, so they must differ within one question.
  return (
    <Sheet
      visible={!answered}
      title={title}
      onClose={() => !answered && onCancel?.()}
      onOpened={onOpened}
      onDismissed={onDismissed}
    >
      {message ? <AppText style={styles.message}>{message}</AppText> : null}
      <SheetScroll>
        <Answers>
          {actions.map(({ label, destructive, onPress }) => (
            <Choice
              key={label}
              label={label}
              look={destructive ? LOOKS.destructive : LOOKS.usual}
              onPress={() => answer(onPress)}
            />
          ))}
          <Choice label={t('common.cancel')} look={LOOKS.cancel} onPress={() => answer(onCancel)} />
        </Answers>
      </SheetScroll>
    </Sheet>
  );
}

/** Takes no touches until the sheet has come to rest: nobody aims at a button that is still moving. */
function Answers({ children }: { children: ReactNode }) {
  // The context is read in a component below `Sheet`: `ConfirmList` renders the sheet itself and
  // would see the value from outside it.
  const atRest = use(SheetOpenedContext);
  return <View style={[styles.actions, !atRest && styles.moving]}>{children}</View>;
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

/**
 * `fill` colours the button and `ink` its label.
 */
const LOOKS = {
  usual: { fill: colors.brandSoft, ink: colors.brand },
  destructive: { fill: colors.badSoft, ink: colors.bad },
  cancel: { fill: colors.card, ink: colors.textSecondary },
};

const styles = StyleSheet.create({
  message: { marginBottom: 16, lineHeight: 21, color: colors.textSecondary },
  actions: { gap: 8 },
  moving: { pointerEvents: 'none' },
  choice: { paddingHorizontal: 20, paddingVertical: 15, borderRadius: radii.button },
  pressed: { opacity: 0.7 },
  label: { textAlign: 'center', fontFamily: fonts.bodySemi, fontSize: 16 },
});
