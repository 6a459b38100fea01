import { createSessionStore } from '@/lib/state/sessionReset';
import { tap } from '@/ui/tokens/haptics';

export type HoldMenuAction = {
  id: string;
  title: string;
  destructive?: boolean;
  /** Picking the action shows these in its place. */
  subactions?: HoldMenuAction[];
};

export type HoldMenuRequest = {
  title: string;
  actions: HoldMenuAction[];
  onPick: (id: string) => void;
};

/** The one open menu of the home's rows and rings. */
export const holdMenu = createSessionStore<HoldMenuRequest | null>(null);

export function showHoldMenu(request: HoldMenuRequest) {
  tap();
  holdMenu.set(request);
}
