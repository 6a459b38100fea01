/*
 * Renders the list with one card that throws and one that works, and checks that the failure stays
 * inside its own card. The broken card must still report itself laid out, and pressing its message
 * must bring it back once the cause is gone.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { setLocale } from '@/i18n/locale';
import { createWidgetDetailStore } from '../detail/detailStore';
import { WidgetList, type WidgetListProps } from './WidgetList';

jest.mock('@/ui/screen/layoutOffsets', () => ({ useTabBarClearance: () => 0 }));
// A plain map over the items takes the place of the reorder list, and toArray gives the elements
// their keys.
jest.mock('../reorder/DashboardWidgetReorderList', () => ({
  DashboardWidgetReorderList: (list: { items: unknown[]; renderWidget: () => never }) =>
    jest.requireActual('react').Children.toArray(list.items.map(list.renderWidget)),
}));

/**
 * Jest hoists the mock factories above this line and lets them use outer variables only if the
 * name begins with "mock".
 */
let mockBroken = true;
jest.mock('../host/WidgetIsland', () => ({
  WidgetIsland({ widgetId }: { widgetId: string }) {
    if (widgetId === 'sales' && mockBroken) throw new Error('bad field');
    return null;
  },
}));

test('a card that throws leaves the others, holds nothing up, and can be tried again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await setLocale('en');
  const widgets = ['sales', 'guests'].map(
    (id) => ({ id, title: id, body_html: id, error: null }) as LiveWidget,
  );
  const props = {
    widgets,
    ordering: {},
    detailStore: createWidgetDetailStore(),
  } as unknown as WidgetListProps;
  const onLaidOut = jest.fn();
  await render(<WidgetList {...props} onLaidOut={onLaidOut} />);
  expect(screen.getByLabelText('guests')).toBeTruthy();
  expect(onLaidOut).toHaveBeenCalledWith('sales');

  // The cause is removed before the press; otherwise the new attempt would throw again.
  mockBroken = false;
  await fireEvent.press(screen.getByText('Couldn’t show this card'));
  expect(screen.getByLabelText('sales')).toBeTruthy();
});
