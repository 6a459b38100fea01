/**
 * One sheet's way from its owner's wish to what stands on the screen. The owner says `visible`; the person may
 * close the sheet all the same, and the owner may change its mind while the sheet is still leaving.
 */
export type Presentation = {
  /** Tells each showing from the one before: nothing of an earlier one carries over. */
  id: number;
  /** Gone from the screen, a sheet counts as closed only once its owner was told that it is dismissed. */
  phase: 'open' | 'closing' | 'gone' | 'closed';
  wanted: boolean;
  /** The owner asked to show the sheet again before it was dismissed. */
  reopen: boolean;
};

export function present(visible: boolean): Presentation {
  return { id: 1, phase: visible ? 'open' : 'closed', wanted: visible, reopen: false };
}

/** What the owner's wish makes of the sheet; the same object when the owner wishes nothing new. */
export function followOwner(sheet: Presentation, visible: boolean): Presentation {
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

/** After the sheet has come to rest closed, whoever closed it. */
export function leave(sheet: Presentation): Presentation {
  return { ...sheet, phase: 'gone' };
}

export function dismiss(sheet: Presentation): Presentation {
  return sheet.reopen ? open(sheet) : { ...sheet, phase: 'closed' };
}

function open(sheet: Presentation): Presentation {
  return { ...sheet, id: sheet.id + 1, phase: 'open', reopen: false };
}
