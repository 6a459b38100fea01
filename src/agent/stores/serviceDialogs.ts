import type { AgentDialog } from '@/api/agent/dialog';
import { createSessionStore } from '@/lib/state/sessionReset';

/** Lets the dialog route pick the news screen before the dialog itself has loaded. */
const serviceIds = createSessionStore<readonly string[]>([]);

export function isServiceDialog({ kind }: Pick<AgentDialog, 'kind'>): boolean {
  return kind === 'service';
}

export function noteDialogKinds(dialogs: readonly AgentDialog[]): void {
  const ids = dialogs.filter(isServiceDialog).map(({ id }) => id);
  serviceIds.setIfChanged([...new Set([...serviceIds.get(), ...ids])]);
}

export function useIsServiceDialog(dialogId: string | null | undefined): boolean {
  return serviceIds.useSelector((ids) => dialogId != null && ids.includes(dialogId));
}
