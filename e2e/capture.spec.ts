/*
 * Checks the capture build, whose scenes are moved by a clock set from outside. Most tests open a
 * scene, at a time given in the URL or sent by the fake capture server, and expect the texts that
 * belong to that moment. The showcase test also compares screenshots from the start and the end of
 * each clip, using `largestDifference`.
 */
import sharp from 'sharp';
import { openCaptureBuild, setCaptureTime } from './support/captureBuild.ts';
import { fakeCaptureServer } from './support/captureServer.ts';
import { expect, test } from './support/client.ts';
import { recordLoadedCode } from './support/loadedCode.ts';

test.use({ options: { staticDir: 'build/capture' } });

test('the full tour follows the outside clock, and the client never starts', async ({
  page,
  service,
}) => {
  // Recording has to start before the page opens, or the code loaded first would be missed.
  const loadedCode = recordLoadedCode(page);
  await openCaptureBuild(page, 'full', `${service.url}/?time=12000`);
  await expect(page.getByTestId('tour-overview').getByRole('button')).toHaveText('Продолжить');
  // Moves the clock to 12,980 + 8,200 = 21,180 ms, on from the 12,000 ms in the URL.
  await setCaptureTime(page, '__setTrainingDemoTime', 12_980 + 8200);
  await expect(page.getByRole('heading')).toHaveText('ИИ создаёт виджет');
  // The client would have preloaded the tour's flow as soon as it was evaluated.
  expect((await loadedCode()).match(/tour-orbit|tour-skip/g)).toEqual(['tour-orbit']);
});

test('the chat demo can be wound back', async ({ page, service }) => {
  await openCaptureBuild(page, 'ai-chat', `${service.url}/?time=23000`);
  await expect(page.getByRole('button', { name: 'Продолжить' })).toBeVisible();
  await setCaptureTime(page, '__setAiChatDemoTime', 3275);
  // The pattern ends in the middle of a sentence: the last word may be cut off after any letter,
  // but nothing may follow it.
  await expect(page.getByText(/^Какие каналы продаж принесли больше [а-я]+$/)).toBeVisible();
  await expect(page.getByRole('button')).toHaveCount(0);
});

test('the glass lab plays its timeline and says when the bar has settled', async ({
  page,
  service,
}) => {
  await openCaptureBuild(page, 'glass-lab', service.url);
  // The URL gives no time here, so the lab runs by itself, and the text gets up to 30 seconds to
  // appear.
  await expect(page.getByText('Светлое + тёмное')).toBeVisible({ timeout: 30_000 });
  await expect(page.getByTestId('glass-lab-ready')).toBeAttached();
});

test('the reorder lab removes a card without asking', async ({ page, service }) => {
  await openCaptureBuild(page, 'reorder-lab', service.url);
  // A missing title gives NaN, which is less than nothing, so the poll below goes on until the
  // card is found.
  const top = async (title: string) => (await page.getByText(title).boundingBox())?.y ?? NaN;
  const secondPlace = await top('Ритм дня');
  await page.getByRole('button', { name: 'Удалить виджет «Ритм дня»' }).click();
  await expect.poll(() => top('Маржа и себестоимость')).toBeLessThan(secondPlace + 100);
});

test('the showcase draws what the capture server asks for, and every clip loops', async ({
  page,
  service,
}) => {
  test.slow();
  const server = await fakeCaptureServer(page);
  await openCaptureBuild(page, 'site-showcase', `${service.url}/?lang=en`);
  const marker = page.getByTestId('showcase-ready');

  // Plain objects inherit a property called `constructor`, so a careless lookup by scene name
  // would find something. The request must be acknowledged without any scene becoming ready.
  await server.show('constructor', 0);
  await expect(marker).toHaveCount(0);
  expect(server.posts).toEqual(['/ack?n=0']);

  for (const [scene, duration, timeMs, text] of [
    ['chat', 11_000, 9600, 'Average Tuesday check'],
    ['report', 11_800, 5000, 'Revenue, last 7 days, $ thousands'],
    ['alert', 11_400, 9000, '$1,840'],
    ['build', 16_800, 15_000, 'today, 3:00 PM'],
    ['dashboard', 13_000, 500, 'Dashboards'],
  ] as const) {
    // Emptied for each scene, so that the `/ready` posts checked below are its own.
    server.posts.length = 0;
    await server.show(scene, timeMs);
    await expect(marker.getByText(text, { exact: true })).toBeVisible();
    await expect(marker).toHaveCount(1);
    expect(await page.evaluate('__showcaseDuration')).toBe(duration);

    // A clip loops if its last frame looks like its first: for the chat, 11,000 ms against 0.
    await server.show(scene, 0);
    const first = await page.screenshot({ scale: 'css' });
    await server.show(scene, duration);
    expect(
      await largestDifference(first, await page.screenshot({ scale: 'css' })),
      scene,
    ).toBeLessThan(24);
    // The scene was shown at three different times but may report itself ready only once.
    expect(server.posts.filter((post) => post.startsWith('/ready'))).toEqual([
      `/ready?duration=${duration}`,
    ]);
  }

  const later = marker.getByText('today, 3:00 PM', { exact: true });
  await server.show('build', 0);
  await expect(later).toBeHidden();
  // Sets the time in the page directly, without the server, and the scene must follow just the
  // same.
  await setCaptureTime(page, '__setShowcaseTime', 15_000);
  await expect(later).toBeVisible();
});

/** In one colour channel, from 0 to 255. */
async function largestDifference(one: Buffer, other: Buffer): Promise<number> {
  // The blend leaves the absolute difference of each pixel, so equal pictures come out black. It
  // goes into a buffer first because `stats` reads the input image and ignores pending operations.
  const difference = await sharp(one)
    .composite([{ input: other, blend: 'difference' }])
    .removeAlpha()
    .toBuffer();
  const { channels } = await sharp(difference).stats();
  // The worst channel decides: a single pixel that is off by 30 in blue alone gives 30 and fails
  // the limit of 24.
  return Math.max(...channels.slice(0, 3).map(({ max }) => max));
}
