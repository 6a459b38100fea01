import { createContext, use, type ReactNode } from 'react';

/** The lowest opacity of a view that must look hidden and yet be drawn: at 0 the system leaves it out. */
export const DRAWN_INVISIBLE = 0.01;

const SceneActivity = createContext(true);

/** Whether this part of the screen is on show; every loop rests while it is not. */
export function useSceneActive(): boolean {
  return use(SceneActivity);
}

type Props = {
  /** To be joined with the scene around: nothing inside a hidden part is on show. */
  active: boolean;
  children: ReactNode;
};

export function SceneActiveProvider({ active, children }: Props) {
  return <SceneActivity value={active}>{children}</SceneActivity>;
}
