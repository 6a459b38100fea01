/*
 * Probes the connection once the boot has failed and returns the lines to display. The effect
 * tracks each probe's outcome and calls `onFallback` when the results led to the other transport.
 * The returned list starts with the build, then the failure if there is one, then the probe lines
 * once they have arrived.
 */
import { useEffect, useState } from 'react';
import { track } from '@/analytics/analytics';
import { isFallbackTransport } from '@/api/transport/fallbackTransport';
import { shortUpdateId } from '@/lib/releaseInfo';
import { APP_RELEASE } from '@/platform/version/appRelease';
import {
  applyFallbackTransport,
  describeProbe,
  FALLBACK_TRANSPORT,
  probeConnection,
  STANDARD_TRANSPORT,
} from './probeConnection';

/** Boot diagnostics for support, and the switch to the fallback transport when only that gets through. */
export function useBootDiagnostics(
  failed: boolean,
  failure: string | null,
  onFallback: () => void,
): string[] {
  const [probes, setProbes] = useState<string[]>([]);

  useEffect(() => {
    if (!failed) return;
    let shown = true;
    void probeConnection().then((results) => {
      const fallback = applyFallbackTransport(results);
      const lines = results.map((result) => [result.name, describeProbe(result)] as const);
      track('boot_probe', { ...Object.fromEntries(lines), fallback });
      if (fallback) onFallback();
      // Only the display depends on the effect still being current; tracking and the fallback go
      // ahead after a cleanup too.
      if (shown) setProbes(lines.map(([, line]) => line));
    });
    return () => {
      shown = false;
      setProbes([]);
    };
  }, [failed, onFallback]);

  const transport = isFallbackTransport() ? FALLBACK_TRANSPORT : STANDARD_TRANSPORT;
  const build = [APP_RELEASE.nativeBuild, shortUpdateId(APP_RELEASE.updateId), transport];
  return [build.join(' · '), ...(failure ? [failure] : []), ...probes];
}
