/*
 * Runs an open in two steps, prepare then present, and keeps a loading flag for the screen. The
 * hook makes one opener per mounted component and ties it to screen focus and scene activity, so
 * that leaving drops the open under way. `busy` lives in the opener's closure and turns further
 * opens away until the current one ends or is forgotten, while `loading` covers only the prepare
 * step.
 */
import { useEffect, useState } from 'react';
import { unexpectedErrorMessage } from '@/api/errors';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { useScreenFocused } from '@/ui/navigation/screenFocus';
import { tap } from '@/ui/tokens/haptics';

/** Gives the local URI of the file to open. */
export type PrepareFile = () => Promise<string>;
export type PresentFile = (uri: string, isCurrent: () => boolean) => Promise<void>;

/** Opens one file at a time, and forgets an open when the user leaves the screen or its tab. */
export function useFileOpener() {
  const [loading, setLoading] = useState(false);
  const [opener] = useState(() => createFileOpener(setLoading));
  const focused = useScreenFocused();
  const sceneActive = useSceneActive();

  // Nothing happens on the way in. `forget` is the effect's cleanup, which runs when focus or
  // scene activity is lost and on unmount.
  useEffect(
    () => (focused && sceneActive ? opener.forget : undefined),
    [opener, focused, sceneActive],
  );

  return { loading, open: opener.open };
}

function createFileOpener(setLoading: (loading: boolean) => void) {
  const opens = createLatestRequest();
  let busy = false;

  function forget() {
    opens.drop();
    busy = false;
    setLoading(false);
  }

  async function open(prepare: PrepareFile, present: PresentFile): Promise<void> {
    if (busy) return;
    tap();
    const isCurrent = opens.begin();
    busy = true;
    setLoading(true);
    try {
      const uri = await prepare();
      if (!isCurrent()) return;
      setLoading(false);
      await present(uri, isCurrent);
    } catch {
      if (isCurrent()) notifyFailed(unexpectedErrorMessage(), 'bar');
    } finally {
      // A forgotten open must leave the state alone here, since a newer one may already have set
      // `busy`.
      if (isCurrent()) forget();
    }
  }

  return { open, forget };
}
