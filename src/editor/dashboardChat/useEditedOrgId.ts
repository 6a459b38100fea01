import { useState } from 'react';
import type { ScreenNavigation } from '@/lib/routes';
import { useCurrentOrgId } from '@/session/currentOrg';
import { useLeaveWhen } from '@/ui/navigation/routeOrg';

/** The organisation that the screen opened in. When a push or a link switches to another, the screen leaves. */
export function useEditedOrgId(navigation: ScreenNavigation): string | null {
  const current = useCurrentOrgId();
  const [first, setFirst] = useState(current);
  if (first === null && current !== null) setFirst(current);
  const switched = first !== null && current !== first;
  useLeaveWhen(switched && current !== null, navigation);
  return switched ? null : current;
}
