import { useEffect, useState } from 'react';
import { CODE_LENGTH, codeDigits, cooldownSecondsOf } from '@/api/account/mailedCode';
import { string } from '@/api/reply';
import { useT } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { isValidEmail } from '@/lib/emailAddress';
import { sessionGuard } from '@/lib/state/sessionReset';
import { createPersisted } from '@/platform/storage/persisted';
import { confirmEmailChange, requestEmailChange } from '@/session/me';
import { notifySaved, saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { useCountdown } from '@/ui/timing/useCountdown';
import { failure } from '@/ui/tokens/haptics';

/**
 * The address that got a code. The service remembers only its newest, so the code page keeps to it. It outlives the
 * sheet and a reload: whoever comes back from their mail gets no other code for a while.
 */
const codeSentTo = createPersisted('pelmora.profile.emailCodeSentTo', {
  lifetime: 'session',
  fallback: '',
  parse: string,
  plainText: true,
});

type Inputs = { isOpen: boolean; onCodeSent: () => void; onChanged: () => void };

/** Changing the e-mail address: the new one gets a code, which proves that it is the user's. */
export function useEmailChange({ isOpen, onCodeSent, onChanged }: Inputs) {
  const t = useT();
  const [typed, setTyped, settle] = useKeptInput('newEmail', '', isOpen);
  const address = codeSentTo.useValue();
  const [code, setCode] = useState('');
  const [refused, setRefused] = useState(false);
  const [resendIn, waitToResend] = useCountdown();
  useEffect(() => void codeSentTo.load(), []);
  const [sending, runSend] = useSingleFlight();
  const [checking, runCheck] = useSingleFlight();

  async function send(to: string) {
    const isSameSession = sessionGuard();
    const { ok, ...outcome } = await saveWithFeedback(() => requestEmailChange(to), {});
    if (!isSameSession()) return;
    const wait = 'value' in outcome ? outcome.value : cooldownSecondsOf(outcome.error);
    if (wait > 0) waitToResend(wait);
    if (ok) clearCode();
    // Within the cooldown the last code still holds.
    if (ok || (wait > 0 && to === address)) {
      void codeSentTo.set(to);
      onCodeSent();
    }
  }

  async function check(digits: string) {
    const isSameSession = sessionGuard();
    const outcome = await saveWithFeedback(() => confirmEmailChange(digits, address), {});
    // After a failure the code stays, to be sent again.
    if (!outcome.ok || !isSameSession()) return;
    if (outcome.value) {
      settle(true);
      setTyped('');
      notifySaved(t('profile.emailChanged'));
      return onChanged();
    }
    failure();
    setCode('');
    setRefused(true);
  }

  function clearCode() {
    setCode('');
    setRefused(false);
  }

  return {
    typed,
    setTyped,
    isValid: isValidEmail(typed),
    address,
    code,
    isComplete: code.length === CODE_LENGTH,
    refused,
    /** The seconds until another code may be asked for. */
    resendIn,
    sending,
    checking,
    submitAddress() {
      if (isValidEmail(typed)) void runSend(() => send(typed.trim()));
    },
    resend: () => void runSend(() => send(address)),
    typeCode(text: string) {
      // A field that can't be edited would lose the keyboard.
      if (checking) return;
      const digits = codeDigits(text);
      setCode(digits);
      if (digits !== '') setRefused(false);
      if (digits.length === CODE_LENGTH && digits !== code) void runCheck(() => check(digits));
    },
    submitCode: () => void runCheck(() => check(code)),
  };
}

export type EmailChange = ReturnType<typeof useEmailChange>;
