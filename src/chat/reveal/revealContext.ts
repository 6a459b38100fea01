import { createContext } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** The height of the curtain's soft edge; the front runs this far past the answer's bottom. */
export const EDGE = 84;
export const UNIT_MS = 520;

export type Reveal = {
  /** The front's distance from the answer's top. */
  front: SharedValue<number>;
  /** The trigger line of the enclosing wrapper. */
  base: Pick<SharedValue<number>, 'get'>;
  surface: string;
};

/** Null unless a reveal is running. */
export const RevealContext = createContext<Reveal | null>(null);
