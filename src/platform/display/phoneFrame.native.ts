import type { StandInPhoneFrame } from './phoneFrame.types';

export const standInPhoneFrame: StandInPhoneFrame = () => false;
