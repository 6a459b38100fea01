import { useState } from 'react';
import { unexpectedErrorMessage } from '../api/errors';
import { notifyFailed } from '../ui/feedback/saveFeedback';
import { tap } from '../ui/tokens/haptics';

/** `false` refuses the message: it stays in the composer, and no error shows. */
export type SendResult = boolean | void;

/** Runs one send at a time. `sending` is true only while an asynchronous one is pending. */
export function useSend() {
  const [sending, setSending] = useState(false);
  const [send] = useState(() => createSend(setSending));
  return { sending, send };
}

function createSend(setSending: (sending: boolean) => void) {
  // The second press of a double tap can come before `sending` has rendered.
  let pending = false;

  return async function send(deliver: () => SendResult | Promise<SendResult>, onSent: () => void) {
    if (pending) return;
    tap();
    try {
      let result = deliver();
      if (typeof result === 'object') {
        pending = true;
        setSending(true);
        result = await result;
      }
      if (result !== false) onSent();
    } catch {
      notifyFailed(unexpectedErrorMessage(), 'bar');
    } finally {
      pending = false;
      setSending(false);
    }
  };
}
