import { createElement, useEffect, useEffectEvent } from 'react';
import { t } from '../../../i18n/translate';
import { createStore } from '../../../lib/store';
import { notifyFailed } from '../../feedback/saveFeedback';
import type { SheetProps } from '../Sheet';
import type { SheetWindow } from './SheetWindow';

const loaded = createStore<{ SheetWindow: typeof SheetWindow } | null>(null);

async function load() {
  if (!loaded.get()) loaded.set(await import('./SheetWindow'));
}

/** Gestures and springs weigh much and no first screen needs them, so they come with the first sheet. */
export function LazySheetWindow(props: SheetProps) {
  const module = loaded.useValue();

  const giveUp = useEffectEvent(() => {
    notifyFailed(t('common.networkError'));
    props.onClose();
  });
  useEffect(() => {
    load().catch(() => giveUp());
  }, []);

  return module && createElement(module.SheetWindow, props);
}

const QUIET_MS = 2500;

/** A screen with a sheet gets it ready once it has itself come to rest. */
export function useSheetAhead() {
  useEffect(() => {
    const quiet = setTimeout(() => load().catch(() => {}), QUIET_MS);
    return () => clearTimeout(quiet);
  }, []);
}
