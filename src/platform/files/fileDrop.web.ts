/*
 * Turns the window's drag events into a flag and a delivery of files. Enabled hooks share the
 * `targets` list, where only the last entry responds. Disabling or unmounting removes an entry, so
 * the one before takes over.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { dragHasFiles } from './dataTransfer';
import type { UseFileDrop } from './fileDrop.types';

/** Survives logout: each entry belongs to a mounted component. */
const targets: AbortController[] = [];

export const useFileDrop: UseFileDrop = (enabled, onFiles) => {
  const [dragging, setDragging] = useState(false);
  // Sees the newest `onFiles` without re-running the effect, which would move this target to the
  // end.
  const deliver = useEffectEvent(onFiles);

  useEffect(() => {
    if (!enabled) return undefined;
    const target = new AbortController();
    targets.push(target);
    const on = (type: 'dragover' | 'dragleave' | 'drop', handle: (event: DragEvent) => void) =>
      window.addEventListener(
        type,
        (event) => {
          if (targets.at(-1) !== target || !dragHasFiles(event.dataTransfer?.types)) return;
          // By default the browser would leave the app to show the file.
          event.preventDefault();
          handle(event);
        },
        { signal: target.signal },
      );

    on('dragover', () => setDragging(true));
    // `relatedTarget` is null once the drag leaves the window, but not between two elements.
    on('dragleave', (event) => setDragging(event.relatedTarget !== null));
    on('drop', (event) => {
      setDragging(false);
      deliver([...(event.dataTransfer?.files ?? [])]);
    });
    return () => {
      target.abort();
      targets.splice(targets.indexOf(target), 1);
      setDragging(false);
    };
  }, [enabled]);

  return dragging;
};
