/*
 * Draws the picker as one sheet whose content is the top page of a stack held in the picker store,
 * with the list standing in for an empty stack. List, pages and menus act through that store, and
 * the sheet redraws from its state. A page about a dashboard carries only an id, so the dashboard
 * is looked up in the `dashboards` prop at each render and the sheet returns to the list once it
 * is missing. The draft of an edited look is kept here, because the button that saves it sits in
 * the title bar, outside the page.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { useT } from '@/i18n/translate';
import { canDeleteDashboard, canManageGrants } from '@/lib/roles';
import { lookBody, lookDraft, tileLook, type LookDraft } from '@/looks/look';
import { useCurrentOrgObject } from '@/session/currentOrg';
import { useTeamPreview } from '@/session/me';
import { HoldMenuHost, type HoldMenuHandle } from '@/ui/menu/HoldMenuHost';
import { ModalTitleBar } from '@/ui/sheet/ModalTitleBar';
import { PageSheetTransition } from '@/ui/sheet/paging/PageSheetTransition';
import { RenameSheet } from '@/ui/sheet/RenameSheet';
import { Sheet } from '@/ui/sheet/Sheet';
import type { Dashboard } from '../dashboard';
import { setDashboardLook } from '../dashboardChanges';
import { refreshDashboards } from '../dashboards';
import { newCreateDraft } from './create/createDraft';
import { CreateFlow } from './create/CreateFlow';
import { MovePage } from './list/MovePage';
import { PickerList } from './list/PickerList';
import { LookPage } from './LookPage';
import {
  moveToFolder,
  moveToNewFolder,
  runDashboardAction,
  runFolderAction,
} from './pickerActions';
import { createPicker, usePickerState, type Page } from './pickerStore';
import { AccessPage } from './sharing/AccessPage';

type Props = {
  visible: boolean;
  onClose: () => void;
  dashboards: Dashboard[];
  dashboardsReady: boolean;
  selectedDashboardId?: string | null;
  canManageContent: boolean;
  onSelectDashboard: (id: string) => void;
  onCreated: (dashboard: Dashboard) => void;
  /** What a change under way shows beside its dashboard. */
  renderChangeJob?: (dashboardId: string) => ReactNode;
};

/**
 * Stands in for the top page while the stack is empty, so that `pages.length` is 0 on the list.
 */
const ROOT: Page = { kind: 'root' };

/**
 * Indexed with the kind of the top page, so a new kind of page needs a title here as well.
 */
const TITLES = {
  root: 'dlist.title',
  icon: 'agent.iconGroup',
  move: 'dlist.menuMove',
  publish: 'dlist.menuPublish',
  access: 'dlist.menuAccess',
  createStart: 'dash.newDashboard',
  createSource: 'dlist.sourceTitle',
  createMain: 'dlist.nameTitle',
  createIcon: 'agent.iconGroup',
} as const;

