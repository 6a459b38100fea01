import type { JSXElementConstructor } from 'react';

/** One place up (-1) or down (1). */
export type Step = -1 | 1;

/** For those who don't drag; shown once the keyboard comes to them. */
export type StepButtonsType = JSXElementConstructor<{
  /** The card, and where it stands. */
  card: string;
  /** A way without a name isn't offered. */
  labels: { up?: string; down?: string };
  isFirst: boolean;
  isLast: boolean;
  onStep: (step: Step) => void;
}>;
