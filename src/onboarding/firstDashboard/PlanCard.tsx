/*
 * Shows a proposed plan for the user to judge before it is built: the AI's summary and the
 * dashboard's name on top, then a row for each widget with its period and brief. It holds no state
 * and has no actions.
 */
import { StyleSheet, View } from 'react-native';
import type { FirstDashboardPlan } from '@/api/dashboards/firstDashboard';
import { periodKindOf } from '@/api/dashboards/period';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { GroupRow } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';

/** What the AI understood, and the widgets that it proposes. */
export function PlanCard({ plan }: { plan: FirstDashboardPlan }) {
  const t = useT();
  const { understanding, dashboard_name, items } = plan;
  // Summary and name are each left out when empty. In a caption, `filter(Boolean)` drops an empty
  // brief together with its dot, so only the period remains. The index is the key, so two widgets
  // may share a title.
  return (
    <>
      <Private style={styles.head}>
        {understanding ? <AppText style={styles.understanding}>{understanding}</AppText> : null}
        {dashboard_name ? <AppText style={styles.name}>{dashboard_name}</AppText> : null}
      </Private>
      <RowGroup>
        {items.map(({ title, period_type, brief }, index) => (
          <View key={index}>
            <GroupRow
              bold
              masked
              label={title}
              caption={[t(`period.${periodKindOf(period_type)}`), brief]
                .filter(Boolean)
                .join(' · ')}
            />
          </View>
        ))}
      </RowGroup>
    </>
  );
}

const styles = StyleSheet.create({
  head: { gap: 16, marginTop: 8, marginBottom: 10 },
  understanding: { fontSize: 15, lineHeight: 21 },
  name: { fontFamily: fonts.bodySemi, fontSize: 18, lineHeight: 24 },
});
