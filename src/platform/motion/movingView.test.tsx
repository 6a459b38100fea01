/*
 * Fades a view out, then gives it another motion or none, and checks that opacity and transform
 * are still written explicitly, at their resting values.
 */
import { render, screen } from '@testing-library/react-native';
import { MovingView } from './movingView';
import type { Motion } from './movingView.types';

const AWAY: Motion = { frames: [{ at: 0 }, { at: 1, opacity: 0, y: 40 }], ms: 100 };
const TURN: Motion = { frames: [{ at: 0 }, { at: 1, turn: 90 }], ms: 100 };

// Android doesn't reset a natively driven value that is merely left out.
test.each([
  ['no motion', null, {}, 1],
  ['no motion, in a style with its own opacity', null, { opacity: 0.5 }, 0.5],
  ['a motion without opacity', TURN, {}, 1],
])('a view that faded away is driven back by %s', async (_, next, style, opacity) => {
  // Has to come first: this motion marks both opacity and transform as driven.
  await render(<MovingView testID="view" motion={AWAY} style={style} />);
  await screen.rerender(<MovingView testID="view" motion={next} style={style} />);
  // The transform parts stay listed even with no motion.
  expect(screen.getByTestId('view')).toHaveStyle({
    opacity,
    transform: [{ translateX: 0 }, { translateY: 0 }, { scale: 1 }, { rotate: '0deg' }],
  });
});
