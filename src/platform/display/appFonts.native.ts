import type { ProvideAppFonts } from './appFonts.types';

/** The app package holds the faces; they stand before any code runs. */
export const provideAppFonts: ProvideAppFonts = () => {};
