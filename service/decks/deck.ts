/** A presentation in one language: all that its pictures, PDF and story page are made from. */
export type Deck = {
  title: string;
  /** At the foot of every slide, such as the organisation and the period. */
  footer: string;
  orientation: 'portrait' | 'landscape';
  theme: DeckTheme;
  slides: Slide[];
};

export type Slide = {
  /** A short name, shown above the headline and in the editor. */
  title: string;
  /** The finding. */
  headline: string;
  figure: SlideFigure;
  note: string;
};

export type Amount = { label: string; value: number; text: string };

export type SlideFigure =
  /** Up to four large numbers. A change that begins with a minus sign is drawn as bad. */
  | { kind: 'metrics'; items: { label: string; text: string; change?: string }[] }
  /** The highest column is marked and labelled. */
  | { kind: 'columns'; items: Amount[] }
  | { kind: 'ranking'; items: Amount[] }
  | { kind: 'steps'; items: string[] };

export type DeckTheme = {
  background: string;
  /** The light in the background's corner. */
  glow: string;
  ink: string;
  muted: string;
  accent: string;
  good: string;
  bad: string;
};

export const DECK_THEMES = {
  aurora: {
    background: '#12143a',
    glow: '#5b46e0',
    ink: '#f6f5fa',
    muted: '#b3b4d9',
    accent: '#a99bff',
    good: '#7fe3b4',
    bad: '#ff9f95',
  },
  paper: {
    background: '#f8f5ee',
    glow: '#f3d5b0',
    ink: '#25283d',
    muted: '#696b7c',
    accent: '#d2602a',
    good: '#1c8457',
    bad: '#c23b2e',
  },
  poster: {
    background: '#ffd21f',
    glow: '#ff9d1f',
    ink: '#14110f',
    muted: '#5c4a10',
    accent: '#e5301c',
    good: '#0b6b3a',
    bad: '#b3200f',
  },
  lime: {
    background: '#16181b',
    glow: '#2b3320',
    ink: '#f4f6f0',
    muted: '#9aa08f',
    accent: '#c6f432',
    good: '#c6f432',
    bad: '#ff8f7a',
  },
  pastel: {
    background: '#fdf0f5',
    glow: '#cfe0ff',
    ink: '#3b3560',
    muted: '#7b7499',
    accent: '#8f7cf0',
    good: '#2f9c7c',
    bad: '#e0607e',
  },
  terracotta: {
    background: '#b5532f',
    glow: '#e08a55',
    ink: '#fff4e6',
    muted: '#f3d0b5',
    accent: '#ffd9a0',
    good: '#d5f0b8',
    bad: '#4a1508',
  },
  mono: {
    background: '#ffffff',
    glow: '#ededed',
    ink: '#0a0a0a',
    muted: '#6b6b6b',
    accent: '#0a0a0a',
    good: '#0a0a0a',
    bad: '#6b6b6b',
  },
} satisfies Record<string, DeckTheme>;

export const SLIDE_SIZES = {
  portrait: { width: 900, height: 1600 },
  landscape: { width: 1600, height: 900 },
};
