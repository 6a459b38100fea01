/*
 * Runs the presentation state through sequences of parent and user actions and checks where each
 * ends. The steps are pure functions, so a row is just a starting `visible` and the steps to fold
 * over it.
 */
import { dismiss, applyVisible, leave, present, type Presentation } from './presentation';

/**
 * When the parent already wants this value the step changes nothing, which is why `show` can't
 * reopen a sheet closed by hand.
 */
const show = (sheet: Presentation) => applyVisible(sheet, true);
const hide = (sheet: Presentation) => applyVisible(sheet, false);

type Step = (sheet: Presentation) => Presentation;

test.each<[string, boolean, Step[], Partial<Presentation>]>([
  ['shown from the start', true, [], { id: 1, phase: 'open' }],
  ['shown later', false, [show], { id: 2, phase: 'open' }],
  ['hidden', true, [hide], { phase: 'closing' }],
  ['hidden and gone', true, [hide, leave, dismiss], { phase: 'closed' }],
  ['closed by hand stays closed', true, [leave, dismiss, show], { id: 1, phase: 'closed' }],
  ['…until hidden and shown', true, [leave, dismiss, hide, show], { id: 2, phase: 'open' }],
  ['shown again while closing', true, [hide, show], { id: 1, phase: 'closing', reopen: true }],
  ['…and hidden after all', true, [hide, show, hide, leave, dismiss], { phase: 'closed' }],
  ['opens afresh once gone', true, [hide, show, leave, dismiss], { id: 2, phase: 'open' }],
])('%s', (_, visible, steps, expected) => {
  // In the last row `hide` and `show` leave the sheet closing with `reopen` set, `leave` keeps
  // that flag, and `dismiss` then opens it with id 2.
  const sheet = steps.reduce((before, step) => step(before), present(visible));
  // Compares only the fields a row names.
  expect(sheet).toMatchObject(expected);
});
