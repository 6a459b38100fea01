/*
 * Lays the tour page over the app, nearly transparent and untouchable until the page reports its
 * first frame, and then fades it in. Finishing, an error, a failed load and a permitted back press
 * all go through closeWhatsNew; the host then sets leaving, and the screen fades out before it is
 * unmounted. While it is visible, whatsNewCovers tells the rest of the app.
 */
import { useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import type { PageMessage } from '@/lib/pages/releasePage';
import { useBackKey } from '@/ui/navigation/useBackKey';
import { onAppActiveChange } from '@/ui/timing/appActive';
import { success, tap } from '@/ui/tokens/haptics';
import { CSS, JS } from '@/web/bundled/releaseWhatsNew';
import { pageInsets } from '../page/pageInsets';
import { ReleaseWebView, type ReleaseWebViewHandle } from '../page/ReleaseWebView';
import { whatsNewStrings } from './pageStrings';
import { closeWhatsNew, whatsNewCovers } from './whatsNew';

/**
 * Must stay below the host's 500 ms of lingering, or the screen would be unmounted in the middle
 * of its fade.
 */
const FADE_MS = 220;

/** At 0 the page would not be painted, and so never report its first frame. */
const INVISIBLE = 0.01;

type Props = { closable: boolean; leaving: boolean };

export default function WhatsNewScreen({ closable, leaving }: Props) {
  const t = useT();
  const insets = useSafeAreaInsets();
  const page = useRef<ReleaseWebViewHandle>(null);
  const [strings] = useState(whatsNewStrings);
  const [isShown, setShown] = useState(false);

  useEffect(
    () => onAppActiveChange((active) => page.current?.post({ t: 'pause', on: !active })),
    [],
  );

  // A tour that is not closable ignores the press here, so it has to be finished on its page.
  useBackKey(!leaving, () => {
    if (closable) closeWhatsNew();
  });

  function onPageMessage({ t: type }: PageMessage) {
    if (type === 'shown') setShown(true);
    if (type === 'slide') tap();
    if (type === 'done') success();
    // Closing also records a pending release as seen, so after an error the tour does not come
    // back by itself.
    if (type === 'done' || type === 'error') closeWhatsNew();
  }

  const isVisible = isShown && !leaving;
  // The cleanup resets the flag on unmount, so it can't stay true without a screen.
  useEffect(() => {
    whatsNewCovers.set(isVisible);
    return () => whatsNewCovers.set(false);
  }, [isVisible]);
  const fade = useAnimatedStyle(() => ({
    opacity: withTiming(isVisible ? 1 : INVISIBLE, { duration: FADE_MS }),
  }));

  return (
    <Animated.View
      role="dialog"
      aria-label={t('release.broadcast.button')}
      aria-modal
      style={[StyleSheet.absoluteFill, !isShown && styles.untouchable, fade]}
    >
      {isVisible && <StatusBar barStyle="light-content" />}
      <ReleaseWebView
        ref={page}
        page={{ name: 'whatsnew', CSS, JS }}
        title={t('release.broadcast.button')}
        config={{ strings, ...pageInsets(insets), closable }}
        background="#fff"
        onPageMessage={onPageMessage}
        onFailed={closeWhatsNew}
      />
    </Animated.View>
  );
}

/**
 * Applies only before the first frame. A leaving screen still takes touches, which keeps a second
 * tap from reaching the app below.
 */
const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
