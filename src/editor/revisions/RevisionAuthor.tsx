/*
 * Shows who made a revision and when, with a badge on the current one.
 */
import { StyleSheet, View } from 'react-native';
import type { DashboardRevision } from '@/api/dashboards/dashboardRevisions';
import { fmtDayMonthShort } from '@/i18n/dates';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { radii } from '@/ui/tokens/shape';
import { timeOf } from '../conversation/timeOf';

/**
 * Day and month are read in the device's time zone. The month is passed on counted from zero, as
 * Date gives it, so 5 March arrives as 5 and 2. An unreadable time gives no text instead of a date
 * made of NaN.
 */
function dateAndTime(dateTime: string): string {
  const date = new Date(dateTime);
  if (Number.isNaN(date.getTime())) return '';
  return `${fmtDayMonthShort(date.getDate(), date.getMonth())}, ${timeOf(dateTime)}`;
}

export function RevisionAuthor({ revision }: { revision: DashboardRevision }) {
  const t = useT();
  // Wrapping the formatter in the hook, rather than calling it directly, ties the text to the
  // app's language.
  const when = useLocalized(dateAndTime);
  // An empty name falls back to the AI label just as null does. The avatar gets the same name, so
  // picture and text agree.
  const name = revision.author_name || t('editor.historySourceAi');
  return (
    <View style={styles.row}>
      <ProfileAvatar size={28} name={name} avatarUrl={revision.author_avatar_url} />
      <Private style={styles.texts}>
        <AppText numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
        <AppText variant="caption">{when(revision.created_at)}</AppText>
      </Private>
      {revision.is_current && (
        <View style={styles.badge}>
          <AppText style={styles.badgeText}>{t('editor.historyCurrent')}</AppText>
        </View>
      )}
    </View>
  );
}

/**
 * The texts take the free width, which cuts a long name short and keeps the badge at the right
 * edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1 },
  name: { fontFamily: fonts.bodyMedium, fontSize: 14 },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: radii.pill,
    backgroundColor: colors.okSoft,
  },
  badgeText: { fontFamily: fonts.bodySemi, fontSize: 12, color: colors.ok },
});
