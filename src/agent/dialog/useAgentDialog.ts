/*
 * Creates one engine per mounted screen, loads it after mounting and disposes of it on unmount.
 * Subscribing to the engine's store renders the screen again when the dialog changes.
 */
import { useEffect, useState } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import type { RouteParams } from '@/lib/routes';
import { useStoreValue } from '@/lib/state/store';
import type { ChatTenant } from '@/session/chatTenant';
import type { DialogScroll } from './engine/dialogCore';
import { createDialogEngine } from './engine/dialogEngine';

type Options = {
  /** Read once, as is `scroll`. */
  tenant: ChatTenant;
  scroll: DialogScroll;
  active: boolean;
  params: RouteParams['agent-dialog'];
};

/** A dialog engine that lives as long as the screen, and its state. */
export function useAgentDialog({ tenant, scroll, active, params }: Options) {
  // The engine is created once and would keep the first render's values; these callbacks let it
  // read the current `active` and `messageId`.
  const isActive = useStableCallback(() => active);
  const isPaged = useStableCallback(() => !params.messageId);
  const [engine] = useState(() =>
    createDialogEngine({ tenant, scroll, isActive, isPaged }, params),
  );
  useEffect(() => {
    void engine.load();
    return engine.dispose;
  }, [engine]);
  return { engine, state: useStoreValue(engine.store) };
}
