/**
 * A sheet's presentation state. The parent sets `visible`, but the user may close the sheet anyway, and the parent
 * may reopen it while it is still animating out.
 */
export type Presentation = {
  /** A new id for each presentation, so that no state carries over. */
  id: number;
  /** A sheet that is "gone" counts as closed only after `onDismissed` was called. */
  phase: 'open' | 'closing' | 'gone' | 'closed';
  wanted: boolean;
  /** The parent reopened the sheet before it was dismissed. */
  reopen: boolean;
};

export function present(visible: boolean): Presentation {
  return { id: 1, phase: visible ? 'open' : 'closed', wanted: visible, reopen: false };
}

/** Applies the `visible` prop; returns the same object when nothing changes. */
export function applyVisible(sheet: Presentation, visible: boolean): Presentation {
  if (visible === sheet.wanted) return sheet;
  const wished = { ...sheet, wanted: visible };
  switch (sheet.phase) {
    case 'open':
      return { ...wished, phase: 'closing' };
    case 'closed':
      return visible ? open(wished) : wished;
    default:
      return { ...wished, reopen: visible };
  }
}

/** After the sheet has settled closed, whoever closed it. */
export function leave(sheet: Presentation): Presentation {
  return { ...sheet, phase: 'gone' };
}

export function dismiss(sheet: Presentation): Presentation {
  return sheet.reopen ? open(sheet) : { ...sheet, phase: 'closed' };
}

function open(sheet: Presentation): Presentation {
  return { ...sheet, id: sheet.id + 1, phase: 'open', reopen: false };
}
