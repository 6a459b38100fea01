/*
 * Draws one automation as a card that opens it for editing. The ids it stores are looked up in the
 * session's points and the given recipients through `byIds`, and the resulting names serve both
 * the visible card and the hint for screen readers. Event notifications take the same path but are
 * dimmed, marked as coming soon and can't be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { ScheduleAvatar } from '@/looks/avatars/ScheduleAvatar';
import { apiEnabled } from '@/platform/network/service';
import { usePoints } from '@/session/points';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { RowChevron } from '@/ui/lists/RowChevron';
import { LocationTags } from '@/ui/people/LocationTags';
import { RecipientSummary } from '@/ui/people/RecipientSummary';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { DEFAULT_AVATAR, type Automation } from '../schedules/automation';
import { automationTitle, cadenceText, ORIENTATION_LABELS } from '../schedules/labels';
import type { PulseRecipient } from '../schedules/recipients';
import { Badge } from './Badge';

type Props = {
  automation: Automation;
  /**
   * The pool in which `recipientIds` are looked up, not the recipients of this automation.
   */
  recipients: readonly PulseRecipient[];
  canManage: boolean;
  onEdit: (automation: Automation) => void;
};

export function ScheduleCard({ automation, recipients, canManage, onEdit }: Props) {
  const t = useT();
  const points = usePoints();
  const isEvent = automation.kind === 'event_notification';
  // Governs both the press and the chevron, so a card that can't be opened doesn't look as if it
  // could.
  const enabled = canManage && !isEvent;
  const active = automation.status === 'active';
  const title = automationTitle(t, automation);
  const cadence = cadenceText(t, automation);
  // An event notification reads as coming soon whatever its own status is.
  const status = t(isEvent ? 'pulse.soon' : active ? 'pulse.active' : 'pulse.paused');
  // In the demo the places come as translation keys, so they are translated here and not looked
  // up.
  const locations = apiEnabled
    ? byIds(points, automation.pointIds).map(({ name }) => name)
    : automation.scopeKeys.map((key) => t(key));
  const people = byIds(recipients, automation.recipientIds);

  // Before the points have loaded both lengths are 0, and without the middle check the card would
  // claim all locations. The comparison is by count and relies on `pointIds` having no repeats: 4
  // names for 4 points means everywhere, 3 for 4 lists them.
  const everywhere = apiEnabled && points.length > 0 && locations.length === points.length;
  const named = people
    .slice(0, 2)
    .map(({ name }) => name)
    .join(', ');
  // Names at most two people: with five recipients it reads the first two names and then a text
  // with the count 3. With one or two, just the names are read.
  const hint = [
    cadence,
    everywhere ? t('pulse.allLocations') : locations.join(', '),
    people.length > 2
      ? `${named} ${t('pulse.moreRecipients', { count: people.length - 2 })}`
      : named,
    status,
  ].join('. ');

  return (
    <TapTarget
      aria-label={t('pulse.editAutomation', { name: title })}
      accessibilityHint={hint}
      disabled={!enabled}
      onPress={() => onEdit(automation)}
      style={[styles.card, isEvent && styles.event]}
      pressedStyle={styles.pressed}
    >
      <Private style={styles.line}>
        {!isEvent && <ScheduleAvatar avatar={automation.avatar ?? DEFAULT_AVATAR} size={48} />}
        <AppText numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
        {enabled && <RowChevron />}
      </Private>
      <View style={[styles.line, styles.wrapping]}>
        <Badge
          muted={isEvent}
          label={
            isEvent ? status : t(ORIENTATION_LABELS[automation.report?.orientation ?? 'landscape'])
          }
        />
        <AppText numberOfLines={2} style={styles.cadence}>
          {cadence}
        </AppText>
      </View>
      <LocationTags names={locations} />
      <View style={[styles.line, styles.footer]}>
        <View style={styles.people}>
          {/* Without the members it would say that nobody gets the report. */}
          {recipients.length > 0 && <RecipientSummary recipients={people} />}
        </View>
        {!isEvent && <AppText style={[styles.status, active && styles.active]}>{status}</AppText>}
      </View>
    </TapTarget>
  );
}

/** In the order of `ids`, without those that are gone. */
function byIds<Item extends { id: string }>(
  items: readonly Item[],
  ids: readonly string[],
): Item[] {
  // An id without a match yields an empty array, which `flatMap` removes. With items a and b, the
  // ids b, x, a give b, a. An id listed twice gives its item twice.
  return ids.flatMap((id) => items.find((item) => item.id === id) ?? []);
}

/**
 * `cardBase` is spread first, so the gap and padding set here take precedence over its own.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, gap: 12, padding: 16 },
  event: { opacity: 0.5 },
  pressed: { opacity: 0.72 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 17, lineHeight: 22 },
  wrapping: { flexWrap: 'wrap', rowGap: 6 },
  cadence: { flexShrink: 1, fontSize: 14, color: colors.textSecondary },
  footer: { paddingTop: 12, borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  people: { flex: 1, minWidth: 0 },
  status: { fontFamily: fonts.bodyMedium, fontSize: 13, color: colors.textTertiary },
  active: { color: colors.ok },
});
