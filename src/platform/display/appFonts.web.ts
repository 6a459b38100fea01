import golosRegular from '../../../assets/fonts/GolosText_400Regular.woff2';
import golosMedium from '../../../assets/fonts/GolosText_500Medium.woff2';
import golosSemiBold from '../../../assets/fonts/GolosText_600SemiBold.woff2';
import golosBold from '../../../assets/fonts/GolosText_700Bold.woff2';
import unboundedSemiBold from '../../../assets/fonts/Unbounded_600SemiBold.woff2';
import unboundedBold from '../../../assets/fonts/Unbounded_700Bold.woff2';
import type { LoadAppFonts, ProvideAppFonts } from './appFonts.types';

const FACES: Record<string, string> = {
  GolosText_400Regular: golosRegular,
  GolosText_500Medium: golosMedium,
  GolosText_600SemiBold: golosSemiBold,
  GolosText_700Bold: golosBold,
  Unbounded_600SemiBold: unboundedSemiBold,
  Unbounded_700Bold: unboundedBold,
};

/** Nothing waits for the fonts: on a slow connection text first renders in the browser's fallback font. */
export const provideAppFonts: ProvideAppFonts = () => {
  const style = document.createElement('style');
  style.textContent = Object.entries(FACES)
    .map(
      ([family, url]) =>
        `@font-face{font-family:${family};src:url(${url}) format("woff2");font-display:swap}`,
    )
    .join('');
  document.head.append(style);
};

export const loadAppFonts: LoadAppFonts = async () => {
  await Promise.all(Object.keys(FACES).map((family) => document.fonts.load(`16px ${family}`)));
};
