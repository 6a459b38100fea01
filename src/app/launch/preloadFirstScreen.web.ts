import { pickLocale } from '@/i18n/locales';
import { loadLanguage } from '@/i18n/messages';
import { AuthScreen, TrainingDemoFlow } from './firstScreens';
import { launchPhase } from './launchPhase';
import './sharedByFirstScreens.web';

/** Metro turns this into a download of the module's chunks. */
declare function __prefetchImport(path: string): void;

/**
 * Imported first: preloads the chunks of the likely first screen while the browser is still evaluating the main
 * bundle. A wrong guess costs only the download.
 */
const SIGNED_IN = 'pelmora.launch.signedIn';

function stored(key: string): string | null {
  try {
    return localStorage.getItem(key);
  } catch {
    return null; // a browser may forbid its storage
  }
}

const likelyLocale = pickLocale([stored('pelmora.locale'), ...navigator.languages]);
loadLanguage(likelyLocale, 'first').catch(() => {});
if (stored(SIGNED_IN)) {
  // Only downloaded: evaluating it now would hold up the token read, and so the first requests.
  __prefetchImport('./SignedInApp');
} else {
  TrainingDemoFlow.preload();
  AuthScreen.preload();
}

launchPhase.subscribe(() => {
  try {
    if (launchPhase.get() === 'app') localStorage.setItem(SIGNED_IN, '1');
    else localStorage.removeItem(SIGNED_IN);
  } catch {}
});
