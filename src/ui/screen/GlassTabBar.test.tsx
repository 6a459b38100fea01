/*
 * Renders the tab bar with every tab enabled and checks its unread badges and its hiding under
 * covers.
 */
import { act, render, screen, within } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { GlassTabBar } from './GlassTabBar';
import { tabBarCover, tabBarEditorCover } from './tabBarCover';

/**
 * With initial metrics the provider renders its children at once instead of waiting for a native
 * measurement.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 800 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const renderBar = (unreadCount: number, agentUnread: number) =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <GlassTabBar
        agentEnabled
        active="reports"
        onChange={() => {}}
        unreadCount={unreadCount}
        agentUnread={agentUnread}
      />
    </SafeAreaProvider>,
  );

test('counts unread things up to 99', async () => {
  // Two values around the limit: 100 is cut to "99+", while 99 is still shown as it is.
  await renderBar(100, 99);
  expect(within(screen.getByLabelText('Пульс')).getByText('99+')).toBeTruthy();
  expect(within(screen.getByLabelText('Агенты')).getByText('99')).toBeTruthy();
  // A count of zero must show no badge at all, rather than a "0".
  await renderBar(0, 0);
  expect(screen.queryByText('0')).toBeNull();
});

test('stays away until nothing covers it any more', async () => {
  await renderBar(0, 0);
  // Sets both covers in one act, so the bar re-renders before the next check.
  const cover = (widget: boolean, editor: boolean) =>
    act(() => {
      tabBarCover.set(widget);
      tabBarEditorCover.set(editor);
    });
  await cover(true, true);
  // The bar stays mounted while covered; the count is zero because role queries skip elements
  // hidden from accessibility.
  expect(screen.queryAllByRole('tab')).toHaveLength(0);
  // Lifting one cover is not enough while the other remains.
  await cover(false, true);
  expect(screen.queryAllByRole('tab')).toHaveLength(0);
  await cover(false, false);
  expect(screen.queryAllByRole('tab')).toHaveLength(5);
});
