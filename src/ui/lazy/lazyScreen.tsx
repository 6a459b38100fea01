import { createElement, useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { OutdatedPage } from '@/platform/version/outdatedPage';
import { ErrorBoundary } from '../failure/ErrorBoundary';
import { ScreenFailure } from '../failure/ScreenFailure';
import { lazyModule } from './lazyModule';
import { withAllTexts } from './withAllTexts';

const RETRY_MS = 2_000;

type Options<Props> = {
  /** For a small part of a screen, with no room for a message: `waiting` is also shown after a failure. */
  inline?: boolean;
  /** Wraps the loading and failure states, to give them a header with a way back. */
  frame?: (state: ReactNode, props: Props) => ReactNode;
};

/**
 * A screen whose code is fetched when it is first shown, or earlier with `preload`. It shows `waiting` meanwhile,
 * and a message with a retry button when the code can't be fetched or throws while rendering.
 */
export const lazyScreen: typeof firstScreen = (load, waiting, options) =>
  firstScreen(withAllTexts(load), waiting, options);

/** `lazyScreen` for what a cold start shows: its texts are in the language's first part, so it waits for no others. */
export function firstScreen<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  waiting: ReactNode = null,
  { inline = false, frame = (state) => state }: Options<Props> = {},
) {
  const { useModule, load: loadModule, preload } = lazyModule(load);

  function LazyScreen(props: Props) {
    const module = useModule();
    const show = (failure: ReactNode) => frame(failure && !inline ? failure : waiting, props);
    if (!module) return <Loading load={loadModule} show={show} />;
    return (
      <ErrorBoundary
        where="screen_render"
        fallback={(retry) => show(<ScreenFailure cause="crash" onRetry={retry} />)}
      >
        {createElement(module.default, props)}
      </ErrorBoundary>
    );
  }

  return Object.assign(LazyScreen, { preload });
}

type LoadingProps = { load: () => Promise<void>; show: (failure: ReactNode) => ReactNode };

/** Keeps trying for as long as it is mounted, so the screen appears by itself once the connection is back. */
function Loading({ load, show }: LoadingProps) {
  const [status, setStatus] = useState<'loading' | 'failed' | 'retrying'>('loading');
  const [cause, setCause] = useState<'load' | 'outdated'>('load');
  const [retries, setRetries] = useState(0);

  useEffect(() => {
    let active = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    function attempt() {
      load().catch((error: unknown) => {
        if (!active) return;
        setCause(error instanceof OutdatedPage ? 'outdated' : 'load');
        setStatus('failed');
        timer = setTimeout(attempt, RETRY_MS);
      });
    }
    attempt();
    return () => {
      active = false;
      clearTimeout(timer);
    };
  }, [load, retries]);

  function retry() {
    setStatus('retrying');
    setRetries(retries + 1);
  }

  return show(
    status !== 'loading' && (
      <ScreenFailure cause={cause} busy={status === 'retrying'} onRetry={retry} />
    ),
  );
}
