import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type DocumentViewHandle = {
  /** Runs a script inside the page; nothing happens when the page is gone. */
  inject(script: string): void;
  /** Reloads the document in a new view. */
  reload(): void;
};

/** A view that shows one HTML text and nothing else: a load of anything but that text is refused or undone. */
export type DocumentViewProps = {
  /** A whole page with a CSP. What others wrote in it has gone through `cleanPage`. */
  html: string;
  ref?: Ref<DocumentViewHandle>;
  /** Run before the page's own scripts, on every load. */
  scriptBeforeContent?: string;
  /** Run after the page's content has loaded, on every load. */
  scriptAfterContent?: string;
  scrollEnabled?: boolean;
  /** False where the page is only a preview inside a button. */
  focusable?: boolean;
  /** Lets the page play sound without a touch of its own. */
  autoplay?: boolean;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  title?: string;
  testID?: string;
  /** What the page posts through `window.ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  onLoadEnd?: () => void;
  /** The web view could not load the document. A browser's frame never reports this. */
  onLoadError?: () => void;
  /** The system ended the page's process, and nothing is shown until `reload` is called. */
  onProcessGone?: () => void;
  /** The page was taken down because it flooded the app with messages, or kept leaving or taking the focus. */
  onRemoved?: () => void;
};
