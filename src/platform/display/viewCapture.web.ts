import type { ViewCapture } from './viewCapture.types';

// A browser can't read what a sandboxed frame has painted.
export const viewCapture: ViewCapture = { capture: () => Promise.resolve(''), release() {} };
