import { useEffect, useState } from 'react';
import { connectionFailureMessage, unexpectedErrorMessage } from '../../api/errors';
import { notifyFailed } from '../../ui/feedback/saveFeedback';
import { whenIdle } from '../../ui/motion/idleQueue';
import { useStableCallback } from '../../lib/stableCallback';

export type SignInSheet = 'consent' | 'language';

type Props = { open: SignInSheet | null; onClose: () => void };

/** Sheets bring the motion engine along. The sign-in stands without it, and fetches them once it is still. */
const loadSheets = () =>
  Promise.all([import('./consent/AiConsentSheet'), import('../../profile/LanguageSheet')]);

const QUIET_AFTER_MS = 1_500;

export function SignInSheets({ open, onClose }: Props) {
  const [sheets, setSheets] = useState<Awaited<ReturnType<typeof loadSheets>> | null>(null);
  const close = useStableCallback(onClose);
  const missing = sheets === null;

  useEffect(() => {
    if (!missing) return;
    const quiet = setTimeout(
      () => whenIdle(() => void loadSheets().then(setSheets, () => {}), QUIET_AFTER_MS),
      QUIET_AFTER_MS,
    );
    return () => clearTimeout(quiet);
  }, [missing]);

  useEffect(() => {
    if (!missing || open === null) return;
    loadSheets().then(setSheets, () => {
      notifyFailed(connectionFailureMessage('NETWORK') ?? unexpectedErrorMessage(), 'bar');
      close();
    });
  }, [missing, open, close]);

  if (!sheets) return null;
  const [{ default: AiConsentSheet }, { default: LanguageSheet }] = sheets;
  return (
    <>
      <AiConsentSheet visible={open === 'consent'} onClose={onClose} />
      <LanguageSheet name="auth_language" visible={open === 'language'} onClose={onClose} />
    </>
  );
}
