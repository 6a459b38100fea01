import type { StepButtonsType } from './stepButtons.types';

/** TalkBack offers the same as accessibility actions of the card. */
export const StepButtons: StepButtonsType = () => null;
