import { StyleSheet, TextInput, View } from 'react-native';
import type { Dashboard } from '@/dashboards/dashboard';
import { renameDashboard } from '@/dashboards/dashboardChanges';
import { getDashboards } from '@/dashboards/dashboards';
import { useT } from '@/i18n/translate';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { useSavedText } from '@/ui/forms/useSavedText';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/** The dashboard's name, as a field that saves itself. */
export function DashboardNameRow({ dashboard: { id, name } }: { dashboard: Dashboard }) {
  const t = useT();
  const input = useSavedText(name, async (typed) => {
    // After a deletion or a switch there is nothing to rename.
    if (!getDashboards().some((dashboard) => dashboard.id === id)) return;
    await saveWithFeedback(() => renameDashboard(id, typed), { saved: t('dm.nameSaved') });
  });

  return (
    <View style={styles.row}>
      <AppText style={styles.label}>{t('dm.nameLabel')}</AppText>
      <TextInput
        {...input}
        aria-label={t('dm.nameLabel')}
        placeholder={t('dm.namePlaceholder')}
        placeholderTextColor={colors.textTertiary}
        maxLength={40}
        returnKeyType="done"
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
