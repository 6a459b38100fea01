/*
 * Renders the island page in a web view and connects it to React. Assignments, options and
 * activity flow down through a link that injects messages as script, and the page's messages come
 * back through the same link to the listeners. The view starts invisible and fades in when the
 * page reports that it has shown something. If the web process dies, the link forgets the page
 * before the view reloads, and the next ready message brings everything again.
 */
import { useEffect, useImperativeHandle, useState, useSyncExternalStore, type Ref } from 'react';
import { AppState, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { Assignment } from '@/api/agent/assignment';
import type { IslandOptions } from '@/lib/pages/islandProtocol';
import { WIDGET_SANDBOX_CSP } from '@/lib/pages/localDocument';
import { scriptJson } from '@/lib/pages/scriptJson';
import { DocumentView } from '@/platform/webView/documentView';
import type { DocumentViewHandle } from '@/platform/webView/documentView.types';
import { DRAWN_INVISIBLE } from '@/ui/motion/sceneActivity';
import { absoluteFill } from '@/ui/tokens/shape';
import { ISLAND_SHELL_CSS, ISLAND_SHELL_JS } from '@/web/bundled/island';
import { islandAgent } from './islandAgents';
import { createIslandLink, type IslandListeners } from './islandLink';

export type AgentIslandHandle = { deselect(): void; snapshot(): Promise<void> };

type Props = Omit<IslandListeners, 'onShown'> & {
  assignments: readonly Assignment[];
  opts: IslandOptions;
  /** The page renders nothing while this is false, or the app is in the background. */
  active: boolean;
  ref?: Ref<AgentIslandHandle>;
};

const ISLAND_HTML = `<!doctype html><html lang="ru"><head><meta charset="utf-8">
${WIDGET_SANDBOX_CSP}
<meta name="viewport" content="width=device-width,initial-scale=1,maximum-scale=1,user-scalable=no,viewport-fit=cover">
<style>${ISLAND_SHELL_CSS}</style></head><body><div id="stage"></div><script>${ISLAND_SHELL_JS}</script></body></html>`;

/** The 3D island, filling its parent. It brings the rendering library along: import it lazily. */
export function AgentIslandView({ assignments, opts, active, ref, ...listeners }: Props) {
  // React calls connect once, for the first render, so the link and its memory of the page last as
  // long as this component.
  const [{ link, attach, reload }] = useState(connect);
  const inForeground = useSyncExternalStore(onAppState, () => AppState.currentState === 'active');
  const live = active && inForeground;
  const opacity = useSharedValue(DRAWN_INVISIBLE);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const onShown = () => opacity.set(withTiming(1, { duration: 260 }));

  useImperativeHandle(ref, () => link, [link]);
  // An assignments array with a new identity reruns this even if its content is equal; the link
  // compares by content and sends nothing then.
  useEffect(() => {
    link.update({ agents: assignments.map(islandAgent), opts, live });
  }, [link, assignments, opts, live]);

  return (
    <Animated.View style={[absoluteFill, fade]}>
      <DocumentView
        ref={attach}
        testID="agent-island"
        html={ISLAND_HTML}
        scrollEnabled={false}
        focusable={false}
        backgroundColor="transparent"
        style={styles.fill}
        onMessage={(text) => link.receive(text, { ...listeners, onShown })}
        onProcessGone={reload}
      />
    </Animated.View>
  );
}

/**
 * The link and the view need each other, so the link delivers through a variable that attach fills
 * later. While no view is attached, or the page has not defined its handler yet, a message is
 * dropped.
 */
function connect() {
  let view: DocumentViewHandle | null = null;
  const link = createIslandLink((message) =>
    view?.inject(`window.__islandMsg?.(${scriptJson(message)});true;`),
  );
  return {
    link,
    attach: (handle: DocumentViewHandle | null) => void (view = handle),
    // The order matters: with the page forgotten first, updates during the reload are held back
    // until the new page says it is ready.
    reload: () => {
      link.pageGone();
      view?.reload();
    },
  };
}

/**
 * Defined outside the component so that its identity is stable; with a new function per render,
 * React would subscribe again each time.
 */
function onAppState(listener: () => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
