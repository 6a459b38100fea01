import { createStore } from '@/lib/state/store';

/** True while a full-screen widget covers the feed; the tab bar then hides. */
export const tabBarCover = createStore(false);

/** The same for the dashboard editor. */
export const tabBarEditorCover = createStore(false);

export function useTabBarCovered(): boolean {
  const covered = tabBarCover.useValue();
  const coveredByEditor = tabBarEditorCover.useValue();
  return covered || coveredByEditor;
}
