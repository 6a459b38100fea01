/*
 * Shows a sheet with the things a user can create and starts the chosen one after the sheet has
 * gone. A press only records the choice and asks the parent to close; `onDismissed` then runs
 * `proceed`, which calls `onCreateSchedule`. Closing the sheet without a choice takes the same
 * path but creates nothing.
 */
import { useRef, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { track } from '@/analytics/analytics';
import { useT } from '@/i18n/translate';
import { ScheduleAvatarGlyph } from '@/looks/avatars/ScheduleAvatar';
import { ClockIcon } from '@/ui/icons/icons';
import { RowChevron } from '@/ui/lists/RowChevron';
import { Sheet } from '@/ui/sheet/Sheet';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { Badge } from './Badge';

type Props = { visible: boolean; onClose: () => void; onCreateSchedule: () => void };

export function CreateMenu({ visible, onClose, onCreateSchedule }: Props) {
  const t = useT();
  // A ref, because the choice must be readable at once by a second press and by `proceed`, and
  // nothing on screen depends on it.
  const chosen = useRef(false);

  function choose() {
    // The entry can still be pressed while the sheet is closing; without this check a double press
    // would track the start twice.
    if (chosen.current) return;
    chosen.current = true;
    tap();
    track('report_schedule_edit_started', { mode: 'create' });
    onClose();
  }

  // The next sheet opens only once this one is gone.
  function proceed() {
    // Resetting after the check readies the menu for its next opening. If the flag stayed true,
    // later presses would be ignored and a plain dismissal would start a schedule.
    if (chosen.current) onCreateSchedule();
    chosen.current = false;
  }

  return (
    <Sheet
      visible={visible}
      name="report_create_menu"
      title={t('pulse.createTitle')}
      onClose={onClose}
      onDismissed={proceed}
    >
      <Entry
        icon={<ClockIcon size={24} color={colors.brand} />}
        title={t('pulse.createSchedule')}
        hint={t('pulse.createScheduleHint')}
        onPress={choose}
      />
      <Entry
        icon={<ScheduleAvatarGlyph name="trigger" size={24} color={colors.textTertiary} />}
        title={t('pulse.createTrigger')}
        hint={t('pulse.createTriggerHint')}
      />
    </Sheet>
  );
}

/** Without `onPress` it is marked as coming soon. */
function Entry({
  icon,
  title,
  hint,
  onPress,
}: {
  icon: ReactNode;
  title: string;
  hint: string;
  onPress?: () => void;
}) {
  const t = useT();
  // The missing handler alone decides the disabled state, the badge, the muted colours, the hint
  // for screen readers and the absent chevron, so passing `onPress` is enough to enable an entry.
  const soon = !onPress;
  return (
    <Pressable
      role="button"
      disabled={soon}
      accessibilityHint={soon ? t('pulse.soon') : undefined}
      onPress={onPress}
      style={({ pressed }) => [styles.entry, (soon || pressed) && styles.dimmed]}
    >
      <View style={[styles.icon, soon && styles.mutedIcon]}>{icon}</View>
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <AppText style={[styles.title, soon && styles.muted]}>{title}</AppText>
          {soon && <Badge muted label={t('pulse.soon')} />}
        </View>
        <AppText style={[styles.hint, soon && styles.muted]}>{hint}</AppText>
      </View>
      {!soon && <RowChevron />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 12 },
  dimmed: { opacity: 0.72 },
  icon: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.brandSoft,
  },
  mutedIcon: { backgroundColor: colors.bg },
  texts: { flex: 1, gap: 3 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 16 },
  hint: { fontSize: 13, lineHeight: 18, color: colors.textSecondary },
  muted: { color: colors.textTertiary },
});
