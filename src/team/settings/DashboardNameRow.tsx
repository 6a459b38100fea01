import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import type { Dashboard } from '@/dashboards/dashboard';
import { renameDashboard } from '@/dashboards/dashboardChanges';
import { getDashboards } from '@/dashboards/dashboards';
import { useT } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/** The dashboard's name, saved when the field is submitted or left. */
export function DashboardNameRow({ dashboard: { id, name } }: { dashboard: Dashboard }) {
  const t = useT();
  /** Null while the field shows the stored name. */
  const [draft, setDraft] = useState<string | null>(null);
  const [, runOnce] = useSingleFlight();

  // Single-flight, because a submit is followed by a blur.
  const commitName = () =>
    void runOnce(async () => {
      const typed = draft?.trim();
      if (typed && typed !== name) {
        await saveWithFeedback(() => renameDashboard(id, typed), { saved: t('dm.nameSaved') });
      }
      setDraft((newest) => (newest === draft ? null : newest));
    });

  // The back key unmounts the field without a blur. After a deletion or a switch there is nothing to rename.
  const onUnmount = useEffectEvent(() => {
    if (getDashboards().some((dashboard) => dashboard.id === id)) commitName();
  });
  useEffect(() => () => onUnmount(), []);

  return (
    <View style={styles.row}>
      <AppText style={styles.label}>{t('dm.nameLabel')}</AppText>
      <TextInput
        aria-label={t('dm.nameLabel')}
        placeholder={t('dm.namePlaceholder')}
        placeholderTextColor={colors.textTertiary}
        value={draft ?? name}
        maxLength={40}
        returnKeyType="done"
        onChangeText={setDraft}
        onSubmitEditing={commitName}
        onBlur={commitName}
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
  },
  label: { fontSize: 16 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    padding: 0,
    // The caret shows the focus; a ring would box in half of the row.
    outlineWidth: 0,
    outlineStyle: 'solid',
    textAlign: 'right',
    fontFamily: fonts.bodySemi,
    fontSize: 16,
    color: colors.text,
  },
});
