/*
 * Fires selection events at a rendered text and checks the fragment reported for each. The text
 * mixes strings, a number and a nested `Text`, so the offsets must count across all of them.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SelectableText } from './SelectableText';

// Characters 4 to 16 span the number and the nested text; an empty range still reports, with ''; 0
// to 5000 is cut to 2000 characters.
test.each([
  ['across nested texts', 4, 16, 'was 120 well'],
  ['none', 3, 3, ''],
  ['longer than a question can hold', 0, 5000, 'Day was 120 well above'.padEnd(2000, '.')],
])('tells of a selection: %s', async (_, start, end, fragment) => {
  const onSelectFragment = jest.fn();
  const onSelectionChange = jest.fn();
  await render(
    <SelectableText
      testID="text"
      onSelectFragment={onSelectFragment}
      onSelectionChange={onSelectionChange}
    >
      Day was {120} <Text>well</Text> above{'.'.repeat(4000)}
    </SelectableText>,
  );
  const event = { nativeEvent: { selection: { start, end } } };
  await fireEvent(screen.getByTestId('text'), 'selectionChange', event);
  expect(onSelectFragment).toHaveBeenCalledWith(fragment);
  // The caller's own handler must still get the untouched event.
  expect(onSelectionChange).toHaveBeenCalledWith(event);
});
