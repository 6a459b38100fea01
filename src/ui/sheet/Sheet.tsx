/*
 * Keeps a sheet's window mounted until it has closed, even after the parent hides it. The phase in
 * `sheet` follows `visible`; the window then calls `close`, which tells the parent and starts the
 * timer for `finish`.
 */
import { useState } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useOpenSheet } from './openSheets';
import type { SheetProps } from './sheetProps';
import { LazySheetWindow, useSheetPreload } from './window/LazySheetWindow';
import { dismiss, applyVisible, leave, present } from './window/presentation';

const DISMISSED_AFTER_MS = 50;

export function Sheet(props: SheetProps) {
  useSheetPreload();
  const [sheet, setSheet] = useState(() => present(props.visible));
  const [drawn, setDrawn] = useState(props);

  const followed = applyVisible(sheet, props.visible);
  // Setting state during render repeats the render at once, so this settles only if an unchanged
  // phase comes back as the same object.
  if (followed !== sheet) setSheet(followed);
  // Parents often clear a sheet's content as they hide it, so it animates out with its last props.
  if (followed.phase === 'open' && drawn !== props) setDrawn(props);

  const finish = useStableCallback(() => {
    setSheet(dismiss);
    props.onDismissed?.();
  });

  const close = useStableCallback(() => {
    setSheet(leave);
    // A parent that wants the sheet open again must not be told to hide it.
    if (!sheet.reopen) props.onClose();
    setTimeout(finish, DISMISSED_AFTER_MS);
  });

  useOpenSheet(followed.phase === 'open', close);

  if (followed.phase === 'gone' || followed.phase === 'closed') return null;
  return (
    <LazySheetWindow
      key={followed.id}
      {...drawn}
      visible={followed.phase === 'open'}
      onClose={close}
    />
  );
}
