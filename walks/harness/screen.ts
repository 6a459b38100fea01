import { screen, within } from '@testing-library/react-native';
import type { TestInstance } from 'test-renderer';
import { hasProblems } from './problems';

const TIMEOUT_MS = 30_000;
const POLL_MS = 25;
/** With a cold cache Jest blocks for many seconds to compile a lazy feature; that is not the app being late. */
const LONGEST_STEP_MS = 1_000;

/** A text, accessibility label or placeholder; or a role with its name. */
export type Target = string | RegExp | { role: string; name?: string | RegExp };

/** The sheet in front, if any. Android gives each its own window, and only the top one gets input. */
export function topModal(): TestInstance | undefined {
  return screen.container.queryAll(({ type }) => type === 'Modal').at(-1);
}

const topWindow = () => topModal() ?? screen.container;

/** What matches in the top window right now, hidden screens left out. */
export function findAll(target: Target): TestInstance[] {
  const window = within(topWindow());
  if (typeof target === 'object' && 'role' in target) {
    // React Native has no such role; this finds a field that has neither label nor placeholder.
    if (target.role === 'textbox' && !target.name) return window.queryAllByDisplayValue(/^/);
    return window.queryAllByRole(target.role, { name: target.name });
  }
  const matches = [
    ...window.queryAllByText(target),
    ...window.queryAllByLabelText(target),
    ...window.queryAllByPlaceholderText(target),
  ];
  return [...new Set(matches)];
}

/** Retries `check` until it stops throwing. A failure lists what the screen says. */
export async function eventually<T>(check: () => T | Promise<T>): Promise<T> {
  // Made here, so that the stack points at the walk's own line.
  const failure = new Error();
  for (let waited = 0; ;) {
    const startedAt = performance.now();
    try {
      return await check();
    } catch (error) {
      if (hasProblems() || waited > TIMEOUT_MS) {
        failure.message = `${String(error)}\n\nOn screen: ${screenTexts().join(' | ')}`;
        throw failure;
      }
    }
    await new Promise((resolve) => setTimeout(resolve, POLL_MS));
    waited += Math.min(performance.now() - startedAt, LONGEST_STEP_MS);
  }
}

/** Waits for a match that `accepts`; of several, the last. */
export function see(
  target: Target,
  accepts: (element: TestInstance) => boolean = () => true,
): Promise<TestInstance> {
  return eventually(() => {
    const match = findAll(target).findLast(accepts);
    if (!match) throw new Error(`Not found, or not usable: ${describe(target)}`);
    return match;
  });
}

export function gone(target: Target): Promise<void> {
  return eventually(() => {
    if (findAll(target).length > 0) throw new Error(`Still there: ${describe(target)}`);
  });
}

function describe(target: Target): string {
  const byRole = typeof target === 'object' && 'role' in target;
  return byRole ? `${target.role} ${target.name ?? ''}` : String(target);
}

/** The top window's texts, and its accessibility labels in brackets. */
function screenTexts(): string[] {
  return findAll(/./).map(({ props, children }) => {
    const label = props['aria-label'] ?? props.accessibilityLabel ?? props.placeholder;
    return label ? `[${label}]` : children.filter((child) => typeof child === 'string').join('');
  });
}
