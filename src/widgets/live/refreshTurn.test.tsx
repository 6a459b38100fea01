import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { SceneActiveProvider } from '@/ui/motion/sceneActivity';
import { useRefreshTurn } from './refreshTurn';

function Card({ id, figure }: { id: string; figure: LiveWidget }) {
  return <Text testID={id}>{useRefreshTurn(figure).body_html}</Text>;
}

const figure = (body_html: string) => ({ body_html }) as LiveWidget;
const feed = (newest: LiveWidget, active = true) => (
  <SceneActiveProvider active={active}>
    <Card id="first" figure={newest} />
    <Card id="second" figure={newest} />
  </SceneActiveProvider>
);
const shown = () => ['first', 'second'].map((id) => screen.getByTestId(id).props.children);
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('cards take over new figures one after another, and each ends with the newest', async () => {
  const { rerender } = await render(feed(figure('old')));
  await rerender(feed(figure('new')));
  await pass(1);
  expect(shown()).toEqual(['new', 'old']);

  await rerender(feed(figure('newest')));
  await pass(1000);
  expect(shown()).toEqual(['newest', 'newest']);
});

test('cards that nobody sees wait until they are seen', async () => {
  const { rerender } = await render(feed(figure('old')));
  const newest = figure('new');
  await rerender(feed(newest, false));
  await pass(1000);
  expect(shown()).toEqual(['old', 'old']);

  await rerender(feed(newest));
  await pass(1000);
  expect(shown()).toEqual(['new', 'new']);
});
