import type { MountPhoneFrame } from './phoneFrame.types';

export const mountPhoneFrame: MountPhoneFrame = () => false;
