import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { getLocale } from '@/i18n/locale';
import { isRecord } from '@/lib/isRecord';
import type { HostMessage, PageMessage, ReleasePageConfig } from '@/lib/pages/releasePage';
import { DocumentView } from '@/platform/webView/documentView';
import type { DocumentViewHandle } from '@/platform/webView/documentView.types';
import { releaseHtml, releaseMessageScript, type ReleasePage } from './releaseHtml';
import { useShowDeadline } from './useShowDeadline';

export type ReleaseWebViewHandle = {
  /** Safe before the page is ready: it then gets the last message of each type. */
  post(message: HostMessage): void;
};

type Props = {
  page: ReleasePage;
  /** Read once, at mount; send later changes as messages. */
  config: ReleasePageConfig;
  background: string;
  title?: string;
  ref?: Ref<ReleaseWebViewHandle>;
  onPageMessage?: (message: PageMessage) => void;
  /**
   * The page can't be shown, or is late to report "shown". Without it, a page that loses its process is remounted
   * every time.
   */
  onFailed?: () => void;
};

export function ReleaseWebView(props: Props) {
  const { page, config, background, title, ref, onPageMessage, onFailed } = props;
  const [html] = useState(() =>
    releaseHtml(page, { ...config, lang: getLocale(), os: Platform.OS }),
  );
  const view = useRef<DocumentViewHandle>(null);
  const isReady = useRef(false);
  const losses = useRef(0);
  const replay = useRef(new Map<string, HostMessage>());

  // A remounted page must show itself too: until it does, only the blank background covers the app.
  const [isShown, setShown] = useState(false);
  useShowDeadline(isShown || !onFailed, () => onFailed?.());

  const deliver = (message: HostMessage) => view.current?.inject(releaseMessageScript(message));

  useImperativeHandle(ref, () => ({
    post(message) {
      replay.current.set(message.t, message);
      if (isReady.current) deliver(message);
    },
  }));

  function receive(text: string) {
    const message = parseMessage(text);
    if (!message) return;
    if (message.t === 'ready') {
      isReady.current = true;
      replay.current.forEach(deliver);
    }
    if (message.t === 'shown') setShown(true);
    onPageMessage?.(message);
  }

  function recover() {
    isReady.current = false;
    setShown(false);
    losses.current += 1;
    if (losses.current > 1 && onFailed) onFailed();
    else view.current?.reload();
  }

  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: background }]}>
      <DocumentView
        ref={view}
        html={html}
        title={title}
        testID={`release-${page.name}`}
        focusable={onPageMessage !== undefined}
        backgroundColor={background}
        onMessage={receive}
        onLoadError={onFailed}
        onProcessGone={recover}
      />
    </View>
  );
}

function parseMessage(text: string): PageMessage | null {
  try {
    const message: unknown = JSON.parse(text);
    return isRecord(message) ? (message as PageMessage) : null;
  } catch {
    return null;
  }
}
