/*
 * Holds the composer's colours as one palette per tone and picks the one to draw with. The tones
 * are the keys of `composerPalette`, so adding a palette there also adds its tone to
 * `ComposerTone`. `satisfies` makes a palette that lacks a colour a type error, yet keeps those
 * keys exact.
 */
import { colors, STORY_INK } from '@/ui/tokens/colors';

export type TonePalette = {
  surface: string;
  border: string;
  text: string;
  /** The placeholder and status lines. */
  muted: string;
  /** The fill of a neutral button. */
  button: string;
  /** The paper clip and the cancel cross. */
  icon: string;
  onButton: string;
  /** The spinner on a neutral button. */
  spinner: 'brand' | 'light';
};

const dark: TonePalette = {
  surface: '#28282f',
  border: '#414149',
  text: '#f3f2f6',
  muted: '#9494a2',
  button: '#3b3b46',
  icon: '#e2def3',
  onButton: '#e2def3',
  spinner: 'light',
};

/**
 * The place of this spread matters: in `story` it comes after `dark` and overrides the button
 * colours, while `storyDark` sets its own `button` after it and keeps only the other two.
 */
const whiteButton = { button: '#FFFFFF', onButton: '#101113', spinner: 'brand' } as const;
const noPill = { surface: 'transparent', border: 'transparent' };

export const composerPalette = {
  light: {
    surface: '#f0f0f5',
    border: '#dddde7',
    text: '#252636',
    muted: '#737383',
    button: '#e1e0ea',
    icon: '#59566e',
    onButton: '#59566e',
    spinner: 'brand',
  },
  dark,
  white: {
    surface: '#FFFFFF',
    border: colors.brandPressed,
    text: '#252636',
    muted: '#565D73',
    button: colors.brand,
    icon: '#565D73',
    onButton: '#FFFFFF',
    spinner: 'light',
  },
  story: { ...dark, ...whiteButton },
  storyLight: {
    ...noPill,
    text: STORY_INK.light,
    muted: '#6B7080',
    button: STORY_INK.light,
    icon: '#6B7080',
    onButton: '#FFFFFF',
    spinner: 'light',
  },
  storyDark: {
    ...noPill,
    ...whiteButton,
    text: STORY_INK.dark,
    muted: '#9AA0AE',
    button: STORY_INK.dark,
    icon: '#9AA0AE',
  },
  storyGlass: {
    ...whiteButton,
    surface: 'rgba(255,255,255,0.12)',
    border: 'rgba(255,255,255,0.22)',
    text: '#FFFFFF',
    muted: 'rgba(255,255,255,0.62)',
    icon: 'rgba(255,255,255,0.85)',
  },
} satisfies Record<string, TonePalette>;

export type ComposerTone = keyof typeof composerPalette;

/**
 * An explicit tone wins over `isDark`: `white` with `isDark` true still gives the white palette.
 * Only an undefined tone falls back to dark or light.
 */
export function tonePalette(tone: ComposerTone | undefined, isDark = false): TonePalette {
  return composerPalette[tone ?? (isDark ? 'dark' : 'light')];
}
