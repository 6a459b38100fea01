/*
 * Draws the pages that the invitation sheet switches between. The two form pages keep no state:
 * they read the draft and report each change as a partial draft through `onEdit`, leaving the
 * merge to the caller. The role chosen on the first page shapes the second, because it decides
 * whether dashboards can be picked at all. The ready page works from the created link instead of
 * the draft.
 */
import { StyleSheet, View } from 'react-native';
import type { InviteLink } from '@/api/organisation/team';
import { seesAllDashboards } from '@/dashboards/dashboard';
import { TickCircle } from '@/dashboards/picker/sharing/TickCircle';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { toggleId, toggleIds } from '@/lib/idLists';
import type { OrgRole } from '@/lib/roles';
import { matchesSearch } from '@/lib/searchText';
import { SearchField } from '@/ui/controls/SearchField';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { GroupFooter, GroupLabel, GroupRow } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { SheetScroll, SheetTextInput } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { radii } from '@/ui/tokens/shape';
import { BrandNotice, EmptyCaption, SelectAllLink } from '../kit/texts';
import { RoleCards } from '../roles/RoleCards';
import { accessText, type NamedDashboard } from './accessText';
import { SendButton } from './SendButton';

/**
 * `name` is the raw text of the field and `selected` holds dashboard ids. `search` is part of the
 * draft too, so the filter is still there after a trip back to the role page.
 */
export type InviteDraft = { name: string; role: OrgRole; selected: string[]; search: string };

/**
 * `onEdit` gets just the fields that changed, and the receiver must keep the rest: a new role must
 * not drop the selected ids.
 */
type DraftProps = { draft: InviteDraft; onEdit: (change: Partial<InviteDraft>) => void };
type Dashboards = { dashboards: readonly NamedDashboard[] };

/**
 * The name is passed on exactly as typed, up to 30 characters. Trimming it here would eat the
 * space between two words while the user is still typing.
 */
export function InviteRolePage({
  draft,
  roles,
  onEdit,
}: DraftProps & { roles: readonly OrgRole[] }) {
  const t = useT();

  // Pressing the role that is already chosen gives no haptic and no edit. A real change leaves
  // `selected` alone, so the picks are back when the user returns to a role that needs them.
  function pick(role: OrgRole) {
    if (role === draft.role) return;
    tap();
    onEdit({ role });
  }

  return (
    <SheetScroll contentContainerStyle={styles.page}>
      <GroupLabel>{t('org.inviteNameLabel')}</GroupLabel>
      <SheetTextInput
        aria-label={t('org.inviteNameLabel')}
        placeholder={t('org.inviteNamePlaceholder')}
        placeholderTextColor={colors.textTertiary}
        value={draft.name}
        onChangeText={(name) => onEdit({ name })}
        maxLength={30}
        autoCapitalize="words"
        returnKeyType="done"
        style={styles.input}
      />
      <GroupFooter>{t('org.inviteNameFooter')}</GroupFooter>
      <GroupLabel>{t('mem.role')}</GroupLabel>
      <RoleCards roles={roles} value={draft.role} onSelect={pick} />
    </SheetScroll>
  );
}

/**
 * For a role that sees everything the list is for reading: each row is ticked and disabled,
 * whatever `selected` holds. For other roles the ticks follow `selected`, and each press sends a
 * whole new list of ids.
 */
