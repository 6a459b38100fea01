import { withFirstScripts } from './documentText';

test.each([
  ['<!doctype html><html lang="ru"><head>', '<meta charset="utf-8"></head>'],
  ['<!DOCTYPE html>\n<HTML>', '<body></body>'],
  ['', '<p>a<head></p>'],
])('scripts stand right behind "%s"', (start, rest) => {
  const page = withFirstScripts(start + rest, 'a("</script>")', undefined);
  expect(page.startsWith(`${start}<meta http-equiv=`)).toBe(true);
  expect(page.endsWith(`\n<script>a("<\\/script>")</script>${rest}`)).toBe(true);
});
