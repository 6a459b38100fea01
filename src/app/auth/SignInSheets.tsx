/*
 * Mounts two lazily loaded sheets and makes visible the one that open names, or neither when it is
 * null. One value governs both, so they are never asked to show together.
 */
import { useEffect } from 'react';
import { lazySheet } from '@/ui/lazy/lazySheet';
import { whenQuiet } from '@/ui/timing/idleQueue';

export type SignInSheet = 'consent' | 'language';

type Props = { open: SignInSheet | null; onClose: () => void };

const AiConsentSheet = lazySheet(() => import('./consent/AiConsentSheet'));
const LanguageSheet = lazySheet(() => import('@/profile/LanguageSheet'));

function preloadSheets() {
  AiConsentSheet.preload();
  LanguageSheet.preload();
}

/** Sheets need Reanimated, which the sign-in does without: they are preloaded once it is idle. */
export function SignInSheets({ open, onClose }: Props) {
  // What whenQuiet returns serves as the effect's cleanup on unmounting.
  useEffect(() => whenQuiet(preloadSheets), []);

  const propsOf = (sheet: SignInSheet) => ({
    visible: open === sheet,
    onClose,
  });
  return (
    <>
      <AiConsentSheet {...propsOf('consent')} />
      <LanguageSheet name="auth_language" {...propsOf('language')} />
    </>
  );
}
