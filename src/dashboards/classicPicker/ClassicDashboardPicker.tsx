/*
 * Adds the actions to the plain picker sheet: a long press opens a menu for hiding, renaming or
 * deleting, and the footer starts a new dashboard. The rename and creation sheets are rendered as
 * children of the picker, so they lie over it. Changes run through the feedback helpers and then
 * `followUp`, which reloads the list after a refusal. Leaving for the AI screen takes two steps,
 * closing the picker and navigating once it has been dismissed.
 */
import { useState } from 'react';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import { requestOpenDashboard } from '@/session/intents/dashboardIntents';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import type { SaveOutcome } from '@/ui/feedback/saveFeedback';
import { press } from '@/ui/tokens/haptics';
import { removeDashboardWithFeedback, setDashboardHiddenWithFeedback } from '../actionFeedback';
import { firstVisibleDashboard, type Dashboard } from '../dashboard';
import { refreshDashboards } from '../dashboards';
import { askHowToCreate } from '../newDashboard/askHowToCreate';
import NewDashboardSheet from '../newDashboard/NewDashboardSheet';
import { RenameDashboardSheet } from '../RenameDashboardSheet';
import { ClassicPickerSheet, type ClassicPickerSheetProps } from './ClassicPickerSheet';

/**
 * The omitted props are the ones this component supplies itself.
 */
type Props = Omit<
  ClassicPickerSheetProps,
  'children' | 'onDismissed' | 'onDashboardMenu' | 'onNewDashboard'
> & {
  /** Shows another dashboard without closing the picker. */
  onSwitchDashboard: (id: string) => void;
};

/** Chooses, hides, renames, deletes and creates dashboards. */
export default function ClassicDashboardPicker({ onSwitchDashboard, ...picker }: Props) {
  const { dashboards, selectedDashboardId, canManageContent, onClose } = picker;
  const t = useT();
  // Holds the id rather than the dashboard, so the sheet shows the current entry of `dashboards`
  // after each refresh.
  const [renamedId, setRenamedId] = useState<string | null>(null);
  const [creating, setCreating] = useState(false);
  const [leavingForAi, setLeavingForAi] = useState(false);
  // The prompt closes when its dashboard is deleted elsewhere or the organisation changes.
  const renamed = canManageContent ? dashboards.find(({ id }) => id === renamedId) : undefined;
  // Setting state during render makes React render again at once. The condition is false by then,
  // so it doesn't loop. Without it the prompt would open again by itself if the dashboard came
  // back into the list.
  if (renamedId !== null && !renamed) setRenamedId(null);

  function goToAi() {
    // Marks the reason for closing, which `runAfterPicker` reads once the sheet is gone.
    setLeavingForAi(true);
    onClose();
  }

  /** Navigates after the picker has closed, or the screen would open under it. */
  function runAfterPicker() {
    // The sheet is also dismissed after an ordinary close, which must not navigate. Clearing the
    // flag keeps the next dismissal from doing so.
    if (!leavingForAi) return;
    setLeavingForAi(false);
    openRoute('dash-ai');
  }

  function setHidden({ id }: Dashboard, hidden: boolean) {
    const next = firstVisibleDashboard(dashboards, id);
    // Hiding the selected dashboard moves the selection first. `firstVisibleDashboard` falls back
    // to a hidden one, so `next.hidden` is checked too: with A selected and B hidden, hiding A
    // gives B as `next` and the selection stays on A.
    if (hidden && id === selectedDashboardId && next && !next.hidden) onSwitchDashboard(next.id);
    const texts = { hidden: t('dash.hiddenToast'), shown: t('dash.shownToast') };
    void followUp(setDashboardHiddenWithFeedback(id, hidden, texts));
  }

  function dashActions(dashboard: Dashboard) {
    const { hidden } = dashboard;
    press();
    confirmSheet({
      title: dashboard.name,
      actions: [
        {
          label: t(hidden ? 'dash.showAction' : 'dash.hideAction'),
          // Passes the opposite of the state the menu was opened with, which matches the label
          // shown.
          onPress: () => setHidden(dashboard, !hidden),
        },
        ...(canManageContent
          ? [
              { label: t('dash.renameAction'), onPress: () => setRenamedId(dashboard.id) },
              {
                label: t('dash.deleteAction'),
                destructive: true,
                onPress: () =>
                  void followUp(removeDashboardWithFeedback(dashboard.id, t('dm.deleted'))),
              },
            ]
          : []),
      ],
    });
  }

  function startNewDashboard() {
    // The footer is already left out without this right; the check also covers a right lost in the
    // meantime.
    if (!canManageContent) return;
    askHowToCreate({ onCopy: () => setCreating(true), onAi: goToAi });
  }

  return (
    <ClassicPickerSheet
      {...picker}
      onDismissed={runAfterPicker}
      onDashboardMenu={dashActions}
      onNewDashboard={startNewDashboard}
    >
      <RenameDashboardSheet dash={renamed ?? null} onClose={() => setRenamedId(null)} />
      <NewDashboardSheet
        visible={creating && canManageContent}
        onClose={() => setCreating(false)}
        onCreated={({ id }) => requestOpenDashboard(id)}
        onGoToAi={goToAi}
      />
    </ClassicPickerSheet>
  );
}

/** A change is often refused because somebody else has just removed the dashboard. */
async function followUp(change: Promise<SaveOutcome<void>>) {
  // `ok` false means the save failed and the list may be out of date. An error of the refresh
  // itself is ignored.
  const { ok } = await change;
  if (!ok) refreshDashboards().catch(() => {});
}
