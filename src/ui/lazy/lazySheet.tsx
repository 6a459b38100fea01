import { createElement, useEffect, useEffectEvent, type ComponentType } from 'react';
import { t } from '@/i18n/translate';
import { OutdatedPage } from '@/platform/version/outdatedPage';
import { ErrorBoundary } from '../failure/ErrorBoundary';
import { notifyFailed } from '../feedback/saveFeedback';
import { lazyModule } from './lazyModule';
import { withAllTexts } from './withAllTexts';

type LazyProps = {
  /** Fetches the code unless it is there already. */
  wanted: boolean;
  /** It could not be fetched or threw while rendering, and a toast has said so: set it to closed. */
  onMissing: () => void;
};

type SheetProps = { visible: boolean; onClose: () => void };

/** A sheet that is opened by `visible` and closed by `onClose` needs neither. */
type PropsOfLazy<Props> = Props & (Props extends SheetProps ? Partial<LazyProps> : LazyProps);

/**
 * A sheet, a menu or anything else that opens over a screen, fetched when it is first wanted or earlier with
 * `preload`. Once loaded it stays mounted, so that it can animate out.
 */
export function lazySheet<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
) {
  const { useModule, load: loadModule, preload } = lazyModule(withAllTexts(load));

  function LazySheet({ wanted: given, onMissing, ...rest }: Partial<LazyProps>) {
    const module = useModule();
    const props = rest as Props & Partial<SheetProps>;
    const wanted = given ?? props.visible ?? false;
    const close = onMissing ?? props.onClose;

    function giveUp(message: string) {
      if (!wanted) return;
      notifyFailed(message);
      close?.();
    }
    const onLoadFailed = useEffectEvent((error: unknown) =>
      giveUp(t(error instanceof OutdatedPage ? 'failure.outdated' : 'common.networkError')),
    );
    useEffect(() => {
      if (wanted) loadModule().catch((error: unknown) => onLoadFailed(error));
    }, [wanted]);

    if (!module) return null;
    return (
      <ErrorBoundary
        where="sheet_render"
        resetKey={wanted}
        fallback={() => null}
        onError={() => giveUp(t('common.unexpectedError'))}
      >
        {createElement(module.default, props)}
      </ErrorBoundary>
    );
  }

  return Object.assign(LazySheet as ComponentType<PropsOfLazy<Props>>, { preload });
}
