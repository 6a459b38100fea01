/*
 * Plays the forced-update screen from a mode and a progress number held in state. updateView turns
 * them into the view that both the full page and the plain screen draw, a press changes the mode,
 * and an effect moves the download along.
 */
import { useEffect, useState } from 'react';
import type { UpdateMode } from '@/lib/pages/releasePage';
import { PlainScreen } from '@/release/update/PlainScreen';
import { UpdatePage } from '@/release/update/UpdatePage';
import { updateView } from '@/release/update/updateView';
import { AppText } from '@/ui/text/AppText';

/**
 * Read once when the module loads, so a changed query takes effect only after a reload.
 */
const address = new URLSearchParams(window.location.search);
const FIRST_MODE = (address.get('mode') ?? 'idle') as UpdateMode;

/** The button plays a download. "&mode=failed" starts in another mode, "&plain" shows the screen without its page. */
export default function ForcedUpdate() {
  // Starting in 'ready' needs 100 here to match the state in which a played download ends.
  const [state, setState] = useState({
    mode: FIRST_MODE,
    progress: FIRST_MODE === 'ready' ? 100 : 0,
  });
  const [isPlain, setPlain] = useState(address.has('plain'));

  useEffect(() => {
    if (state.mode !== 'dl') return undefined;
    // Each step sets a new state, which runs the effect again. From 0 that makes 20 steps of 5,
    // about four seconds; the step from 95 reaches 100, turns the mode to 'ready' and ends the
    // chain.
    const progress = state.progress + 5;
    const timer = setTimeout(setState, 200, { mode: progress < 100 ? 'dl' : 'ready', progress });
    // Cancels the pending step when a press or an unmount comes first, so that a stale step can't
    // overwrite the newer state.
    return () => clearTimeout(timer);
  }, [state]);

  const view = updateView(state, true);
  // A press in 'ready' leads to 'failed'. In any other mode, a running download included, it
  // starts the download from 0.
  const press = () => setState({ mode: state.mode === 'ready' ? 'failed' : 'dl', progress: 0 });
  if (isPlain) return <PlainScreen view={view} onPress={press} />;
  return (
    <>
      <UpdatePage view={view} onPress={press} onFailed={() => setPlain(true)} />
      <AppText variant="caption">{state.mode}</AppText>
    </>
  );
}
