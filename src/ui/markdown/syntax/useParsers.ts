import { useEffect } from 'react';
import { createStore } from '../../../lib/store';
import type { parserFor } from './parser';

type Parsers = { parserFor: typeof parserFor } | 'loading' | 'failed';

const parsers = createStore<Parsers>('loading');

/** The parser is heavy and no first screen needs it, so it is fetched for the first text that does. */
export function useParsers(): Parsers {
  const current = parsers.useValue();
  useEffect(() => {
    if (typeof parsers.get() === 'string') {
      import('./parser').then(parsers.set, () => parsers.set('failed'));
    }
  }, []);
  return current;
}
