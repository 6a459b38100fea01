import { PAGE_PAINTED } from '../../lib/pages/pagePainted';
import { whenPainted } from './whenPainted';

/** Tells a phone's web view what a framed page tells through its channel. */
whenPainted(() => window.ReactNativeWebView?.postMessage(PAGE_PAINTED));
