/*
 * Checks escaping and binding together, with `~` standing for the no-break space to make it
 * visible.
 */
import { bindText } from './bindText';

test.each([
  ['Go to the <b> & "quote"', 'Go~to the &lt;b&gt; &amp; &quot;quote&quot;'],
  ['чат и в пульсе', 'чат и~в пульсе'],
  ['Поручите — агент', 'Поручите~— агент'],
  ['үш тағам', 'үш~тағам'],
])('%s', (text, bound) => {
  expect(bindText(text).replaceAll('\u00A0', '~')).toBe(bound);
});
