import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import type { ConnectRequest } from '@/api/data/connections';
import { t } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { errorCodeOf } from '@/lib/errorCode';
import { apiEnabled } from '@/platform/network/service';
import { useFormFailure } from '@/ui/forms/useFormFailure';
import { success } from '@/ui/tokens/haptics';
import { connectTracked } from '../connect/connectTracked';
import type { Surface } from '../forms/wizardStyles';
import { wizardErrorText, type CustomPlugin } from './customPlugins';
import { connectInDemo } from './customSources';

export type WizardProps = {
  orgId: string;
  pointIds: string[];
  surface: Surface;
  /** Whether leaving would lose input. Keep its identity stable. */
  onDirtyChange: (dirty: boolean) => void;
  onConnected?: () => void;
  onFinish: () => void;
};

export type Wizard<Found> = ReturnType<typeof useSourceWizard<Found>>;

/** What both wizards go through: probe the source, choose from what was found, connect. */
export function useSourceWizard<Found>(
  plugin_id: CustomPlugin,
  props: WizardProps,
  hasInput: boolean,
  /** Of the wizard's kept input. */
  settle: (connected: boolean) => void,
) {
  const { orgId, pointIds, onDirtyChange, onConnected } = props;
  const [busy, run] = useSingleFlight();
  const signalFailure = useFormFailure();
  const [found, setFound] = useState<Found | null>(null);
  const [error, setError] = useState<{ code: string; text: string } | null>(null);
  /** Of the new source, once it is connected. */
  const [bindingIds, setBindingIds] = useState<string[] | null>(null);
  const done = bindingIds !== null;
  const [connecting, setConnecting] = useState(false);

  // Leaving doesn't stop a connection that is under way, so there is nothing to ask.
  const dirty = hasInput && !done && !connecting;
  useEffect(() => onDirtyChange(dirty), [dirty, onDirtyChange]);

  function attempt(action: () => Promise<void>) {
    void run(() => {
      Keyboard.dismiss();
      setError(null);
      return action().then(success, (cause: unknown) => {
        const message = wizardErrorText(cause, plugin_id, t);
        signalFailure(message);
        setError({ code: errorCodeOf(cause), text: message });
      });
    });
  }

  return {
    busy,
    found,
    error,
    done,
    bindingIds,
    locked: busy || done,
    probe: (send: () => Promise<Found>) => attempt(() => send().then(setFound)),

    /** Call when the address or the login is edited: what was found belongs to the old one. */
    reset() {
      setFound(null);
      setError(null);
    },

    connect: (settings: Pick<ConnectRequest, 'credentials' | 'config'>) =>
      attempt(async () => {
        const connect = apiEnabled ? connectTracked : connectInDemo;
        setConnecting(true);
        try {
          setBindingIds(await connect(orgId, { plugin_id, point_ids: pointIds, ...settings }));
        } catch (cause) {
          settle(false);
          throw cause;
        } finally {
          setConnecting(false);
        }
        settle(true);
        onConnected?.();
      }),
  };
}
