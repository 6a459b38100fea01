/*
 * Pins down the order of the built page: document type, policy, scripts, then the page unchanged.
 */
import { withFirstScripts } from './documentText';

test("the first scripts come before anything of the page's, which can't end them", () => {
  // The leading no-break space and the ">" inside an attribute would mislead code that searched
  // for the head; undefined adds no script.
  const page = withFirstScripts('\u00a0<html title=">"><head>', 'a("</script>")', undefined);
  expect(page.startsWith('<!doctype html><meta http-equiv=')).toBe(true);
  expect(page.endsWith('\n<script>a("<\\/script>")</script>\u00a0<html title=">"><head>')).toBe(
    true,
  );
});
