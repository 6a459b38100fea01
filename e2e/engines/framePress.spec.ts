/*
 * Loads the web view's empty page as a document of its own, hands it content and a proof by
 * message, and then presses that content twice: once by script and once with the driver's mouse.
 * The proof may come back for the second press alone.
 */
import { readdirSync } from 'node:fs';
import { expect } from '../support/client.ts';
import { ENGINES, test } from './browser.ts';

const FOLDER = 'assets/src/platform/webView';

for (const engine of ENGINES) {
  test.describe(engine, () => {
    test.use({ engine });

    test('a frame reports a press of the person, and none that its page makes', async ({
      browserDriver,
      service,
    }) => {
      // The file's name is taken from the build, which must therefore exist.
      const [emptyPage] = readdirSync(`build/web/${FOLDER}`);
      await browserDriver.open(`${service.url}/${FOLDER}/${emptyPage}`);
      const evaluate = async (expression: string) => (await browserDriver.evaluate(expression))[0];
      const loaded = `document.readyState === 'complete' && location.pathname.endsWith('${emptyPage}')`;
      await expect.poll(() => evaluate(loaded)).toBe(true);

      // Without a frame around it, the document is its own parent.
      const page = '<label id="all" style="position:fixed;inset:0"><input type="checkbox"></label>';
      await evaluate(`postMessage({ page: '${page}', proof: 'proof' })`);
      await expect.poll(() => evaluate('Boolean(window.all)')).toBe(true);

      await evaluate(
        `addEventListener('message', ({ data }) => { document.title += data.pelmoraPressed ?? data })`,
      );
      // Messages arrive in the order they were posted. Had the scripted click been reported, its
      // proof would stand in the title before "scripted", and the exact comparison would fail.
      await evaluate(`[all.click(), postMessage('scripted')]`);
      await expect.poll(() => evaluate('document.title')).toBe('scripted');
      await browserDriver.click(200, 200);
      await expect.poll(() => evaluate('document.title')).toContain('scriptedproof');
    });
  });
}
