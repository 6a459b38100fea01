/*
 * Checks that choosing a root loads no other root's module, by having each mocked module note its
 * name when it is evaluated. A broken update screen is still evaluated, then the main root takes
 * over.
 */
import type * as Chooser from './rootComponent';

const mockEvaluated: string[] = [];
let mockBuild: 'current' | 'outdated' | 'broken';

jest.mock('@/platform/storage/requiredBuild', () => ({
  needsNativeUpdate: () => mockBuild !== 'current',
}));
jest.mock('@/release/update/UpdateRequiredApp', () => {
  mockEvaluated.push('update');
  if (mockBuild === 'broken') throw new Error('broken');
  return { UpdateRequiredApp: 'update' };
});
jest.mock('./captureRoots', () => mockEvaluated.push('capture'));
jest.mock('./mainRoot', () => {
  mockEvaluated.push('main');
  return { startMainRoot: () => 'main' };
});

test.each([
  ['current', ['main']],
  ['outdated', ['update']],
  ['broken', ['update', 'main']],
] as const)('a build that is %s evaluates only %j', (build, roots) => {
  // Without this, modules cached by an earlier row would not be evaluated again and the list would
  // stay empty.
  jest.resetModules();
  mockEvaluated.length = 0;
  mockBuild = build;
  const { rootComponent } = require('./rootComponent') as typeof Chooser;
  expect(rootComponent()).toBe(roots.at(-1));
  expect(mockEvaluated).toEqual(roots);
});
