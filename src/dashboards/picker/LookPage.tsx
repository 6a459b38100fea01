import { useState } from 'react';
import { lookDraft, tileLook, type LookDraft } from '@/looks/look';
import { IconPage } from '@/looks/picker/IconPage';
import { hiveOrder } from '@/looks/suggestLook';
import type { Dashboard } from '../dashboard';

type Props = { dashboard: Dashboard; onDraft: (look: LookDraft) => void };

/** The icon page of an existing dashboard. */
export function LookPage({ dashboard, onDraft }: Props) {
  // Read once: saving changes the dashboard, and the honeycomb must not rearrange while the page slides away.
  const [initial] = useState(() => lookDraft(tileLook(dashboard)));
  return (
    <IconPage
      name={dashboard.name}
      initial={initial}
      order={hiveOrder(initial.icon)}
      onDraft={onDraft}
    />
  );
}
