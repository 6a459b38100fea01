import { createLatestRequest } from '@/lib/async/latestRequest';
import { createStore } from '@/lib/state/store';
import { viewCapture } from '@/platform/display/viewCapture';
import type { ViewCapture } from '@/platform/display/viewCapture.types';

const CAPTURE_DEADLINE_MS = 260;

type CapturedView = Parameters<ViewCapture['capture']>[0] | null;

/** The file URI of a capture; empty when it failed or took too long. */
export function captureWithDeadline(view: CapturedView): Promise<string> {
  if (!view) return Promise.resolve('');
  return new Promise((resolve) => {
    let late = false;
    const deadline = setTimeout(() => {
      late = true;
      resolve('');
    }, CAPTURE_DEADLINE_MS);
    void viewCapture
      .capture(view)
      .catch(() => '')
      .then((uri) => {
        clearTimeout(deadline);
        if (late && uri) viewCapture.release(uri);
        resolve(uri);
      });
  });
}

/** An image of the resting page. It stands in for the page during a close, when a web view would stutter. */
export function createCloseSnapshot() {
  const uri = createStore('');
  const captures = createLatestRequest();
  let pending = false;
  let frozen = false;

  function dispose() {
    captures.drop();
    pending = false;
    if (uri.get()) viewCapture.release(uri.get());
    uri.set('');
  }

  return {
    uri,
    dispose,
    async prime(view: CapturedView) {
      if (frozen || pending || uri.get()) return;
      pending = true;
      const isLatest = captures.begin();
      const captured = await captureWithDeadline(view);
      if (isLatest()) {
        pending = false;
        uri.set(captured);
      } else if (captured) viewCapture.release(captured);
    },
    /** The page has scrolled, so the image no longer matches it. */
    discard() {
      if (!frozen) dispose();
    },
    /** A close has begun: the image must neither appear nor vanish midway. */
    freeze() {
      frozen = true;
      captures.drop();
    },
  };
}
