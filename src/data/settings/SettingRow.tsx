/*
 * Draws one settings field, either as a static row or as an input whose text the parent holds.
 * Stored secrets are shown only as a mask in both forms.
 */
import { StyleSheet, View } from 'react-native';
import type { SettingsField } from '@/api/data/connections';
import { useT } from '@/i18n/translate';
import { FieldInput, FieldRow, FieldStaticRow } from '@/ui/forms/fieldRows';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';

type Props = {
  field: SettingsField;
  text: string;
  saving: boolean;
  onChangeText: (text: string) => void;
};

export function SettingRow({ field, text, saving, onChangeText }: Props) {
  const t = useT();
  // An empty label falls back to the key too, not just a missing one.
  const label = field.label || field.key;
  if (!field.editable)
    return (
      <FieldStaticRow
        testID={`setting-static-${field.key}`}
        label={label}
        value={field.secure && field.value ? MASK : (field.value ?? '—')}
      />
    );
  // For a stored secret the mask is the placeholder, never the input's value, so the dots can't be
  // mistaken for typed text. The caption then says that a value is saved, in place of the field's
  // own note.
  const stored = field.secure && field.has_value;
  const caption = stored ? t('mng.set.savedNote') : field.note;
  return (
    <View>
      <FieldRow label={label}>
        <FieldInput
          testID={`setting-${field.key}`}
          aria-label={label}
          value={text}
          onChangeText={onChangeText}
          editable={!saving}
          secureTextEntry={field.secure}
          placeholder={
            stored ? MASK : t(field.required ? 'mng.conn.required' : 'mng.conn.optional')
          }
        />
      </FieldRow>
      {caption ? <AppText style={styles.caption}>{caption}</AppText> : null}
    </View>
  );
}

/**
 * Its fixed length gives away nothing about the length of the secret.
 */
const MASK = '••••••••';

const styles = StyleSheet.create({
  caption: {
    marginTop: -4,
    paddingHorizontal: 16,
    paddingBottom: 12,
    fontSize: 13,
    color: colors.textTertiary,
  },
});
