/*
 * Checks the bar's size, the lens steps and the bottom offset against worked numbers.
 */
import { getTabBarBottom, getTabBarDrop, getTabBarLayout, getTabBarWidth } from './tabBarGeometry';

// Three tabs would give a lens of 102.8, so the cap of 95 applies. That is narrower than the
// pitch, and the side padding falls below 4.
test.each([
  { window: 390, tabs: 5, width: 348, lensWidth: 73.86, pitch: 66.54, sidePadding: 7.66 },
  { window: 390, tabs: 3, width: 296, lensWidth: 95, pitch: 96.5, sidePadding: 3.25 },
  { window: 30, tabs: 5, width: 0, lensWidth: 0, pitch: 0, sidePadding: 4 },
])('$tabs tabs in a window $window wide', ({ window, tabs, width, ...layout }) => {
  expect(getTabBarWidth(window, tabs)).toBe(width);
  expect(getTabBarLayout(width, tabs)).toEqual({
    lensWidth: expect.closeTo(layout.lensWidth, 2),
    pitch: expect.closeTo(layout.pitch, 2),
    sidePadding: expect.closeTo(layout.sidePadding, 2),
  });
});

// On iOS, 34 - 13 = 21 is at least the gap of 16 and is used; 20 - 13 = 7 isn't, so 16 + 20
// applies.
test.each([
  ['android', 24, 40, 0],
  ['ios', 34, 21, 29],
  ['ios', 20, 36, 0],
])('on %s above an inset of %s', (platform, inset, bottom, drop) => {
  expect(getTabBarBottom(platform, inset)).toBe(bottom);
  expect(getTabBarDrop(platform, inset)).toBe(drop);
});
