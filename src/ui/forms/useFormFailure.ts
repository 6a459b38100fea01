import { useState } from 'react';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { sessionGuard } from '@/lib/state/sessionReset';
import { notifyFailed } from '../feedback/saveFeedback';
import { failure } from '../tokens/haptics';

/**
 * Signals a failure that a form shows in a note of its own. When the form has gone meanwhile, as after an
 * organisation switch, the message becomes a toast: the user would otherwise believe it had worked.
 */
export function useFormFailure(): (message: string) => void {
  const isMounted = useMountGuard();
  const [isSameSession] = useState(sessionGuard);
  return (message) => {
    if (isMounted()) failure();
    else if (isSameSession()) notifyFailed(message);
  };
}
