/*
 * Renders the capture roots and the showcase scenes on their own, without launching the app, and
 * looks for a known text or marker in each.
 */
import { cleanup, render } from '@testing-library/react-native';
import { CAPTURE_ROOTS } from '@/app/root/captureRoots';
import { findScene } from '@/capture/showcase/scenes/sceneTable';
import { see } from './harness/screen';

jest.mock('expo-gl', () => ({ GLView: () => null }));

afterEach(cleanup);

test.each([
  ['glass-lab', 'Обзор бизнеса'],
  ['reorder-lab', 'Ритм дня'],
  ['ai-chat', 'От вопроса до готового отчёта'],
  ['full', 'Весь бизнес'],
] as const)('the capture app %s opens without a page address', async (mode, text) => {
  const Root = CAPTURE_ROOTS[mode];
  await render(<Root />);
  await see(text);
});

test.each(['chat', 'report', 'alert', 'build', 'dashboard'])(
  'the showcase scene %s renders throughout',
  async (name) => {
    const { Component, duration } = findScene(name)!;
    const view = await render(<Component timeMs={0} />);
    // Samples the scene every 1300 ms: a duration of 3000 would be drawn at 0, 1300 and 2600. Each
    // frame must hold exactly one ready marker.
    for (let timeMs = 0; timeMs <= duration; timeMs += 1300) {
      await view.rerender(<Component timeMs={timeMs} />);
      expect(view.getAllByTestId('showcase-ready')).toHaveLength(1);
    }
  },
);
