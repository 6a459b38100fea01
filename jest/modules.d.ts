/**
 * Types the preset's script transform as a pair of transformer and options, and the promise
 * library's rejection tracking.
 */
declare module 'jest-expo/android/jest-preset.js' {
  const preset: { transform: { '\\.[jt]sx?$': [transformer: string, options: object] } };
  export default preset;
}

declare module 'promise/lib/rejection-tracking' {
  export function enable(options: {
    allRejections: boolean;
    onUnhandled: (id: number, error: unknown) => void;
  }): void;
}
