/*
 * Loads the bundled kit into a page twice and checks what it exposes.
 */
import { WIDGET_KIT_INLINE_JS } from '../bundled/widgetKit';

function load() {
  const script = document.createElement('script');
  // There is no semicolon after the 1, so the bundle itself has to end that statement.
  script.textContent = `var before = 1${WIDGET_KIT_INLINE_JS}`;
  document.head.append(script);
}

test('the script of a page brings the kit once, after whatever stands before it', () => {
  load();
  const kit = window.PelmoraWidgetKit;
  expect(Object.keys(kit?.v1 ?? {})).toEqual(['mountChart', 'mountWidget', 'validateWidget']);
  load();
  expect(window.PelmoraWidgetKit).toBe(kit);
});
