/*
 * Shows one page of the picker in two modes, told apart by `page.kind`: 'publish' starts from an
 * empty draft and offers a folder, while the other mode loads the present grants first. Ticks and
 * folder choices go into `edited`, from which each render derives `draft`; the people block and
 * the chips get that draft and hand back changed copies. The footer sends the draft through
 * `picker.run`, which shows the toasts and refuses a second save while one runs. The page closes
 * only after a save that succeeded.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { grants } from '@/api/organisation/grants';
import { useT } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { mergeIds } from '@/lib/idLists';
import { DashboardTile } from '@/looks/DashboardTile';
import { tileLook } from '@/looks/look';
import { refreshOrgMembers, useOrgMembers } from '@/session/members';
import { Private } from '@/ui/feedback/Private';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import { AppText } from '@/ui/text/AppText';
import { useForegroundReload } from '@/ui/timing/appActive';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import type { Dashboard } from '../../dashboard';
import { publishDashboard } from '../../dashboardChanges';
import type { Page, Picker } from '../pickerStore';
import { FolderChips } from './FolderChips';
import { AwaitedPeople, PeopleBlock } from './PeopleBlock';
import { EMPTY_SHARE, placeOf, viewersCount, type ShareDraft } from './shareDraft';

type Props = {
  picker: Picker;
  page: Page;
  orgId: string;
  dashboard: Dashboard;
  canPick: boolean;
  saving: boolean;
};

/**
 * Publishes a personal dashboard, or changes who sees a shared one. The draft and the loaded grants live and die with
 * the page, so one dashboard's people can never end up on another.
 */
export function AccessPage({ picker, page, orgId, dashboard, canPick, saving }: Props) {
  const t = useT();
  const { id } = dashboard;
  // Every other kind of page is treated as a change of access.
  const publishing = page.kind === 'publish';
  const members = useOrgMembers();
  const granted = useLoad(publishing ? null : `${orgId}/${id}`, () =>
    grants.ofDashboard(orgId, id),
  );
  // Null until the first edit, so an untouched page simply follows the loaded grants. `since`
  // holds the grants that the edit was made over.
  const [edited, setEdited] = useState<{ draft: ShareDraft; since: string[] } | null>(null);

  // A failed refresh is dropped here because PeopleBlock reads the load state itself and offers a
  // retry when it has nobody to list.
  useEffect(() => void refreshOrgMembers().catch(() => {}), []);
  useForegroundReload(granted.refresh);

  const existing = granted.data ?? [];
  // The grants can reload under an edit. With [a] loaded and b ticked, `since` is [a] and the
  // draft [a, b]; if a reload then brings [a, c], `mergeIds` gets all three lists, so it can tell
  // the user's change from the newer grants.
  const draft = edited
    ? { ...edited.draft, picked: mergeIds(existing, edited.since, edited.draft.picked) }
    : { ...EMPTY_SHARE, picked: existing };
  // `changed` is built from a draft already merged with `existing`, so the base has to move along
  // with it.
  const edit = (changed: ShareDraft) => setEdited({ draft: changed, since: existing });
  const picked = canPick ? draft.picked : [];
  const n = viewersCount(members, picked);
  // Grants must be there before anything can be ticked or saved; publishing has none to wait for.
  const ready = publishing || granted.status === 'ready';

  async function publish() {
    const saved = n > 0 ? t('dlist.published', { n }) : t('dlist.publishedPlain');
    const published = await picker.run(() => publishDashboard(id, picked, placeOf(draft)), saved);
    // Undefined means a failure or another save in progress, and the page stays open with its
    // draft.
    if (!published) return;
    picker.reveal(published);
    picker.leave(page);
  }

  async function saveAccess() {
    // Merges into the newest grants when saving, not into those on screen. `run` reports failure
    // as undefined, hence the `true` that marks success.
    const save = () =>
      grants
        .changeForDashboard(orgId, id, (newest) => mergeIds(newest, existing, draft.picked))
        .then(() => true);
    if (await picker.run(save, t('dlist.accessSaved'))) picker.leave(page);
  }

  const forNobody = publishing ? 'dlist.menuPublish' : 'common.save';
  const forSome = publishing ? 'dlist.publishFor' : 'dlist.saveFor';
  return (
    <>
      <SheetScroll contentContainerStyle={styles.page}>
        <View style={styles.head}>
          <DashboardTile look={tileLook(dashboard)} size={48} radius={14} inner={33} />
          <View style={styles.texts}>
            <Private>
              <AppText numberOfLines={2} style={styles.name}>
                {dashboard.name}
              </AppText>
            </Private>
            <AppText style={styles.lead}>
              {t(publishing ? 'dlist.publishLead' : 'dlist.accessLead')}
            </AppText>
          </View>
        </View>
        {ready ? (
          <PeopleBlock
            picked={draft.picked}
            canPick={canPick}
            onPicked={(ids) => edit({ ...draft, picked: ids })}
          />
        ) : (
          <AwaitedPeople failed={granted.status === 'error'} onRetry={granted.retry} />
        )}
        {publishing && <FolderChips picker={picker} draft={draft} onDraft={edit} />}
      </SheetScroll>
      {ready && (
        <SheetFooter
          label={t(n > 0 ? forSome : forNobody, { n })}
          loading={saving}
          haptic={false}
          onPress={publishing ? publish : saveAccess}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  texts: { flex: 1, gap: 3 },
  name: { fontFamily: fonts.bodySemi, fontSize: 17, lineHeight: 22 },
  lead: { fontSize: 13, lineHeight: 18, color: colors.textSecondary },
});
