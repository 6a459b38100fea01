/*
 * Drives the list as a screen reader or a tap would, finding cards and badges by role and name,
 * and checks the orders it reports. The three cards start as R, G, P.
 */
import '@/ui/sheet/sheet.testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';
import { DashboardWidgetReorderList } from './DashboardWidgetReorderList';

/**
 * The id is the title's first letter, which keeps the expected orders short.
 */
const WIDGETS = ['Revenue', 'Guests', 'Plan'].map((title) => ({ id: title[0] ?? '', title }));

const onOrderChange = jest.fn();

/**
 * The removal answers false, which means that the card is not gone for good and has to come back.
 */
const List = ({ editing = true }) => (
  <DashboardWidgetReorderList
    items={WIDGETS}
    editing={editing}
    renderWidget={({ title }) => <Text>{title}</Text>}
    onRemove={async () => false}
    onOrderChange={onOrderChange}
    removeLabel={({ title }) => `Hide ${title}`}
    moveUpLabel={({ title }) => `${title} up`}
    moveDownLabel={({ title }) => `${title} down`}
    positionLabel={({ title }, position, total) => `${title}: ${position} of ${total}`}
  />
);

// The mock is shared by the tests, so calls left from one would spoil the next one's expectations.
beforeEach(() => jest.clearAllMocks());

test('a screen reader moves a card by its actions and hears where it went', async () => {
  const said = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  await render(<List />);
  const choose = (title: string, actionName: string) =>
    fireEvent(screen.getByRole('button', { name: title }), 'accessibilityAction', {
      nativeEvent: { actionName },
    });

  // The first card has nowhere to go up, so this must neither change the order nor announce
  // anything.
  await choose('Revenue', 'decrement');
  expect(onOrderChange).not.toHaveBeenCalled();
  await choose('Revenue', 'increment');
  expect(onOrderChange).toHaveBeenLastCalledWith(['G', 'R', 'P']);
  // Compares all announcements, which also proves that the refused step was silent. The card went
  // from index 0 to 1, and places are spoken from 1, hence 2 of 3.
  expect(said.mock.calls).toEqual([['Revenue: 2 of 3']]);
});

test('a card that could not be removed is back, and the order with it', async () => {
  await render(<List />);
  await fireEvent.press(screen.getByRole('button', { name: 'Hide Guests' }));
  // Lets the promises of the removal settle before the order is checked.
  await act(async () => {});
  expect(onOrderChange).toHaveBeenLastCalledWith(['R', 'G', 'P']);
  expect(screen.getByRole('button', { name: 'Hide Guests' })).toBeEnabled();
});

test('nothing can be moved or removed while the list is only read', async () => {
  await render(<List editing={false} />);
  expect(screen.queryAllByRole('button')).toEqual([]);
  expect(screen.getByText('Guests')).toBeOnTheScreen();
});
