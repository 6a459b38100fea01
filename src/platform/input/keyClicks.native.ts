/*
 * Installs nothing: on native, key presses are left to the platform.
 */
import type { InstallKeyClicks } from './keyClicks.types';

export const installKeyClicks: InstallKeyClicks = () => {};
