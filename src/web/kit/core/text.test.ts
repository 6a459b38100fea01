import { fitMeasuredTextSized, measureSvgText } from './text';

test('a text is cut to its room and no further', () => {
  const whole = 'Кофейня на проспекте Абая';
  expect(fitMeasuredTextSized(whole, 400)).toEqual({ text: whole, width: measureSvgText(whole) });
  const { text, width } = fitMeasuredTextSized(whole, 110);
  expect(text).toMatch(/^Кофейня.*…$/);
  expect(width).toBeLessThanOrEqual(110);
  expect(measureSvgText(whole.slice(0, text.length) + '…')).toBeGreaterThan(110);
  expect(fitMeasuredTextSized(whole, 90).text).toBe('Кофейня на…');
  expect(fitMeasuredTextSized(whole, 1).text).toBe('К…');
});

test('an emoji is never cut in half', () => {
  expect(fitMeasuredTextSized('Акция 🔥🔥🔥🔥', 70).text).toMatch(/^Акция (🔥)*…$/u);
});
