/*
 * Walks one draft invitation through the role page, the dashboards page and the ready page inside
 * a single sheet. The pages send their changes to `edit`, which merges them into the draft, while
 * `step` picks between the first two pages. A created link, once set, overrides `step` and shows
 * the last page. The request goes out from the dashboards page alone, through the single-flight
 * runner, and its outcome goes to `settle` before it decides whether the ready page appears.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { InviteLink } from '@/api/organisation/team';
import { seesAllDashboards } from '@/dashboards/dashboard';
import { useT } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import type { OrgRole } from '@/lib/roles';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { PageSheetTransition } from '@/ui/sheet/paging/PageSheetTransition';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import { success } from '@/ui/tokens/haptics';
import type { NamedDashboard } from './accessText';
import { createInviteLink } from './inviteLinks';
import {
  InviteDashboardsPage,
  InviteReadyPage,
  InviteRolePage,
  type InviteDraft,
} from './invitePages';

export type InviteScope = {
  /** The organisation's name. */
  org: string;
  /**
   * Offered for choice on the second page, and used on the last one to turn the link's ids into
   * names.
   */
  dashboards: readonly NamedDashboard[];
  roles: readonly OrgRole[];
};

type Props = InviteScope & { visible: boolean; onClose: () => void };

/**
 * An untouched draft can't leave the first page, because its empty name disables the button there.
 */
const EMPTY_DRAFT: InviteDraft = { name: '', role: 'regular', selected: [], search: '' };

/** Creates a link in three pages: name and role, dashboards, the link. */
export function InviteSheet({ org, dashboards, roles, visible, onClose }: Props) {
  const t = useT();
  const [draft, setDraft, settle] = useKeptInput('newInvite', EMPTY_DRAFT, visible);
  // The direction is stored with the page, so that going back slides the other way than going on.
  const [step, setStep] = useState({ page: 'role', direction: 'forward' });
  const [link, setLink] = useState<InviteLink>();
  const [creating, run] = useSingleFlight();
  const edit = (change: Partial<InviteDraft>) => setDraft((old) => ({ ...old, ...change }));
  // " Anna " is sent as "Anna"; a name of spaces alone becomes empty and keeps the first page's
  // button disabled.
  const label = draft.name.trim();
  const seesAll = seesAllDashboards(draft.role);
  // `step` still says `dashboards` after the link is created. Without the check on `link`, the
  // ready page would keep a back button to the form.
  const onDashboards = step.page === 'dashboards' && !link;

  async function createInvite() {
    // Ids picked before a change to a role that sees everything are still in the draft, so they
    // are left out here.
    const body = { role: draft.role, dashboard_ids: seesAll ? [] : draft.selected, label };
    const outcome = await saveWithFeedback(() => createInviteLink(body), {});
    settle(outcome.ok);
    // A successful outcome can still carry no link, when the organisation changed during the
    // request; the page then stays as it is.
    if (!outcome.ok || !outcome.value) return;
    success();
    setLink(outcome.value);
  }

  const stepTitle = onDashboards ? 'org.inviteChooseDashboards' : 'org.inviteNewTitle';
  return (
    <Sheet
      card
      name="team_invite"
      visible={visible}
      title={t(link ? 'org.inviteReadyTitle' : stepTitle)}
      onBack={onDashboards ? () => setStep({ page: 'role', direction: 'backward' }) : undefined}
      onClose={onClose}
    >
      <PageSheetTransition
        pageKey={link ? `ready-${link.id}` : `create-${step.page}`}
        direction={link ? 'forward' : step.direction}
        style={styles.fill}
      >
        {link ? (
          <>
            <InviteReadyPage link={link} org={org} dashboards={dashboards} />
            <SheetFooter label={t('common.done')} onPress={onClose} />
          </>
        ) : onDashboards ? (
          <>
            <InviteDashboardsPage draft={draft} dashboards={dashboards} onEdit={edit} />
            <SheetFooter
              label={t('org.inviteCreateAction')}
              haptic={false}
              loading={creating}
              disabled={!seesAll && draft.selected.length === 0}
              onPress={() => void run(createInvite)}
            />
          </>
        ) : (
          <>
            <InviteRolePage draft={draft} roles={roles} onEdit={edit} />
            <SheetFooter
              label={t('org.inviteContinueAction')}
              disabled={label === ''}
              onPress={() => setStep({ page: 'dashboards', direction: 'forward' })}
            />
          </>
        )}
      </PageSheetTransition>
    </Sheet>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
