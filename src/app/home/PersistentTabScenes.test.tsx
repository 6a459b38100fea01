/*
 * Checks which of the stacked scenes is told that it is active, using scenes that draw a text only
 * while they are.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { ScreenFocus } from '@/ui/navigation/screenFocus';
import { PersistentTabScenes } from './PersistentTabScenes';

function Scene({ name }: { name: string }) {
  return useSceneActive() && <Text>{`${name} is animating`}</Text>;
}

const scenes = {
  reports: <Scene name="reports" />,
  pulse: <Scene name="pulse" />,
  chat: null,
  agent: null,
  profile: null,
};

test.each([
  ['only the shown tab is active', true, ['pulse is animating']],
  ['no tab is active under a pushed screen', false, []],
])('%s', async (_, focused, expected) => {
  await render(
    <ScreenFocus value={focused}>
      <PersistentTabScenes active="pulse" scenes={scenes} />
    </ScreenFocus>,
  );
  // `reports` is mounted behind `pulse` as well. Without hidden elements in the search, its being
  // active by mistake would go unnoticed.
  const active = screen.queryAllByText(/is animating/, { includeHiddenElements: true });
  expect(active.map(({ props }) => props.children)).toEqual(expected);
});
