/*
 * Drives the menu as its users do: through the show method of its ref, a click on its button, and
 * presses on items found by role. Most tests start from openMenu, which renders a menu with the
 * shared mocks and waits until its items are there. Those mocks live as long as the module and are
 * cleared before each test, so that call counts belong to one test.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { colors } from '../tokens/colors';
import { MenuView } from './MenuView';
import type { MenuAction, MenuHandle } from './MenuView.types';

const onPressAction = jest.fn();
const onOpenMenu = jest.fn();
const onCloseMenu = jest.fn();

async function openMenu(actions: MenuAction[]) {
  const ref = createRef<MenuHandle>();
  await render(
    <MenuView label="More" {...{ ref, actions, onPressAction, onOpenMenu, onCloseMenu }}>
      <Text>⋯</Text>
    </MenuView>,
  );
  // Both calls run in one act, before a re-render could tell the second that the menu is open. The
  // ref in useMenuState has to stop it, and the first test counts one onOpenMenu as proof.
  await act(() => {
    ref.current?.show();
    ref.current?.show();
  });
  // The menu's module is imported on first opening, so the items don't appear at once.
  await screen.findAllByRole('menuitem');
}

const pick = (name: string) => fireEvent.press(screen.getByRole('menuitem', { name }));

beforeEach(() => jest.clearAllMocks());

test('opens once, in the colours of the brand, and is gone after a pick', async () => {
  await openMenu([{ id: 'share', title: 'Share' }, { title: 'Settings' }]);
  expect(onOpenMenu).toHaveBeenCalledTimes(1);
  expect(screen.getByTestId('compose-host')).toHaveStyle({ backgroundColor: colors.brand });

  await pick('Share');
  expect(onPressAction).toHaveBeenCalledWith({ nativeEvent: { event: 'share' } });
  expect(onCloseMenu).toHaveBeenCalledTimes(1);
  // The host outlasts the pick while the menu fades out, so its removal has to be awaited.
  await waitFor(() => expect(screen.queryByTestId('compose-host')).toBeNull());
});

test('can be opened by a keyboard and Switch Access', async () => {
  await render(
    <MenuView label="More" actions={[{ title: 'Share' }]} onPressAction={onPressAction}>
      <Text>⋯</Text>
    </MenuView>,
  );
  const button = screen.getByRole('button', { name: 'More' });
  // Android listens for their clicks only on a view with this prop.
  expect(button).toHaveProp('focusable', true);
  await fireEvent(button, 'click');
  expect(await screen.findByRole('menuitem', { name: 'Share' })).toBeTruthy();
});

test('shows what each action is', async () => {
  await openMenu([
    { title: 'Unpin', state: 'on' },
    { title: 'Secret', attributes: { hidden: true } },
    {
      title: 'Sort',
      displayInline: true,
      subactions: [{ title: 'By name' }, { title: 'By date' }],
    },
    { title: 'Archive', attributes: { disabled: true } },
    { title: 'Delete', attributes: { destructive: true } },
  ]);
  // The bars stand for the dividers around the inline group. Its own title "Sort" is not drawn,
  // and the hidden action leaves nothing behind.
  expect(screen.getByTestId('compose-host')).toHaveTextContent(
    'Unpin✓|By nameBy date|ArchiveDelete',
  );
  expect(screen.getByText('Delete')).toHaveStyle({ color: '#BA1A1A' });
  expect(screen.getByRole('menuitem', { name: 'Archive' })).toBeDisabled();
});

test('opens a menu in the menu, and closes both with a pick', async () => {
  await openMenu([{ title: 'Move', subactions: [{ title: 'Up' }] }]);
  await pick('Move');
  await pick('Up');
  // Pressing "Move" just expands its submenu and reports nothing. "Up" has no id, so its title is
  // reported.
  expect(onPressAction.mock.calls).toEqual([[{ nativeEvent: { event: 'Up' } }]]);
  expect(screen.queryByRole('menuitem', { name: 'Up' })).toBeNull();
});
