import { t } from '@/i18n/translate';
import { showSystemDialog } from '@/platform/system/dialog';
import type { Dialog, DialogAction } from '@/platform/system/dialog.types';
import { orgGuard } from '@/session/orgGuard';

export type ConfirmAction = DialogAction;
export type Confirmation = {
  title: string;
  message?: string;
  actions: ConfirmAction[];
  onCancel?: () => void;
};

type Presenter = (confirmation: Confirmation) => void;

const MOST_SYSTEM_BUTTONS = 3;

let presenter: Presenter | null = null;

/**
 * Registers the presenter used where there is no system dialog (browsers) or it can't hold all actions. Returns the
 * unregister function.
 */
export function setWebConfirmPresenter(next: Presenter): () => void {
  presenter = next;
  return () => {
    if (presenter === next) presenter = null;
  };
}

/** Asks before something that can't be undone; the answer comes through the actions or `onCancel`. */
export function confirmSheet(asked: Confirmation) {
  const confirmation = boundToOrg(asked);
  const { actions, onCancel } = confirmation;
  if (actions.length <= MOST_SYSTEM_BUTTONS && showSystemDialog(systemDialog(confirmation))) return;
  if (presenter) presenter(confirmation);
  else onCancel?.();
}

/** A push can switch the organisation under an open question, and its action would then hit the wrong one. */
function boundToOrg(confirmation: Confirmation): Confirmation {
  const isSameOrg = orgGuard();
  const actions = confirmation.actions.map((action) => ({
    ...action,
    onPress: () => (isSameOrg() ? action.onPress() : confirmation.onCancel?.()),
  }));
  return { ...confirmation, actions };
}

function systemDialog({ title, message, actions, onCancel }: Confirmation): Dialog {
  const cancel = { label: t('common.cancel'), onPress: () => onCancel?.() };
  // The system puts the last button where the thumb goes first.
  const buttons = actions.toReversed();
  return {
    title: '',
    message: message ? `${title}\n\n${message}` : title,
    actions: buttons.length < MOST_SYSTEM_BUTTONS ? [cancel, ...buttons] : buttons,
    onCancel,
  };
}
