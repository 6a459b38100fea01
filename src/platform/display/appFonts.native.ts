import type { LoadAppFonts, ProvideAppFonts } from './appFonts.types';

/** The fonts are embedded in the app package and available before any code runs. */
export const provideAppFonts: ProvideAppFonts = () => {};

export const loadAppFonts: LoadAppFonts = async () => {};
