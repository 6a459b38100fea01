/** The dark palette of the slide reader, the deck editor and the preparation view. */
export const viewerColors = {
  bg: '#111214',
  surface: '#1d1e23',
  slide: '#25262b',
  line: '#32333b',
  text: '#f3f2f6',
  muted: '#a6a4b2',
  dim: '#55545f',
  accent: '#cdc3ff',
  accentSoft: '#2d2942',
  bad: '#f0aaa1',
} as const;
