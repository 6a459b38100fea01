/*
 * Shows a sheet with one text field and saves the trimmed name. The typed text lives in a kept
 * input under the subject's id, so it can return after the form has gone. Submitting from the
 * keyboard and pressing the button share one `save`, which closes the sheet on success and leaves
 * it open for another try on failure.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '../controls/Button';
import { saveWithFeedback } from '../feedback/saveFeedback';
import { useKeptInput } from '../navigation/keptInput';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { Sheet } from './Sheet';
import { SheetTextInput } from './sheetContent';

type Props = {
  visible: boolean;
  title: string;
  /** What is being named: a name that an organisation switch cut off returns only to the same subject. */
  subjectId: string;
  initialName: string;
  savedMessage?: string;
  hint?: string;
  /**
   * Also the field's accessible label; without it the title serves.
   */
  placeholder?: string;
  actionLabel?: string;
  /**
   * Gets the trimmed name. A rejection keeps the sheet open; the resolved value is ignored.
   */
  onSave: (name: string) => Promise<unknown>;
  onClose: () => void;
};

/**
 * The `key` gives another subject a fresh form, so text and pending state don't carry over.
 */
export function RenameSheet({ visible, title, onClose, ...form }: Props) {
  return (
    <Sheet visible={visible} title={title} onClose={onClose}>
      <RenameForm key={form.subjectId} {...form} title={title} onDone={onClose} />
    </Sheet>
  );
}

type FormProps = Omit<Props, 'visible' | 'onClose'> & { onDone: () => void };

function RenameForm(props: FormProps) {
  const { initialName, savedMessage, hint, placeholder, actionLabel, onSave, onDone } = props;
  const t = useT();
  const [text, setText, settle] = useKeptInput(`name/${props.subjectId}`, initialName);
  const [saving, setSaving] = useState(false);
  // Used for comparing and sending, while the field keeps the spaces as typed: " Бар " is saved as
  // "Бар".
  const name = text.trim();

  async function save() {
    // The field still submits during a save, so this check keeps the name from being sent twice.
    if (saving) return;
    // Nothing to save, so the sheet closes without a call. The button is disabled for an empty
    // name, which therefore gets here from the keyboard.
    if (name === '' || name === initialName) {
      onDone();
      return;
    }
    setSaving(true);
    const { ok } = await saveWithFeedback(() => onSave(name), { saved: savedMessage });
    // Runs for both outcomes, and even when the form was unmounted meanwhile, so that a name that
    // failed to save can come back for its subject.
    settle(ok);
    // Must also happen after a failure, or a second try would be ignored.
    setSaving(false);
    if (ok) onDone();
  }

  return (
    <>
      {hint ? <AppText style={styles.hint}>{hint}</AppText> : null}
      <SheetTextInput
        autoFocus
        value={text}
        onChangeText={setText}
        aria-label={placeholder ?? props.title}
        placeholder={placeholder}
        placeholderTextColor={colors.textTertiary}
        returnKeyType="done"
        // Keeps the keyboard up, so that a rejected name can be corrected at once.
        blurOnSubmit={false}
        onSubmitEditing={() => void save()}
        style={styles.field}
      />
      <Button
        label={actionLabel ?? t('common.save')}
        haptic={false}
        disabled={name === ''}
        onPress={save}
      />
    </>
  );
}

const styles = StyleSheet.create({
  hint: { marginBottom: 12, fontSize: 13.5, lineHeight: 18, color: colors.textSecondary },
  field: {
    marginBottom: 16,
    paddingHorizontal: 14,
    paddingVertical: 13,
    borderRadius: 12,
    backgroundColor: colors.bg,
    fontFamily: fonts.bodyMedium,
    fontSize: 17,
    color: colors.text,
  },
});
