/*
 * Pins the numbers that the tour's layout functions return for a few window sizes, and the rule
 * that the orbit loop closes without a jump. The functions are called directly, without rendering.
 * Expected objects are matched in part, so a row names just the fields it cares about.
 */
import { AI_CHAT_CANVAS } from './chatDemo/aiChatDemoTimeline';
import { getOrbitAngle, getOrbitLayout, ORBIT_TAU } from './orbit/orbitLayout';
import { ORBIT_DEFINITIONS } from './orbit/orbs';
import { getOverviewLayout } from './overview/overviewLayout';
import { getCanvasLayout } from './scene/sceneLayout';
import { WIDGET_DEMO_CANVAS } from './widgetDemo/widgetDemoTimeline';

// In the small window the space above the button is 568 - 43 - 50 = 475, and 475 - 124 gives a
// copyTop of 351. At a height of 500 the same sum gives 283, so the minimum of 330 wins.
test.each([
  ['a large phone', 430, 932, 34, { footerBottom: 52, copyTop: 662, centerY: 331 }],
  ['a small one', 320, 568, 0, { footerBottom: 43, copyTop: 351, sceneHeight: 351 }],
  ['a window too short for the orbits', 320, 500, 0, { copyTop: 330 }],
])('the orbit layout of %s', (_, width, height, inset, expected) => {
  expect(getOrbitLayout(width, height, inset)).toMatchObject(expected);
});

test('no orb jumps when the loop wraps', () => {
  ORBIT_DEFINITIONS.forEach((orb, index) => {
    // The drift is a sine with whole cycles, so it cancels out between 0 and 1 and whole turns
    // remain.
    const turns = (getOrbitAngle(orb, index, 1) - getOrbitAngle(orb, index, 0)) / ORBIT_TAU;
    expect(turns).toBeCloseTo(orb.orbit === 0 ? 2 : 1);
  });
});

test.each([
  [
    430,
    932,
    47,
    34,
    { stageTop: 255, stageHeight: 536, engineCoreCenterX: 94, engineCoreCenterY: 432 },
  ],
  [
    360,
    640,
    24,
    0,
    { stageTop: 168, stageHeight: 396, engineCoreCenterX: 80, engineCoreCenterY: 306 },
  ],
  [393, 786, 24, 48, { groupTop: 24 + 43, stageHeight: 449 }],
  [320, 568, 20, 0, { groupTop: 20, stageTop: 144, stageHeight: 360 }],
])('the overview in a window of %i × %i', (width, height, top, bottom, expected) => {
  expect(getOverviewLayout(width, height, top, bottom)).toMatchObject(expected);
});

// At 360 wide the canvas gets 340 of its 398, about 0.85. At 430 × 640 the height is the limit:
// 418 of 520, about 0.8.
test.each([
  ['is never enlarged', WIDGET_DEMO_CANVAS, 430, 932, 1],
  ['shrinks to a narrow window', AI_CHAT_CANVAS, 360, 800, 340 / 398],
  ['shrinks to stay clear of Skip and the caption', AI_CHAT_CANVAS, 430, 640, 418 / 520],
  ['is not mirrored where no room is left', AI_CHAT_CANVAS, 430, 100, 0],
])('a canvas %s', (_, canvas, width, height, scale) => {
  expect(getCanvasLayout(canvas, width, height, { top: 0, bottom: 0 }).sceneScale).toBeCloseTo(
    scale,
  );
});
