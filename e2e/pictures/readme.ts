/*
 * Exports the web client, walks one signed-in session through four tabs and lays the captures on a
 * single canvas. The captures share the `screens` array, so the order of the `capture` calls is
 * the order from left to right. The export has to succeed before the client opens, since
 * `withClient` serves the files in build/web.
 */
import sharp from 'sharp';
import { exportBuild } from '../../scripts/checks/builds.ts';
import { buildGenerated } from '../../scripts/generated.ts';
import { PHONE } from '../support/phone.ts';
import { withClient } from './screenshots.ts';

/** Puts four screens of the running client side by side for the README: `npm run make:readme-picture`. */

const PICTURE = 'docs/screens.webp';
const WIDTH = PHONE.viewport.width * PHONE.deviceScaleFactor;
const HEIGHT = PHONE.viewport.height * PHONE.deviceScaleFactor;
const GAP = 48;
const ENTRANCE_MS = 2500;

await buildGenerated();
const built = await exportBuild('web');
if (!built.ok) throw new Error(built.output);

const screens: Buffer[] = [];
await withClient({ language: 'en' }, async ({ page, service }) => {
  const openTab = (name: string) => page.getByRole('tab', { name }).click();
  async function capture() {
    await page.waitForTimeout(ENTRANCE_MS);
    screens.push(await page.screenshot());
  }

  service.control.paceJobs(0);
  await page.frameLocator('iframe').first().getByText('Revenue').first().waitFor();
  await capture();

  await openTab('AI Chat');
  await page.getByTestId('scene-chat').getByRole('textbox').fill('How was revenue last week?');
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await page.getByRole('button', { name: /^Revenue: / }).waitFor();
  await capture();

  await openTab('Agents');
  await capture();

  await openTab('Pulse');
  await page.getByText('Yesterday in numbers').first().click();
  await page.getByRole('slider').waitFor();
  await capture();
});

/**
 * Used as a mask: 'dest-in' keeps a screenshot only where this rounded rectangle covers it, so the
 * corners turn transparent and the canvas shows through.
 */
const corners = Buffer.from(
  `<svg width="${WIDTH}" height="${HEIGHT}"><rect width="100%" height="100%" rx="56"/></svg>`,
);
const phones = await Promise.all(
  screens.map(async (screen, index) => ({
    input: await sharp(screen)
      .composite([{ input: corners, blend: 'dest-in' }])
      .toBuffer(),
    left: GAP + index * (WIDTH + GAP),
    top: GAP,
  })),
);
/**
 * Four screens take four widths and five gaps, 4 × WIDTH + 240 pixels; the height adds one gap
 * above and one below, 96.
 */
const size = { width: GAP + screens.length * (WIDTH + GAP), height: HEIGHT + 2 * GAP };
await sharp({ create: { ...size, channels: 3, background: '#D9DEFB' } })
  .composite(phones)
  .webp({ quality: 80 })
  .toFile(PICTURE);
console.log(PICTURE);
