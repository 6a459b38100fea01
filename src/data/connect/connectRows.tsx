/*
 * Provides the rows of the connect form: one for a credential, one for a setting of a single
 * point, and the list of data that a system brings. The input rows hold no text themselves; value
 * and onChangeText come from the form, which owns the draft.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { PointField } from '@/api/data/catalog';
import { useT } from '@/i18n/translate';
import { FieldInput, FieldRow } from '@/ui/forms/fieldRows';
import { EyeIcon, EyeOffIcon } from '@/ui/icons/icons';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import type { Credential, Dataset } from '../catalogue/systemEntry';

/**
 * Both input rows spread these props straight into FieldInput, so whatever is added here reaches
 * the input too.
 */
type Input = { value: string; editable: boolean; onChangeText: (text: string) => void };

export function CredRow({ cred, ...input }: Input & { cred: Credential }) {
  const t = useT();
  // Belongs to the single row and starts hidden at each mount, so showing one secret leaves the
  // others masked.
  const [revealed, setRevealed] = useState(false);
  // An empty label falls through as well as a missing one: first to the translated labelKey, then
  // to the raw key.
  const label = cred.label || (cred.labelKey ? t(cred.labelKey) : cred.key);
  // Only an explicit false makes a credential optional, the same rule that credentialsComplete
  // applies. The hint serves as placeholder only for a field that is not secure and has no
  // example.
  const hint = t(cred.required === false ? 'mng.conn.optional' : 'mng.conn.required');
  // The icon shows what a press will do, not the current state.
  const Eye = revealed ? EyeOffIcon : EyeIcon;
  return (
    <FieldRow label={label}>
      <FieldInput
        {...input}
        testID={`cred-${cred.key}`}
        aria-label={label}
        placeholder={cred.example ?? (cred.secure ? '' : hint)}
        secureTextEntry={cred.secure && !revealed}
      />
      {cred.secure && (
        <Pressable
          role="button"
          aria-label={t(revealed ? 'mng.conn.hide' : 'mng.conn.show')}
          hitSlop={8}
          onPress={() => {
            tap();
            setRevealed(!revealed);
          }}
        >
          <Eye size={20} color={colors.textTertiary} />
        </Pressable>
      )}
    </FieldRow>
  );
}

/**
 * The visible label is the point's name, as the form puts the field's own label in the heading
 * above. The accessible label joins both, since a name alone would not tell two fields of one
 * point apart. Here a missing required flag means optional, unlike for credentials.
 */
export function PointFieldRow({
  field,
  pointId,
  pointName,
  ...input
}: Input & { field: PointField; pointId: string; pointName: string }) {
  const t = useT();
  return (
    <FieldRow label={pointName}>
      <FieldInput
        {...input}
        testID={`point-${pointId}-${field.key}`}
        aria-label={`${field.label}, ${pointName}`}
        placeholder={t(field.required ? 'mng.conn.required' : 'mng.conn.optional')}
        inputMode={field.kind === 'url' ? 'url' : 'text'}
      />
    </FieldRow>
  );
}

/**
 * Rows are keyed by position, which suits them as they hold no state.
 */
export function DatasetList({ datasets }: { datasets: Dataset[] }) {
  const t = useT();
  return (
    <View testID="dataset-list">
      <GroupLabel>{t('pp.willCome')}</GroupLabel>
      <RowGroup>
        {datasets.map(({ title, summary }, index) => (
          <View key={index} testID="dataset-row" style={styles.dataset}>
            <AppText style={styles.title}>{title}</AppText>
            {summary && <AppText style={styles.summary}>{summary}</AppText>}
          </View>
        ))}
      </RowGroup>
    </View>
  );
}

const styles = StyleSheet.create({
  dataset: { gap: 2, paddingHorizontal: 16, paddingVertical: 12 },
  title: { fontFamily: fonts.bodyMedium, fontSize: 15.5 },
  summary: { fontSize: 13.5, lineHeight: 18, color: colors.textSecondary },
});