export function InviteDashboardsPage({ draft, dashboards, onEdit }: DraftProps & Dashboards) {
  const t = useT();
  const { selected } = draft;
  const seesAll = seesAllDashboards(draft.role);
  // Directors get no search field, so a text left in it must not hide rows. What only they see can't be granted.
  const shown = dashboards.filter(
    ({ name, headOnly }) => seesAll || (!headOnly && matchesSearch(name, draft.search)),
  );
  // The select-all link acts on the visible rows. With `a` selected and a search that shows `b`
  // and `c`, `allOn` is false and just `b` and `c` are passed to be switched on; `a` is not among
  // the ids to change.
  const shownIds = shown.map(({ id }) => id);
  // This is true for an empty list as well, but the link that uses it is hidden when no row is
  // shown.
  const allOn = shownIds.every((id) => selected.includes(id));

  return (
    <SheetScroll contentContainerStyle={[styles.page, styles.spaced]}>
      {seesAll ? (
        <BrandNotice>{t('org.inviteDirectorAllDashboardsNotice')}</BrandNotice>
      ) : (
        <>
          <View style={styles.line}>
            <AppText variant="caption" style={styles.fill}>
              {t('org.inviteDashboardsHint')}
            </AppText>
            {shown.length > 0 && (
              <SelectAllLink
                allOn={allOn}
                onPress={() => onEdit({ selected: toggleIds(selected, shownIds, !allOn) })}
              />
            )}
          </View>
          <SearchField
            value={draft.search}
            placeholder={t('dash.searchDash')}
            onChangeText={(search) => onEdit({ search })}
          />
        </>
      )}
      <RowGroup>
        {shown.map(({ id, name }) => (
          <TapTarget
            key={id}
            role="checkbox"
            aria-label={name}
            aria-checked={seesAll || selected.includes(id)}
            disabled={seesAll}
            onPress={() => onEdit({ selected: toggleId(selected, id) })}
          >
            <GroupRow masked label={name}>
              <TickCircle on={seesAll || selected.includes(id)} />
            </GroupRow>
          </TapTarget>
        ))}
        {shown.length === 0 && <EmptyCaption>{t('dm.nothingFound')}</EmptyCaption>}
      </RowGroup>
    </SheetScroll>
  );
}

/**
 * The URL is cut to one line on screen, while the button receives it whole.
 */
export function InviteReadyPage({
  link,
  org,
  dashboards,
}: Dashboards & { link: InviteLink; org: string }) {
  const t = useT();
  // This is an empty string when a limited role's ids match no known dashboard. The
  // `filter(Boolean)` below then drops it along with its separator, so the caption ends after the
  // role; an empty label is dropped the same way.
  const access = useLocalized(accessText)(link, dashboards);
  return (
    <SheetScroll contentContainerStyle={[styles.page, styles.ready]}>
      <IconTile size={64} radius={32} tint={colors.okSoft}>
        <CheckIcon size={28} color={colors.ok} />
      </IconTile>
      <AppText style={styles.readyTitle}>{t('org.inviteReadyTitle')}</AppText>
      <AppText style={styles.notice}>{t('org.inviteOneTimeNotice')}</AppText>
      <View style={[styles.line, styles.linkCard]}>
        <Private style={styles.fill}>
          <AppText numberOfLines={1} style={styles.url}>
            {link.url}
          </AppText>
          <AppText variant="caption" numberOfLines={2}>
            {[link.label, t(`org.role.${link.role}`), access].filter(Boolean).join(' · ')}
          </AppText>
        </Private>
        <SendButton org={org} url={link.url} />
      </View>
    </SheetScroll>
  );
}

/**
 * Shared by the name field and the link card, which keeps their fill and corners alike.
 */
const filled = { borderRadius: radii.control, backgroundColor: colors.bg } as const;

/**
 * `minWidth: 0` lets a text with `fill` become narrower than its content, so a long URL is
 * shortened instead of pushing the button out of the row.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 20, paddingBottom: 20 },
  spaced: { paddingTop: 16, gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1, minWidth: 0 },
  input: {
    ...filled,
    height: 52,
    paddingHorizontal: 16,
    fontFamily: fonts.body,
    fontSize: 16,
    color: colors.text,
  },
  ready: { paddingTop: 48, alignItems: 'center', gap: 12 },
  readyTitle: { fontFamily: fonts.bodyBold, fontSize: 22, lineHeight: 28 },
  notice: { color: colors.textSecondary, textAlign: 'center' },
  linkCard: { ...filled, alignSelf: 'stretch', marginTop: 12, padding: 14 },
  url: { fontFamily: fonts.bodyMedium, color: colors.brand },
});
