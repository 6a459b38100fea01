/*
 * A text field with cancel and save buttons for giving something a new name. The typed text lives
 * in a kept input under the subject's id, is reduced to one line for saving, and goes to the
 * caller's onSave. The result decides what follows: success settles the input and closes the form,
 * failure leaves it open for another try.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { oneLine } from '@/lib/oneLine';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { SheetTextInput } from '@/ui/sheet/sheetContent';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { AgentPill } from '../../kit/AgentPill';

type Props = {
  /** The id of what is renamed. */
  subjectId: string;
  label: string;
  initial: string;
  maxLength: number;
  /** Resolves to false after a failure; the form then stays, with what was typed. */
  onSave: (name: string) => Promise<boolean>;
  onClose: () => void;
};

export function NameForm({ subjectId, label, initial, maxLength, onSave, onClose }: Props) {
  const t = useT();
  const [text, setText, settle] = useKeptInput(`agentName/${subjectId}`, initial);
  const [busy, setBusy] = useState(false);
  const name = oneLine(text);

  async function save() {
    // The keyboard's done key calls this directly, past the disabled button, so an empty name and
    // a second save during the first are stopped here.
    if (busy || !name) return;
    // An unchanged name closes the form without a request.
    if (name === initial) return onClose();
    setBusy(true);
    const saved = await onSave(name);
    settle(saved);
    // After a success busy stays true, so the form can't save again while it closes.
    if (saved) onClose();
    else setBusy(false);
  }

  return (
    <>
      <SheetTextInput
        autoFocus
        aria-label={label}
        value={text}
        onChangeText={setText}
        maxLength={maxLength}
        returnKeyType="done"
        blurOnSubmit={false}
        onSubmitEditing={() => void save()}
        style={styles.field}
      />
      <View style={styles.buttons}>
        <AgentPill fill size="lg" kind="plain" label={t('common.cancel')} onPress={onClose} />
        <AgentPill
          fill
          size="lg"
          kind="primary"
          label={t('common.save')}
          busy={busy}
          disabled={!name}
          onPress={() => void save()}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    height: 50,
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: colors.bg,
    fontFamily: fonts.body,
    fontSize: 16,
    color: colors.text,
  },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 14 },
});
