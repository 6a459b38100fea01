import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useUnloadGuard } from '@/platform/system/unloadGuard';
import { orgGuard } from '@/session/orgGuard';
import { useUnsentInput } from './unsentInput';

/**
 * Holds back every way of leaving a pushed screen while `dirty`; `onAttempt` gets the function that lets it go on.
 * Call the returned function before leaving on purpose, as after a save.
 */
export function useLeaveGuard(dirty: boolean, onAttempt: (leave: () => void) => void): () => void {
  const navigation = useNavigation();
  const released = useRef(false);
  const [isSameOrg] = useState(orgGuard);

  usePreventRemove(dirty, ({ data }) => {
    // A replayed action isn't held back a second time.
    const leave = () => navigation.dispatch(data.action);
    // After a switch the screen goes anyway, and "Save" would send its edits to the wrong organisation.
    if (released.current || !isSameOrg()) leave();
    else onAttempt(leave);
  });
  useUnsentInput(dirty, (leave) =>
    onAttempt(() => {
      release();
      leave();
    }),
  );
  useUnloadGuard(dirty);

  function release() {
    released.current = true;
  }
  return release;
}
