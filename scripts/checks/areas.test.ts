/*
 * Pins down how inArea matches: whole words, singular or plural, and several words only side by
 * side, so the "ui" within "requiredBuild" doesn't count.
 */
import { inArea } from './areas.ts';

test.each([
  ['dashboards', 'src/dashboards/folders.test.ts', true],
  ['dashboards', 'e2e/dashboardPicker.spec.ts', true],
  ['widget', 'e2e/hostileWidget.spec.ts', true],
  ['ui/sheet', 'src/ui/sheet/Sheet.test.tsx', true],
  ['ui/sheet', 'src/ui/text/sheet.test.ts', false],
  ['ui', 'src/platform/requiredBuild.test.ts', false],
])('the area "%s" and %s: %s', (area, file, expected) => {
  expect(inArea(file, area)).toBe(expected);
});
