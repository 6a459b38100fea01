import { act } from '@testing-library/react-native';
import { useEffect, useEffectEvent, useImperativeHandle, useState, type Ref } from 'react';
import { View } from 'react-native';
import { PAGE_PAINTED } from '@/lib/pages/pagePainted';
import { eventually } from '../screen';

export type Page = {
  html: string;
  /** The scripts that the app has injected so far. */
  injected: string[];
  /** Sends a message as the page would. */
  post(message: object): Promise<void>;
  /** The system kills the page's render process. */
  crash(): Promise<void>;
};

type Props = {
  ref?: Ref<{ injectJavaScript(script: string): void }>;
  source: { html?: string };
  testID?: string;
  onLoadEnd?(event: { nativeEvent: { url: string } }): void;
  onRenderProcessGone?(): void;
  onMessage?(event: { nativeEvent: { url: string; data: string } }): void;
};

const URL = 'about:blank';
const pages = new Set<Page>();

/** Runs no scripts. It finishes loading, and a widget's page reports its height and readiness. */
export function WebView({
  ref,
  source: { html = '' },
  testID,
  onLoadEnd,
  onMessage,
  onRenderProcessGone,
}: Props) {
  const [injected] = useState<string[]>([]);
  useImperativeHandle(ref, () => ({ injectJavaScript: (script) => void injected.push(script) }));

  const send = useEffectEvent((message: object | string) => {
    const data = typeof message === 'string' ? message : JSON.stringify(message);
    onMessage?.({ nativeEvent: { url: URL, data } });
  });
  const die = useEffectEvent(() => onRenderProcessGone?.());
  const finishLoading = useEffectEvent(() => {
    onLoadEnd?.({ nativeEvent: { url: URL } });
    send(PAGE_PAINTED);
    if (!html.includes('widget-height')) return;
    send({ type: 'widget-height', h: 240 });
    send({ type: 'widget-ready', hasDetails: true, cardPaddingTop: 16 });
  });

  useEffect(() => {
    const page: Page = {
      html,
      injected,
      post: async (message) => act(() => send(message)),
      crash: async () => act(() => die()),
    };
    const loading = setTimeout(() => {
      pages.add(page);
      finishLoading();
    });
    return () => {
      clearTimeout(loading);
      pages.delete(page);
    };
  }, [html, injected]);

  return <View testID={testID} />;
}

export default WebView;

/** Waits for a loaded web view whose HTML contains `text`; of several, the newest. */
export function page(text: string): Promise<Page> {
  return eventually(() => {
    const found = [...pages].findLast(({ html }) => html.includes(text));
    if (!found) throw new Error(`None of ${pages.size} web views contains "${text}"`);
    return found;
  });
}
