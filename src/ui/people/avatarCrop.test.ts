/*
 * Runs views through `covering` and then `cropRect`, as the crop sheet does, and compares the
 * resulting pixels.
 */
import { covering, cropRect } from './avatarCrop';

const photo = { width: 2000, height: 1000 };

// The photo lies 600 by 300 over a square of 300, so a drag of 900 stops at 150 across and 0 down:
// 500 - 150 * 1000 / 300 gives an `originX` of 0.
test.each([
  ['untouched', { zoom: 1, x: 0, y: 0 }, [500, 0, 1000]],
  ['dragged far right and down', { zoom: 1, x: 900, y: 900 }, [0, 0, 1000]],
  ['zoomed in and dragged up', { zoom: 2, x: 0, y: -900 }, [750, 500, 500]],
  ['pinched smaller than the square', { zoom: 0.2, x: 0, y: 0 }, [500, 0, 1000]],
])('%s', (_, view, [originX, originY, size]) => {
  expect(cropRect(photo, covering(view, 600, 300, 300), 300)).toEqual({
    originX,
    originY,
    width: size,
    height: size,
  });
});
