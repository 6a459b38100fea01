import { useState } from 'react';
import { track } from '@/analytics/analytics';
import { t } from '@/i18n/translate';
import { announce } from '@/platform/accessibility/announce';
import { failure, tap } from '@/ui/tokens/haptics';

/** The consent to share data with AI services, without which nobody signs in. */
export function useConsent() {
  const [given, setGiven] = useState(true);
  const [missing, setMissing] = useState(false);
  const [shakes, setShakes] = useState(0);

  return {
    given,
    /** The user tried to continue without it. */
    missing,
    /** Counts those attempts, to replay the shake. */
    shakes,
    toggle() {
      tap();
      setGiven(!given);
      if (!given) setMissing(false);
    },
    /** Whether a sign-in may begin; says what is missing when it may not. */
    allows(method: 'email' | 'telegram'): boolean {
      if (given) return true;
      failure();
      setMissing(true);
      setShakes(shakes + 1);
      announce(t('onb.auth.aiConsentRequired'));
      track('auth_consent_blocked', { method });
      return false;
    },
  };
}

export type Consent = ReturnType<typeof useConsent>;
