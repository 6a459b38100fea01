import { createElement, useEffect, useEffectEvent, type ComponentType } from 'react';
import { t } from '../../i18n/translate';
import { createStore } from '../../lib/store';
import { notifyFailed } from '../feedback/saveFeedback';
import { withAllTexts } from './withAllTexts';

type LazyProps = {
  /** Fetches the piece unless it is there already. */
  wanted: boolean;
  /** It could not be fetched, and the person has been told. */
  onMissing: () => void;
};

/**
 * A sheet, a menu or another piece that opens from a screen, fetched when somebody first wants it or ahead of that
 * with `preload`. Once it is there it is always drawn, so that it can also leave by itself.
 */
export function lazySheet<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
) {
  const loaded = createStore<{ default: ComponentType<Props> } | null>(null);

  async function fetch() {
    if (!loaded.get()) loaded.set(await withAllTexts(load)());
  }

  function LazySheet({ wanted, onMissing, ...props }: Props & LazyProps) {
    const module = loaded.useValue();
    const giveUp = useEffectEvent(() => {
      notifyFailed(t('common.networkError'));
      onMissing();
    });
    useEffect(() => {
      if (wanted) fetch().catch(() => giveUp());
    }, [wanted]);
    return module && createElement(module.default, props as unknown as Props);
  }

  return Object.assign(LazySheet, { preload: () => void fetch().catch(() => {}) });
}
