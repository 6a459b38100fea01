/*
 * Holds the rows and fields that the report and event steps have in common. They are controlled:
 * values come in, changes go out through callbacks, and no form value is stored here. The larger
 * ones, for the name and sources and for the recipients, take the wizard state itself and read the
 * form from it.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextKey } from '@/i18n/dictionary';
import { useLocale } from '@/i18n/locale';
import { useT } from '@/i18n/translate';
import { Chip } from '@/ui/controls/Chip';
import { Segmented } from '@/ui/controls/Segmented';
import { Switch } from '@/ui/controls/Switch';
import { GroupLabel, GroupRow } from '@/ui/lists/InsetGroup';
import { AppText } from '@/ui/text/AppText';
import { SWITCH_COLORS } from '@/ui/tokens/colors';
import { groupLabelText } from '@/ui/tokens/textStyles';
import { countKey } from '../schedules/labels';
import { Field } from '../sheet/parts/Field';
import { PressableRow } from '../sheet/parts/PressableRow';
import type { WizardState } from './useWizardForm';
import { sourceOptions, toggleSource } from './wizardForm';

export type StepProps = {
  state: WizardState;
  editing: boolean;
  /**
   * A step only names the page to open; the wizard changes the page and keeps the step index for
   * the way back.
   */
  onOpen: (page: 'recipients' | 'preview') => void;
};

/**
 * The style comes after the spread, so a style passed by a caller is replaced; only multiline
 * makes the field tall.
 */
export function LabelledField(props: ComponentProps<typeof Field>) {
  return (
    <>
      <GroupLabel>{props.label}</GroupLabel>
      <Field {...props} style={props.multiline && styles.tall} />
    </>
  );
}

/**
 * Value ties the three together: each possible value needs a label, or the call does not compile.
 */
type OptionsProps<Value extends string> = {
  label?: string;
  labels: Record<Value, TextKey>;
  value: Value;
  onChange: (value: Value) => void;
};

/**
 * The segments follow the key order of labels. Without a heading, a gap of 14 keeps the distance
 * to the block above.
 */
export function Options<Value extends string>({ label, labels, ...choice }: OptionsProps<Value>) {
  const t = useT();
  const options = (Object.keys(labels) as Value[]).map((value) => ({
    value,
    label: t(labels[value]),
  }));
  return (
    <>
      {label ? <GroupLabel>{label}</GroupLabel> : <View style={styles.gap} />}
      <Segmented compact options={options} {...choice} />
    </>
  );
}

export function SwitchRow({
  label,
  caption,
  value,
  onChange,
}: {
  label: string;
  caption?: string;
  value: boolean;
  onChange: (on: boolean) => void;
}) {
  return (
    <GroupRow label={label} caption={caption}>
      <Switch {...SWITCH_COLORS} aria-label={label} value={value} onValueChange={onChange} />
    </GroupRow>
  );
}

/**
 * A press on a source chip goes through toggleSource, so the list it writes to the form is never
 * empty.
 */
export function NameAndSources({ state: { form, points, change } }: { state: WizardState }) {
  const t = useT();
  return (
    <>
      <LabelledField
        label={t('pulse.nameLabel')}
        value={form.name}
        onChangeText={(name) => change({ name })}
      />
      <GroupLabel>{t('pulse.dataSource')}</GroupLabel>
      <View style={styles.pills}>
        {sourceOptions(t, points).map(({ value, label }) => (
          <Chip
            key={value}
            label={label}
            selected={form.sources.includes(value)}
            onPress={() => change({ sources: toggleSource(form.sources, value, points) })}
          />
        ))}
      </View>
    </>
  );
}

/**
 * The text key depends on the count and the locale, because plural forms differ between languages.
 */
export function RecipientCount({ count }: { count: number }) {
  const t = useT();
  const locale = useLocale();
  return (
    <AppText style={groupLabelText}>{t(countKey('recipients', count, locale), { count })}</AppText>
  );
}

/**
 * The names follow the order of recipients, not the order of choosing, and stop at three. The
 * count covers them all, so with five chosen the row has three names and a 5.
 */
export function RecipientSelectionRow({ state: { form, recipients }, onOpen }: StepProps) {
  const t = useT();
  const names = recipients
    .filter(({ id }) => form.recipientIds.includes(id))
    .slice(0, 3)
    .map(({ name }) => name);
  return (
    <PressableRow
      masked
      label={t('pulse.recipients')}
      caption={names.join(', ')}
      control={{ 'aria-label': t('pulse.changeRecipients') }}
      onPress={() => onOpen('recipients')}
    >
      <RecipientCount count={form.recipientIds.length} />
    </PressableRow>
  );
}

export const wizardStyles = StyleSheet.create({ block: { marginTop: 14 } });

const styles = StyleSheet.create({
  tall: { minHeight: 110, lineHeight: 22 },
  gap: { height: 14 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
