/*
 * Mounts a widget's HTML in a web view and gives it the height that the page itself reports. The
 * view waits for its turn, and after a load the page is asked for its height. The first height
 * message sets the size, removes the placeholder and starts the fade-in; later messages resize the
 * view or play haptics.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { DocumentView } from '@/platform/webView/documentView';
import type { DocumentViewHandle } from '@/platform/webView/documentView.types';
import { Private } from '@/ui/feedback/Private';
import { light, press, selection } from '@/ui/tokens/haptics';
import { absoluteFill } from '@/ui/tokens/shape';
import { AnswerWidgetPlaceholder, PLACEHOLDER_HEIGHT } from './AnswerWidgetPlaceholder';
import { useWebViewTurn } from './useWebViewTurn';
import { buildAnswerWidgetDocument } from './widgetDocument';
import { parseWidgetMessage } from './widgetMessage';

/** The answer card's side padding, which a carousel may scroll under. */
export const WIDGET_BLEED = 16;

const FADE_IN_MS = 260;
/**
 * The && makes a page that has not defined the function yield undefined instead of throwing.
 */
const ASK_FOR_HEIGHT = 'window.__agentWidgetHeight&&window.__agentWidgetHeight()';

type Props = {
  html: string;
  data: unknown;
  accent: string | null;
  label: string | null;
  onRemoved: () => void;
};

/** A web view as tall as its page says, behind a loading card until it has said so. */
export function AnswerWidgetIsland({ html, data, accent, label, onRemoved }: Props) {
  const hasTurn = useWebViewTurn();
  const view = useRef<DocumentViewHandle>(null);
  // A ref and not state, because the callbacks need the current value at once and nothing drawn
  // depends on it.
  const isReloading = useRef(false);
  const [size, setSize] = useState<{ h: number; bleed: boolean } | null>(null);
  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const page = buildAnswerWidgetDocument(html, data, accent);

  function onMessage(text: string) {
    const message = parseWidgetMessage(text);
    if (message?.type === 'height') {
      // Only the first height starts the fade. `size` is still null then, and later heights just
      // change the size.
      if (!size) opacity.set(withTiming(1, { duration: FADE_IN_MS }));
      setSize(message);
    } else if (message?.kind === 'light') light();
    else if (message?.kind === 'medium') press();
    else if (message) selection();
  }

  return (
    <Private style={[{ height: size?.h ?? PLACEHOLDER_HEIGHT }, size?.bleed && styles.bleed]}>
      {!size && (
        <View style={styles.cover}>
          <AnswerWidgetPlaceholder caption={label} />
        </View>
      )}
      {hasTurn && (
        <Animated.View style={[absoluteFill, fade]}>
          <DocumentView
            ref={view}
            testID="answer-widget"
            html={page}
            title={label ?? undefined}
            onMessage={onMessage}
            onLoadEnd={() => {
              // A finished load allows one more reload, so a page that crashes after it was shown
              // is brought back, while one that crashes during its reload is left alone.
              isReloading.current = false;
              view.current?.inject(ASK_FOR_HEIGHT);
            }}
            onProcessGone={() => {
              // A page that crashes while it loads would be reloaded for ever.
              if (isReloading.current) return;
              isReloading.current = true;
              view.current?.reload();
            }}
            onRemoved={onRemoved}
          />
        </Animated.View>
      )}
    </Private>
  );
}

/**
 * The negative margins widen the view by 16 on each side, and the cover lets touches pass through
 * it.
 */
const styles = StyleSheet.create({
  bleed: { marginHorizontal: -WIDGET_BLEED },
  cover: { ...absoluteFill, pointerEvents: 'none' },
});
