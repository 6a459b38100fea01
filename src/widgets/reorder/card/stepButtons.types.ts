import type { JSXElementConstructor } from 'react';

/** One place up (-1) or down (1). */
export type Step = -1 | 1;

/** The keyboard's alternative to dragging; visible on focus. */
export type StepButtonsType = JSXElementConstructor<{
  /** The card and its position. */
  card: string;
  /** A direction without a label isn't offered. */
  labels: { up?: string; down?: string };
  isFirst: boolean;
  isLast: boolean;
  onStep: (step: Step) => void;
}>;
