/*
 * Ties the sign-in controller to a screen: it resumes a stored challenge on mount, polls while
 * there is one, and calls `onDone` once a confirmed sign-in has been shown in the foreground. The
 * state lives in the controller's store; `hasOrgs` turning non-null starts the hand-over, and
 * setting it back to null ends it.
 */
import { useEffect, useState } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useAppActive } from '@/ui/timing/appActive';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { createTelegramLogin, TELEGRAM_POLL_MS } from './telegramLogin';

/** How long the success state shows before the app opens. */
const SUCCESS_MS = 550;

export function useTelegramLogin(onDone: (hasOrgs: boolean) => void) {
  const [telegram] = useState(createTelegramLogin);
  const { status, openFailed, challenge, hasOrgs } = telegram.login.useValue();
  const active = useAppActive();
  const handOver = useStableCallback(onDone);

  useEffect(() => {
    void telegram.resume();
    return telegram.leave;
  }, [telegram]);

  useForegroundPoll(telegram.poll, {
    enabled: challenge !== null,
    intervalMs: TELEGRAM_POLL_MS,
    restartKey: challenge?.id,
  });

  // Only in the foreground: a user still in Telegram would miss the success state.
  useEffect(() => {
    if (hasOrgs === null || !active) return;
    const timer = setTimeout(() => {
      telegram.handedOver();
      handOver(hasOrgs);
    }, SUCCESS_MS);
    // Leaving the foreground during the 550 ms cancels the timer, and coming back starts it from
    // zero.
    return () => clearTimeout(timer);
  }, [hasOrgs, active, telegram, handOver]);

  const { start, cancel, openBot } = telegram;
  return { status, openFailed, botUrl: challenge?.botUrl ?? null, start, cancel, openBot };
}