/** The support team's picker: personal and shared dashboards in folders, and a stack of pages that change them. */
export default function DashboardPickerSheet(props: Props) {
  const { visible, onClose, dashboards, selectedDashboardId, canManageContent } = props;
  const t = useT();
  const org = useCurrentOrgObject();
  const structure = useTeamPreview();
  const picker = usePickerOfOpening(visible, org?.id);
  const { pages, direction, busy, prompt } = usePickerState(picker);
  const menu = useRef<HoldMenuHandle>(null);
  // The page object is stored with the look, which ties a draft to the one visit it was made on.
  const [edited, setEdited] = useState<{ page: Page; look: LookDraft } | null>(null);

  const top = pages.at(-1) ?? ROOT;
  // Pages about a dashboard have an `id`; the list and the create steps have none. The `in` test
  // also narrows the type of `top`.
  const dashboard = 'id' in top ? dashboards.find(({ id }) => id === top.id) : undefined;
  const isGone = 'id' in top && !dashboard;
  const canGrant = canManageContent && canManageGrants(org?.role);

  // Each opening asks for fresh dashboards, and a failed refresh is ignored here. Closing the
  // sheet also closes a hold menu that was left open above it.
  useEffect(() => {
    if (visible) refreshDashboards().catch(() => {});
    else menu.current?.close();
  }, [visible]);

  // A dashboard can disappear while its page is open, for instance when it is deleted. The store
  // is changed in an effect because a render must not do so; until the effect has run,
  // `renderPage` draws nothing for that page.
  useEffect(() => {
    if (isGone) picker.toRoot();
  }, [isGone, picker]);

  // Saves the look and leaves the page only when `run` gives a truthy result; otherwise the page
  // stays open with its draft. `top` is the page from the render in which the button was pressed,
  // so `leave` names that page even if another has come up during the wait.
  async function saveLook() {
    if (!dashboard) return;
    // Compared by identity, so a draft from an earlier visit with another page object is passed
    // over. Without a matching draft the dashboard's present look is saved, which lets the button
    // work on an untouched page.
    const look = edited?.page === top ? edited.look : lookDraft(tileLook(dashboard));
    if (
      await picker.run(() => setDashboardLook(dashboard.id, lookBody(look)), t('dlist.iconSaved'))
    )
      picker.leave(top);
  }

  // The tests go from the list to the pages without an id and then to those of a dashboard. Their
  // order matters, as each narrows `top` for the ones below it.
  function renderPage() {
    if (top.kind === 'root') {
      return (
        <PickerList
          picker={picker}
          dashboards={dashboards}
          dashboardsReady={props.dashboardsReady}
          selectedId={selectedDashboardId}
          rights={{
            canManage: canManageContent,
            canGrant,
            canDeleteShared: canDeleteDashboard(org?.role, false),
            structure,
          }}
          renderChangeJob={props.renderChangeJob}
          onSelect={({ id }) => props.onSelectDashboard(id)}
          onDashboardAction={(target, action) =>
            runDashboardAction(picker, target, action, target.id === selectedDashboardId)
          }
          onFolderAction={(folder, action) => runFolderAction(picker, folder, action)}
          onMenu={(request) => {
            Keyboard.dismiss();
            menu.current?.open(request);
          }}
          onNew={() => {
            // The draft is replaced before the first step opens, so nothing from an abandoned flow
            // comes back. Without `structure` the form offers no choice of scope, so the draft has
            // to begin as 'shared'; a user could not get away from 'mine'.
            picker.change({ create: newCreateDraft(structure ? 'mine' : 'shared') });
            picker.push({ kind: 'createStart' });
          }}
        />
      );
    }
    // The list has been dealt with above, so a page without an id is a step of the create flow.
    if (!('id' in top)) {
      return (
        <CreateFlow
          picker={picker}
          step={top.kind}
          dashboards={dashboards}
          canGrant={canGrant}
          structure={structure}
          onCreated={props.onCreated}
        />
      );
    }
    // Covers the render between the dashboard's disappearance and the return to the list, and a
    // moment without a current organisation.
    if (!dashboard || !org) return null;
    if (top.kind === 'icon')
      return <LookPage dashboard={dashboard} onDraft={(look) => setEdited({ page: top, look })} />;
    if (top.kind === 'move') {
      return (
        <MovePage
          dashboard={dashboard}
          dashboards={dashboards}
          busy={busy}
          onMove={(folder) => void moveToFolder(picker, top, dashboard, folder)}
          onNewFolder={() => moveToNewFolder(picker, top, dashboard)}
        />
      );
    }
    // Takes the kinds of dashboard page that are left. A `headOnly` dashboard rules out picking
    // people even for a user who may grant access.
    return (
      <AccessPage
        picker={picker}
        page={top}
        orgId={org.id}
        dashboard={dashboard}
        canPick={canGrant && !dashboard.headOnly}
        saving={busy}
      />
    );
  }

  const title = t(TITLES[top.kind]);
  // Undefined on the list, so neither the sheet nor its title bar is given a way back there.
  const onBack = pages.length > 0 ? picker.back : undefined;
  const done = { label: t('common.done'), disabled: busy, onPress: () => void saveLook() };
  // The page key joins depth and kind, so each push changes it. The list is `0:root`; the name
  // step is `2:createMain` after a blank start, but `3:createMain` when a source was picked on the
  // way.
  return (
    <Sheet
      card
      name="dashboard_picker"
      title={title}
      visible={visible}
      onClose={onClose}
      onBack={onBack}
      contentPanning={top.kind !== 'icon' && top.kind !== 'createIcon'}
      header={
        <ModalTitleBar
          title={title}
          onClose={onClose}
          onBack={onBack}
          action={top.kind === 'icon' ? done : undefined}
        />
      }
      overlay={<HoldMenuHost ref={menu} />}
    >
      <PageSheetTransition pageKey={`${pages.length}:${top.kind}`} direction={direction}>
        {renderPage()}
      </PageSheetTransition>
      <RenameSheet
        {...(prompt ?? NO_PROMPT)}
        visible={prompt !== null}
        placeholder={t('dlist.namePlaceholderShort')}
        onClose={() => picker.closePrompt(prompt)}
      />
    </Sheet>
  );
}

/**
 * Fills the required props of `RenameSheet` while there is no prompt, since the sheet stays
 * mounted and is hidden through `visible`.
 */
const NO_PROMPT = { title: '', subjectId: '', initialName: '', onSave: async () => {} };

/** Resets at each opening and in another organisation. */
function usePickerOfOpening(visible: boolean, orgId: string | undefined) {
  // Takes the current `visible` and `orgId` along with the new picker, so the comparison below
  // finds no difference on the next render and the updates stop.
  const open = () => ({ visible, orgId, picker: createPicker() });
  const [opening, setOpening] = useState(open);
  // State is set during the render, so React renders again before any child sees the old stack.
  // Going from hidden to visible makes a new picker; going from visible to hidden only records the
  // change, so the page stays as it is while the sheet closes. Another organisation makes a new
  // picker even while the sheet is hidden.
  if (orgId !== opening.orgId || (visible && !opening.visible)) setOpening(open());
  else if (visible !== opening.visible) setOpening({ ...opening, visible });
  return opening.picker;
}
