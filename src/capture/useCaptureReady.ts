import { useEffect, useState } from 'react';
import { setLocale } from '@/i18n/locale';
import type { LocaleCode } from '@/i18n/locales';
import { loadAppFonts } from '@/platform/display/appFonts';
import { splash } from '@/platform/display/splash';

/** True once the fonts and the texts of `locale` are there, so that no filmed frame shows a fallback. */
export function useCaptureReady(locale?: LocaleCode): boolean {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    Promise.all([loadAppFonts(), locale && setLocale(locale)]).then(
      () => {
        setReady(true);
        splash.hide();
      },
      // Without its fonts the app stays blank, which the capture tool notices; wrong letters it would film.
      () => {},
    );
  }, [locale]);
  return ready;
}
