/*
 * Draws one member as a list row and decides what a press on it does. The texts and counts come
 * from memberRowModel; this code turns them into a caption and at most one element below it: a
 * progress bar, a placeholder or a plain note. A support member's row calls onSupport, another row
 * calls onOpen if the viewer may open that member, and the rest have no press handler.
 */
import { StyleSheet, View } from 'react-native';
import { useLocalized } from '@/i18n/useLocalized';
import { memberDisplayName, type OrgMember } from '@/session/members';
import { GroupRow } from '@/ui/lists/InsetGroup';
import { RowButton } from '@/ui/lists/RowButton';
import { RowChevron } from '@/ui/lists/RowChevron';
import { SupportTeamBadge } from '@/ui/people/SupportTeamBadge';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { MemberAvatar } from '../kit/MemberAvatar';
import { canOpenMember } from '../roles/permissions';
import { memberRowModel, type TeamView } from './memberRowModel';
import type { Presence } from './presence';

type Props = {
  member: OrgMember;
  view: TeamView;
  onOpen: (member: OrgMember) => void;
  onSupport: () => void;
};

export function MemberRow({ member, view, onOpen, onSupport }: Props) {
  const name = useLocalized(memberDisplayName)(member);
  const { caption, presence, note, seen, pending } = useLocalized(memberRowModel)(member, view);
  const support = member.is_support_team === true;
  // False for support members whatever the viewer's rights, so their row has no chevron although
  // it can be pressed.
  const opens = !support && canOpenMember(view.viewer, member);

  // The order matters: a known count wins, then loading, then the note alone. The count is
  // compared with undefined because 0 is a real count and must still draw an empty bar.
  function below() {
    if (seen !== undefined) return <MemberProgress seen={seen} total={view.total} note={note} />;
    if (pending) return <Skeleton width={BAR.width} height={BAR.height} borderRadius={2} />;
    return note ? <AppText variant="caption">{note}</AppText> : undefined;
  }

  return (
    <RowButton
      label={name}
      onPress={support ? onSupport : opens ? () => onOpen(member) : undefined}
    >
      <GroupRow
        bold
        masked
        label={name}
        leading={<MemberAvatar member={member} size={44} />}
        badge={support && <SupportTeamBadge inRow onPress={onSupport} />}
        caption={presence ? <PresenceCaption caption={caption} presence={presence} /> : caption}
        below={below()}
      >
        {opens && <RowChevron />}
      </GroupRow>
    </RowButton>
  );
}

/**
 * The presence is nested in the caption's text, so the two flow as one line and only the 'online'
 * part changes colour.
 */
function PresenceCaption({ caption, presence }: { caption: string; presence: Presence }) {
  return (
    <AppText variant="caption">
      {`${caption} · `}
      <AppText variant="caption" style={presence.kind === 'online' && styles.online}>
        {presence.text}
      </AppText>
    </AppText>
  );
}

function MemberProgress({ seen, total, note }: { seen: number; total: number; note?: string }) {
  // 3 of 4 gives 75. A total of 0 gives 0 instead of dividing by zero, and 5 of 4 would give 125
  // but is capped, so the fill can't outgrow its track.
  const percent = total === 0 ? 0 : Math.min(100, Math.round((seen / total) * 100));
  return (
    <View style={styles.progress}>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${percent}%` }]} />
      </View>
      {note ? (
        <AppText variant="caption" style={styles.note}>
          {note}
        </AppText>
      ) : null}
    </View>
  );
}

/**
 * Shared by the track, the fill and the loading placeholder, so they stay the same size. For the
 * fill, the percentage comes later in the style array and replaces the width of 130.
 */
const BAR = { width: 130, height: 4, borderRadius: 2 } as const;

const styles = StyleSheet.create({
  online: { color: colors.ok },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  // On a narrow phone the bar gives way to a long note.
  track: { ...BAR, flexShrink: 1, backgroundColor: colors.line },
  note: { flexShrink: 0 },
  bar: { ...BAR, backgroundColor: colors.brand },
});
