/*
 * Splits the organisation's members with `teamOf` into those who see every shared dashboard,
 * listed without a control, and the others, who can be ticked if `canPick` allows it. The ticks
 * belong to the parent: a row or the caption's button works out a new id list and passes it to
 * `onPicked`. `AwaitedPeople` stands in while there is nobody to show yet, and AccessPage uses it
 * too while it waits for grants.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useStableCallback } from '@/lib/async/stableCallback';
import { toggleId, toggleIds } from '@/lib/idLists';
import {
  memberDisplayName,
  refreshOrgMembers,
  useOrgMembers,
  useOrgMembersLoadState,
  type OrgMember,
} from '@/session/members';
import { Private } from '@/ui/feedback/Private';
import { LazyRows } from '@/ui/lists/LazyRows';
import { avatarTint } from '@/ui/people/avatarTint';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { listRowTitle } from '@/ui/tokens/textStyles';
import { ListSpinner } from '../../AwaitedDashboards';
import { Caption } from './Caption';
import { teamOf } from './shareDraft';
import { TickCircle } from './TickCircle';

type Props = { picked: string[]; onPicked: (picked: string[]) => void; canPick: boolean };

/** Who sees a shared dashboard anyway, and who else could. */
export function PeopleBlock({ picked, onPicked, canPick }: Props) {
  const t = useT();
  const members = useOrgMembers();
  const { status } = useOrgMembersLoadState();
  // `PersonRow` is memoised and compares this prop as well, so a new function in each render would
  // re-render every row.
  const toggle = useStableCallback((userId: string) => onPicked(toggleId(picked, userId)));
  const { always, others } = teamOf(members);
  const otherIds = others.map(({ user_id }) => user_id);
  // Looks only at people who can be ticked; other ids in `picked` do not matter. With a and b
  // listed, [a] offers to select all and [a, b] to clear. An empty list would count as all picked,
  // but the caption is not drawn then.
  const allPicked = otherIds.every((id) => picked.includes(id));

  // Members already known stay on screen when a refresh is running or has failed. Once the status
  // is 'ready', an empty list is a real answer and leaves the block blank.
  if (members.length === 0 && status !== 'ready') {
    return (
      <AwaitedPeople
        failed={status === 'error'}
        onRetry={() => void refreshOrgMembers().catch(() => {})}
      />
    );
  }
  return (
    <>
      {always.length > 0 && <Caption title={t('dlist.seeAll')} />}
      {always.map((member) => (
        <PersonRow key={member.user_id} member={member} state="always" onToggle={toggle} />
      ))}
      {canPick && others.length > 0 && (
        <>
          <Caption
            title={t('dlist.showAlso')}
            action={t(allPicked ? 'dlist.clearAll' : 'dlist.selectAll')}
            onAction={() => {
              tap();
              // Passes the listed ids and the wanted state: true to tick them all, false to clear
              // them.
              onPicked(toggleIds(picked, otherIds, !allPicked));
            }}
          />
          <LazyRows>
            {others.map((member) => (
              <PersonRow
                key={member.user_id}
                member={member}
                state={picked.includes(member.user_id)}
                onToggle={toggle}
              />
            ))}
          </LazyRows>
        </>
      )}
    </>
  );
}

/**
 * A spinner while waiting, or a banner with a retry once loading has failed.
 */
export function AwaitedPeople({ failed, onRetry }: { failed: boolean; onRetry: () => void }) {
  const t = useT();
  if (!failed) return <ListSpinner />;
  return (
    <RetryBanner
      message={t('dlist.peopleFailed')}
      actionLabel={t('dash.retry')}
      onPress={onRetry}
      style={styles.banner}
    />
  );
}

type RowProps = {
  member: OrgMember;
  /**
   * 'always' is truthy like `true`, so it has to be compared by value. A boolean tells whether the
   * person is ticked.
   */
  state: 'always' | boolean;
  onToggle: (userId: string) => void;
};

// Memoised by hand: ticking one person of a long list must not re-render the others.
const PersonRow = memo(function PersonRow({ member, state, onToggle }: RowProps) {
  const t = useT();
  const name = useLocalized(memberDisplayName)(member);
  const person = (
    <Private style={styles.person}>
      <ProfileAvatar
        name={name}
        avatarUrl={member.avatar_url}
        size={36}
        tint={avatarTint(member.user_id)}
      />
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={listRowTitle}>
          {name}
        </AppText>
        <AppText variant="caption">{t(`org.role.${member.role}`)}</AppText>
      </View>
    </Private>
  );

  // Returns before the checkbox, since this access comes from the role and cannot be unticked.
  // Below here `state` is a plain boolean, as `aria-checked` and `TickCircle` need.
  if (state === 'always') {
    return (
      <View style={styles.row}>
        {person}
        <AppText style={styles.always}>{t('dlist.always')}</AppText>
      </View>
    );
  }
  return (
    <Pressable
      role="checkbox"
      aria-label={name}
      aria-checked={state}
      style={styles.row}
      onPress={() => {
        tap();
        onToggle(member.user_id);
      }}
    >
      {person}
      <TickCircle on={state} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  banner: { marginTop: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  always: { fontSize: 13, color: colors.textTertiary },
});
