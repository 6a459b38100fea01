/*
 * Lists a dashboard's name, creator, creation time and latest change in one group. All but the
 * latest change come with the dashboard object; that one is loaded separately, so its row can
 * appear after the others. Both times pass through momentText, and Fact gives each read-only row
 * the same layout. A row whose data is absent is left out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { widgets } from '@/api/dashboards/widgets';
import type { Dashboard } from '@/dashboards/dashboard';
import { fmtDayMonthFull, fmtDayMonthShort, fmtTime24 } from '@/i18n/dates';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useLoad } from '@/lib/async/useLoad';
import { apiEnabled } from '@/platform/network/service';
import { Private } from '@/ui/feedback/Private';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { avatarTint } from '@/ui/people/avatarTint';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { DashboardNameRow } from './DashboardNameRow';

/** The dashboard's name, and who created and last changed it. */
export function DashboardAbout({ orgId, dashboard }: { orgId: string; dashboard: Dashboard }) {
  const t = useT();
  const when = useLocalized(momentText);
  const { createdBy, createdByName, createdByRole, createdAt } = dashboard;
  const lastChange = useDashboardLastChange(orgId, dashboard.id);

  // The creator's row needs both the id, which picks the avatar's tint, and the name. In the last
  // row, filtering drops a missing author or an empty time before joining, so no separator is left
  // dangling.
  return (
    <>
      <GroupLabel>{t('dm.aboutLabel')}</GroupLabel>
      <RowGroup>
        <DashboardNameRow dashboard={dashboard} />
        {createdBy && createdByName ? (
          <Fact label={t('dm.createdBy')}>
            <ProfileAvatar size={28} name={createdByName} tint={avatarTint(createdBy)} />
            <View style={styles.author}>
              <AppText numberOfLines={1}>{createdByName}</AppText>
              {createdByRole && (
                <AppText variant="caption">{t(`org.role.${createdByRole}`)}</AppText>
              )}
            </View>
          </Fact>
        ) : null}
        {createdAt ? (
          <Fact label={t('dm.createdAt')}>
            <AppText style={styles.text}>{when(createdAt, 'full')}</AppText>
          </Fact>
        ) : null}
        {lastChange && (
          <Fact label={t('dm.updatedBy')}>
            <AppText style={styles.text}>
              {[lastChange.author_name, when(lastChange.created_at, 'short')]
                .filter(Boolean)
                .join(' · ')}
            </AppText>
          </Fact>
        )}
      </RowGroup>
    </>
  );
}

/** The newest revision, unless that is the state the dashboard began with. */
function useDashboardLastChange(orgId: string, dashboardId: string) {
  // The key holds both ids, so each dashboard has a key of its own, and it is null when the API is
  // disabled. One revision is requested because only the newest is used.
  const { data } = useLoad(apiEnabled ? `${orgId}:${dashboardId}` : null, () =>
    widgets.dashboardRevisions(orgId, dashboardId, { limit: 1 }),
  );
  // Undefined both before the data is there and for an empty list; in either case the row stays
  // hidden.
  const newest = data?.[0];
  return newest?.source === 'baseline' ? undefined : newest;
}

/** The full form always has the year, the short one only for another year. */
function momentText(time: string, form: 'full' | 'short'): string {
  const date = new Date(time);
  // An unreadable time gives an empty text, so no NaN reaches the date formatters.
  if (Number.isNaN(date.getTime())) return '';
  const year = date.getFullYear();
  // With 2026 as the current year, a change in 2025 passes 2025 to the short form, and one in 2026
  // passes undefined.
  const day =
    form === 'full'
      ? fmtDayMonthFull(date.getDate(), date.getMonth(), year)
      : fmtDayMonthShort(
          date.getDate(),
          date.getMonth(),
          year === new Date().getFullYear() ? undefined : year,
        );
  // Day and time both come from the local-time getters, so they agree around midnight.
  return `${day}, ${fmtTime24(date)}`;
}

/**
 * Only the value is wrapped in Private; the label is a fixed caption and stays outside.
 */
function Fact({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <AppText style={styles.label}>{label}</AppText>
      <Private style={styles.value}>{children}</Private>
    </View>
  );
}

/**
 * The value takes all the width the label leaves and aligns to the right. The author and text
 * styles may shrink, so a long name doesn't push the row wider.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  label: { fontSize: 16 },
  value: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
  },
  author: { flexShrink: 1 },
  text: { flexShrink: 1, textAlign: 'right', color: colors.textSecondary },
});
