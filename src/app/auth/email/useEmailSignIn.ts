import { useEffect, useRef, useState } from 'react';
import { CODE_LENGTH, codeDigits } from '@/api/account/mailedCode';
import { apiEnabled } from '@/platform/network/service';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { useCountdown } from '@/ui/timing/useCountdown';
import { failure, success, tap } from '@/ui/tokens/haptics';
import { checkCode, sendCode } from './emailCode';

/** How long the error and success states are shown. */
const REFUSED_MS = 900;
const ACCEPTED_MS = 550;

export type CodeState = 'idle' | 'checking' | 'error' | 'success';

/** Signing in by a code from an e-mail: first the address, then the code. */
export function useEmailSignIn(onDone: (hasOrgs: boolean) => void) {
  const [step, setStep] = useState<'email' | 'code'>('email');
  const [email, setEmail] = useState('');
  const [code, setCode] = useState('');
  const [codeState, setCodeState] = useState<CodeState>('idle');
  const [refusals, setRefusals] = useState(0);
  const [resendIn, waitToResend] = useCountdown();
  /** The address that a code is being sent to. */
  const sendingTo = useRef<string | null>(null);
  const checking = useRef(false);
  const address = email.trim();

  useEffect(() => {
    if (codeState !== 'error') return;
    const gone = setTimeout(() => setCode(''), REFUSED_MS);
    return () => clearTimeout(gone);
  }, [codeState]);

  async function requestCode() {
    if (!apiEnabled || sendingTo.current === address) return;
    sendingTo.current = address;
    const { wait, failure: message } = await sendCode(address);
    // Stale: the address has changed meanwhile.
    if (sendingTo.current !== address) return;
    sendingTo.current = null;
    if (message) notifyFailed(message, 'bar');
    waitToResend(wait);
  }

  /** One check at a time: of two, the later answer would decide who is signed in. */
  async function verify(digits: string) {
    if (checking.current) return;
    checking.current = true;
    setCodeState('checking');
    const verdict = await checkCode(address, digits);
    checking.current = verdict !== 'wrong' && 'hasOrgs' in verdict;
    if (verdict === 'wrong') {
      failure();
      setCodeState('error');
      setRefusals((count) => count + 1);
    } else if ('failure' in verdict) {
      notifyFailed(verdict.failure, 'bar');
      setCode('');
      setCodeState('idle');
    } else {
      success();
      setCodeState('success');
      // Not cleared on unmount: the session has started either way.
      setTimeout(() => onDone(verdict.hasOrgs), ACCEPTED_MS);
    }
  }

  const locked = codeState === 'checking' || codeState === 'success';

  return {
    step,
    email,
    address,
    code,
    codeState,
    /** How many codes were refused. */
    refusals,
    /** The seconds until another code may be asked for. */
    resendIn,
    /** The code can't be edited while it is being verified. */
    locked,
    setEmail,
    submitEmail() {
      waitToResend(0);
      void requestCode();
      setStep('code');
    },
    typeCode(text: string) {
      if (locked) return;
      // What is typed after a refused code begins the next one.
      const typed = codeState === 'error' && text.startsWith(code) ? text.slice(code.length) : text;
      const digits = codeDigits(typed);
      setCode(digits);
      if (digits !== '') setCodeState('idle');
      if (digits.length === CODE_LENGTH) void verify(digits);
    },
    resend() {
      tap();
      setCode('');
      setCodeState('idle');
      void requestCode();
    },
    changeEmail() {
      tap();
      setCode('');
      setCodeState('idle');
      waitToResend(0);
      setStep('email');
    },
  };
}

export type EmailSignIn = ReturnType<typeof useEmailSignIn>;
