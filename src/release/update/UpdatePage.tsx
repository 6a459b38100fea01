/*
 * Shows the update view inside a web page and carries messages both ways. The view goes in with
 * the config and again as a 'mode' message when it changes; the page sends back its first frame,
 * button presses, errors and animation states. Those states drive the haptics, whose timers run
 * outside the page, so they have to be stopped separately when the app goes to the background or
 * this component unmounts.
 */
import { useEffect, useRef, useState } from 'react';
import { StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import type { PageMessage, UpdateView } from '@/lib/pages/releasePage';
import { splash } from '@/platform/display/splash';
import { onAppActiveChange } from '@/ui/timing/appActive';
import { CSS, JS } from '@/web/bundled/releaseUpdate';
import { pageInsets } from '../page/pageInsets';
import { ReleaseWebView, type ReleaseWebViewHandle } from '../page/ReleaseWebView';
import { playLiftoff, playSpace, stopLiftoff } from './liftoff';
import { BACKDROP } from './PlainScreen';

type Props = { view: UpdateView; onPress: () => void; onFailed: () => void };

/** The animated page of the forced update. It hides the splash screen once it has a frame to show. */
export function UpdatePage({ view, onPress, onFailed }: Props) {
  const t = useT();
  const page = useRef<ReleaseWebViewHandle>(null);
  const [isShown, setShown] = useState(false);

  useEffect(() => page.current?.post({ t: 'mode', view }), [view]);

  useEffect(() => {
    if (isShown) splash.hide();
  }, [isShown]);

  // The effect returns stopLiftoff itself as the cleanup: nothing runs on mount, and haptics still
  // waiting are cancelled on unmount.
  useEffect(() => stopLiftoff, []);
  useEffect(
    () =>
      onAppActiveChange((active) => {
        page.current?.post({ t: 'pause', on: !active });
        if (active) page.current?.post({ t: 'reset' });
        else stopLiftoff();
      }),
    [],
  );

  function onPageMessage(message: PageMessage) {
    if (message.t === 'shown') setShown(true);
    if (message.t === 'act') onPress();
    // Only an error before the first frame hands over to the parent; a page already on display
    // stays.
    if (message.t === 'error' && !isShown) onFailed();
    if (message.t !== 'state') return;
    if (message.where === 'launch') playLiftoff();
    else if (message.where === 'space') playSpace();
    else stopLiftoff();
  }

  const strings = {
    'release.update.badge': t('release.update.badge'),
    'release.update.title': t('release.update.title'),
  };

  return (
    <>
      <StatusBar barStyle="light-content" />
      <ReleaseWebView
        ref={page}
        page={{ name: 'update', CSS, JS }}
        title={t('release.update.title')}
        config={{ strings, ...pageInsets(initialWindowMetrics?.insets), view }}
        background={BACKDROP}
        onPageMessage={onPageMessage}
        onFailed={onFailed}
      />
    </>
  );
}
