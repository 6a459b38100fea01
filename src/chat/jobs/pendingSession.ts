import { onSessionReset } from '@/lib/state/sessionReset';
import { chatTenantKey, type ChatTenant } from '@/session/chatTenant';

type Gate = { released: Promise<void>; release: () => void };

let token = 0;
let activeTenant: string | null = null;
const gates = new Map<string, Gate>();

onSessionReset(() => {
  token += 1;
  activeTenant = null;
  for (const gate of gates.values()) gate.release();
});

/** Changes with the tenant and at logout; a question prepared under an older token is not saved. */
export const pendingChatJobSessionToken = () => token;

export function activatePendingChatJobTenant(tenant: ChatTenant): number {
  const key = chatTenantKey(tenant);
  if (activeTenant !== null && activeTenant !== key) {
    token += 1;
    gates.get(activeTenant)?.release();
  }
  activeTenant = key;
  return token;
}

/** Makes a screen that mounts meanwhile wait for the question being saved. Returns the release. */
export function beginPendingChatJobPreparation(tenant: ChatTenant): () => void {
  const key = chatTenantKey(tenant);
  if (gates.has(key)) return () => {};
  let resolve: () => void;
  const gate: Gate = {
    released: new Promise((done) => (resolve = done)),
    release() {
      if (gates.get(key) === gate) gates.delete(key);
      resolve();
    },
  };
  gates.set(key, gate);
  return gate.release;
}

export async function waitForPendingChatJobPreparation(tenant: ChatTenant): Promise<void> {
  await gates.get(chatTenantKey(tenant))?.released;
}
