/*
 * Checks which tabs each set of flags leaves, where an unavailable tab leads, and from which build
 * agents take over.
 */
import { agentOnlyBuild, availableHomeTabs, fallbackTab } from './homeTabs';

test.each([
  [true, false, true, 'reports chat pulse profile', 'reports'],
  [false, false, true, 'reports pulse profile', 'reports'],
  [true, true, false, 'reports chat agent pulse profile', 'reports'],
  [true, true, true, 'reports agent profile', 'agent'],
])(
  'with chat %s, agents %s and an agent-only build %s',
  (chatEnabled, agentEnabled, agentOnly, tabs, insteadOfPulse) => {
    // `agentOnly` is passed explicitly, so the result doesn't depend on the running build.
    const flags = { chatEnabled, agentEnabled, agentOnly };
    expect(availableHomeTabs(flags).map(({ key }) => key)).toEqual(tabs.split(' '));
    expect(fallbackTab('pulse', flags)).toBe(insteadOfPulse);
    expect(fallbackTab('agent', flags)).toBe('reports');
  },
);

// "dev" becomes NaN, which fails the comparison; web has no first build, so its limit is Infinity.
test.each([
  ['android', '13', false],
  ['android', '14', true],
  ['android', 'dev', false],
  ['ios', '71', false],
  ['ios', '72', true],
  ['web', '99', false],
])('build %s %s', (platform, build, agentOnly) => {
  expect(agentOnlyBuild(platform, build)).toBe(agentOnly);
});
