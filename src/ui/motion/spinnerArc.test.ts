/*
 * Checks the arc's fade-in and colour ramp.
 */
import { arcColor } from './spinnerArc';

// At 75 degrees the opacity is (75 - 40) / 70.
test.each([
  [40, 'rgb(221, 228, 255)', 0],
  [75, 'rgb(221, 228, 255)', 0.5],
  [230, 'rgb(150, 168, 250)', 1],
  [295, 'rgb(106, 127, 248)', 1],
  [360, 'rgb(61, 85, 245)', 1],
])('the arc at %s degrees', (angle, color, opacity) => {
  expect(arcColor(angle)).toEqual({ color, opacity });
});
