import { useEffect, useState } from 'react';
import { lazyModule } from '../../lazy/lazyModule';
import type { parserFor } from './parser';

type Parsers = { parserFor: typeof parserFor } | 'loading' | 'failed';

const { useModule, load, preload } = lazyModule(() => import('./parser'));

export const preloadParsers = preload;

/** The parser is heavy and no first screen needs it, so it is fetched for the first text that does. */
export function useParsers(): Parsers {
  const [failed, setFailed] = useState(false);
  useEffect(() => void load().catch(() => setFailed(true)), []);
  return useModule() ?? (failed ? 'failed' : 'loading');
}
