import type { StepButtonsType } from './stepButtons.types';

/** Android's screen reader offers the same as actions of the card. */
export const StepButtons: StepButtonsType = () => null;
