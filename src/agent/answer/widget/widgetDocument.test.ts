/*
 * Checks that markup in a widget's data or accent does not reach the page as markup, and that
 * height messages are read strictly.
 */
import { buildAnswerWidgetDocument } from './widgetDocument';
import { parseWidgetMessage } from './widgetMessage';

test('neither data nor accent can break out of its element', () => {
  const page = buildAnswerWidgetDocument(
    '<p style="font-family:\'Golos Text\'">',
    '</script><b>',
    'red}</style><b>',
  );
  expect(page).not.toMatch(/<b>|Golos Text/);
  expect(page).toContain('--c:#3D55F5');
});

// 1e999 parses to Infinity and fails the finite check, and bleed counts only as a boolean.
test.each([
  ['"h":120,"bleed":"true"', { type: 'height', h: 120, bleed: false }],
  ['"h":1e999', null],
  ['"h":0', null],
  ['"h":"120"', null],
])('a height message with %s', (fields, expected) => {
  expect(parseWidgetMessage(`{"type":"agent-widget-height",${fields}}`)).toEqual(expected);
});
