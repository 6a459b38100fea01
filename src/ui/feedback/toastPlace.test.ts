/*
 * Pins `toastBottom` at a bottom inset of 24: an 'edge' toast over a 70 px footer gives 70 + 16 =
 * 86, without the inset.
 */
import type { ToastPlacement } from './toast';
import { toastBottom } from './toastPlace';

test.each<[ToastPlacement, number, number, number]>([
  ['bar', 0, 0, 194],
  ['tabbar', 0, 0, 114],
  ['edge', 0, 0, 48],
  ['edge', 70, 0, 86],
  ['edge', 0, 300, 340],
  ['edge', 70, 300, 410],
])('%s, over a footer of %i and a keyboard of %i px', (placement, footer, keyboard, bottom) => {
  expect(toastBottom(placement, { inset: 24, footer, keyboard })).toBe(bottom);
});
