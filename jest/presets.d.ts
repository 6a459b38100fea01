/**
 * Types the preset's default export down to its script transform.
 */
declare module 'jest-expo/android/jest-preset.js' {
  const preset: { transform: { '\\.[jt]sx?$': [transformer: string, options: object] } };
  export default preset;
}
