import { createContext, use, type ReactNode } from 'react';

/** The opacity of a view that must look hidden but keep rendering: at 0 the system skips it. */
export const DRAWN_INVISIBLE = 0.01;

const SceneActivity = createContext(true);

/** Whether this subtree is visible; looping animations pause while it is not. */
export function useSceneActive(): boolean {
  return use(SceneActivity);
}

type Props = {
  /** Combine it with the parent's value: nothing inside a hidden subtree is visible. */
  active: boolean;
  children: ReactNode;
};

export function SceneActiveProvider({ active, children }: Props) {
  return <SceneActivity value={active}>{children}</SceneActivity>;
}
