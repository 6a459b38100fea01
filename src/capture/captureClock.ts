import { useEffect, useState } from 'react';
import { pageParameter } from '@/platform/system/launchSettings';

/** Absent stays absent; anything that is not a finite number counts as 0. */
export function parseTime(parameter: string | null): number | undefined {
  if (parameter === null) return undefined;
  return Number.isFinite(Number(parameter)) ? Number(parameter) : 0;
}

/** Puts a value where a capture tool can reach it; returns its removal. */
export function exposeGlobal(name: `__${string}`, value: unknown): () => void {
  Reflect.set(globalThis, name, value);
  return () => void Reflect.deleteProperty(globalThis, name);
}

/** A time in ms that a capture tool sets: by the page's `time` parameter, then through a global function. */
export function useCaptureClock(entryPoint: `__${string}`): number | undefined {
  const [time, setTime] = useState(() => parseTime(pageParameter('time')));
  useEffect(() => exposeGlobal(entryPoint, setTime), [entryPoint]);
  return time;
}
