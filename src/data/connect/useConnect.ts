/*
 * Runs one connection attempt and keeps its status for the form. connect sets "busy", then goes to
 * the service or, without an API, to a timed local probe; both end in finish, which updates the
 * status and notifies the caller. Failures become an outcome with a message, so the form has one
 * path for either result.
 */
import { useState } from 'react';
import type { ConnectRequest } from '@/api/data/connections';
import { unexpectedErrorMessage } from '@/api/errors';
import { t } from '@/i18n/translate';
import { sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { buildSettings } from '@/platform/version/buildSettings';
import { saveErrorMessage } from '@/ui/feedback/saveFeedback';
import { useFormFailure } from '@/ui/forms/useFormFailure';
import { useTimers } from '@/ui/timing/timers';
import { success, tap } from '@/ui/tokens/haptics';
import type { SystemEntry } from '../catalogue/systemEntry';
import { useSysName } from '../catalogue/systemTexts';
import { DEMO_PROBE_MS } from '../connections/demoSources';
import { settingsErrorText } from '../forms/settingsErrorText';
import { connectTracked } from './connectTracked';

/**
 * Time for the success note to be read before onDone is called.
 */
const DONE_AFTER_MS = 950;

export type Connected = { pointIds: string[]; historyFrom: string };

/**
 * Shared by the live and the offline path, so finish need not know which one ran.
 */
type Outcome = { kind: 'ok'; from: string } | { kind: 'error'; message: string };
export type ConnectStatus = { kind: 'idle' } | { kind: 'busy' } | Outcome;

export type ConnectOptions = {
  sys: SystemEntry;
  orgId?: string | null;
  /** For a system that the caller has connected already: the year its history starts, or "". */
  connectedFrom?: string | null;
  onConnected: (result: Connected) => void;
  /** Shortly after a success, once its note has been seen. */
  onDone: () => void;
  onBusyChange?: (busy: boolean) => void;
};

export function useConnect({
  sys,
  orgId,
  connectedFrom,
  onConnected,
  onDone,
  onBusyChange,
  onSettled,
}: ConnectOptions & { onSettled: (connected: boolean) => void }) {
  const name = useSysName()(sys);
  const timers = useTimers();
  const signalFailure = useFormFailure();
  // Read at the first render only. Null and undefined start idle, while an empty string counts as
  // connected with no known year.
  const [status, setStatus] = useState<ConnectStatus>(
    connectedFrom == null ? { kind: 'idle' } : { kind: 'ok', from: connectedFrom },
  );

  function connect(request: ConnectRequest, pointIds: string[]) {
    // Taken before the request starts, so that finish can tell whether the session has changed
    // since.
    const isSameSession = sessionGuard();

    // A result from an earlier session is dropped whole, with no status change or callback. On
    // success onConnected is called at once and onDone only after the delay; on an error neither
    // is.
    function finish(outcome: Outcome) {
      if (!isSameSession()) return;
      onSettled(outcome.kind === 'ok');
      setStatus(outcome);
      onBusyChange?.(false);
      if (outcome.kind === 'error') return signalFailure(outcome.message);
      success();
      onConnected({ pointIds, historyFrom: outcome.from });
      timers.later(onDone, DONE_AFTER_MS);
    }

    tap();
    setStatus({ kind: 'busy' });
    onBusyChange?.(true);
    // No catch is needed for a refused request, as send turns it into an error outcome.
    if (apiEnabled) void send(orgId, request, name).then(finish);
    else timers.later(() => finish(demoProbe(sys, request, name)), DEMO_PROBE_MS);
  }

  return { status, connect };
}

async function send(
  orgId: string | null | undefined,
  request: ConnectRequest,
  name: string,
): Promise<Outcome> {
  // Without an organisation nothing is sent, and the attempt ends as an ordinary error.
  if (!orgId) return { kind: 'error', message: unexpectedErrorMessage() };
  try {
    await connectTracked(orgId, request);
    // The live path reports no starting year, so the note uses its wording without one.
    return { kind: 'ok', from: '' };
  } catch (error) {
    // The specific text for the system comes first; the general save message steps in when there
    // is none.
    return { kind: 'error', message: settingsErrorText(error, name, t) ?? saveErrorMessage(error) };
  }
}

/**
 * Stands in for the service when there is no API, judging only what was typed.
 */
function demoProbe(
  { creds, historyFrom }: SystemEntry,
  { credentials }: ConnectRequest,
  name: string,
): Outcome {
  // A credential without a secure flag counts as not secret, and an absent value becomes an empty
  // string.
  const typed = (secret: boolean) =>
    creds
      .filter(({ secure = false }) => secure === secret)
      .map(({ key }) => credentials[key]?.trim() ?? '');
  // Secrets are compared in their exact case after trimming; the login check below ignores case.
  // The secret is tested first, so its message wins when both match.
  if (typed(true).includes(buildSettings.offlineRejectedPassword))
    return { kind: 'error', message: t('onb.connect.errAuth', { name }) };
  const refused = buildSettings.offlineRefusedLogin.toLowerCase();
  if (typed(false).some((value) => value.toLowerCase() === refused))
    return { kind: 'error', message: t('onb.connect.errRights', { name }) };
  return { kind: 'ok', from: historyFrom };
}
