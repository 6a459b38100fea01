import { scopedLocalCss } from './localCss';

const BLOCK = '[data-pelmora-block-id="note"]';

test.each([
  [':scope b, :scope{color:red}', `${BLOCK} b, ${BLOCK}{color:red}`],
  ['/* тон */ :scope{color:red} /* и всё', `${BLOCK}{color:red}`],
  // Read with its comments this is a rule for the whole page.
  [':scope{content:"/*"} body{color:red} :scope{content:"*/"}', `${BLOCK}{content:""}`],
  [':scope{a:b;//**/*} body{color:red} :scope{*//**//}', `${BLOCK}{a:b;/}`],
])('%s', (css, applied) => {
  expect(scopedLocalCss('note', css)).toBe(applied);
});

test.each([
  ['/* только слова */', 'render.css block «note» пуст'],
  ['@media print{:scope{color:red}}', 'render.css block «note» не поддерживает @-rules'],
  [':scope{b{color:red}}', 'render.css block «note» требует плоские CSS-правила'],
  [':scope{}', 'render.css block «note» содержит неполное правило'],
  ['.card{color:red}', 'каждый selector render.css block «note» обязан начинаться с :scope'],
  [':scope, body{color:red}', 'каждый selector render.css block «note» обязан начинаться с :scope'],
  [':scope ~ *{color:red}', 'render.css block «note» не поддерживает sibling combinators'],
])('%s is refused', (css, message) => {
  expect(() => scopedLocalCss('note', css)).toThrow(new Error(`widget-kit: ${message}`));
});
