import type { FC, ReactNode } from 'react';
import { widgetsModule } from './widgetsModule';
import type {
  LiveActivityPushToken,
  LiveActivityStart,
  LiveActivityState,
} from './widgetsModule.types';

/**
 * The facade over our native module. A build may lack the module or some methods; each function then answers as if
 * the phone had declined, so callers need no feature checks.
 */

export const supportsTextSelectionMenu = () => widgetsModule?.supportsTextSelectionMenu === true;
export const supportsReportLiveActivity = () => widgetsModule?.supportsReportLiveActivity === true;
export const supportsNativeWidgetSystemZoom = () =>
  widgetsModule?.supportsNativeWidgetSystemZoom === true;
/** @public For a system zoom whose dismiss gesture gets in the way; Android has none. */
export const supportsZoomDismissGestureSwitch = () => false;

/** The folder shared with the home-screen widgets, without a scheme; null where there are none. */
export function homescreenDir(): string | null {
  return widgetsModule?.homescreenDir() ?? null;
}

export function reloadWidgetTimelines(): void {
  widgetsModule?.reloadTimelines();
}

/** Whether the system took up the request to pin the widget; a native failure reaches the caller. */
export async function requestHomescreenPin(
  widgetId: string,
  family: 'medium' | 'large',
): Promise<boolean> {
  return (await widgetsModule?.requestHomescreenPin?.(widgetId, family)) ?? false;
}

export function installNativeTabBarAppearance(): void {
  widgetsModule?.installNativeTabBarAppearance?.();
}

export function removeNativeTabBarAppearance(): void {
  widgetsModule?.removeNativeTabBarAppearance?.();
}

/** Whether the phone's own preview shows the file. */
export async function previewDocument(fileUri: string): Promise<boolean> {
  try {
    return (await widgetsModule?.previewFile?.(fileUri)) ?? false;
  } catch {
    return false;
  }
}

const clearedListeners = new Set<() => void>();

/** Calls `listener` whenever the session's private data must be deleted from this device. */
export function onHomescreenWidgetDataCleared(listener: () => void): () => void {
  clearedListeners.add(listener);
  return () => void clearedListeners.delete(listener);
}

/** Removes what a session left on the phone: home-screen widgets, live activities and the listeners' files. */
export function clearHomescreenWidgetData(): void {
  // One failure must not skip the other cleanups or stop the sign-out.
  attempt(() => widgetsModule?.clearHomescreenData());
  void endAllAiLiveActivities();
  for (const listener of clearedListeners) attempt(listener);
}

function attempt(step: () => void) {
  try {
    step();
  } catch {}
}

/** The native live activities; errors propagate to the caller. */
export const aiLiveActivityDriver = {
  async start(start: LiveActivityStart): Promise<string | null> {
    return (await widgetsModule?.startLiveActivity?.(start)) ?? null;
  },
  async update(activityId: string, state: LiveActivityState): Promise<void> {
    await widgetsModule?.updateLiveActivity?.(activityId, state);
  },
  async end(activityId: string, state: LiveActivityState): Promise<void> {
    await widgetsModule?.endLiveActivity?.(activityId, state);
  },
};

export async function endAllAiLiveActivities(): Promise<void> {
  try {
    await widgetsModule?.endAllLiveActivities?.();
  } catch {}
}

export async function dismissViewedChatLiveActivities(orgId: string): Promise<void> {
  try {
    await widgetsModule?.dismissViewedChatLiveActivities?.(orgId);
  } catch {}
}

export async function dismissLiveActivity(first: string, second: string): Promise<void> {
  try {
    await widgetsModule?.dismissLiveActivity?.(first, second);
  } catch {}
}

let tokenSubscription: { remove(): void } | null = null;

/** Gives `handler` every push token that the native side holds or gets; a new handler replaces the old one. */
export function installLiveActivityPushTokenHandler(
  handler: (token: LiveActivityPushToken) => void,
): void {
  try {
    tokenSubscription?.remove();
    tokenSubscription = widgetsModule?.addListener('onLiveActivityPushToken', handler) ?? null;
    // Tokens issued while the app wasn't running fired no event.
    widgetsModule?.liveActivityPushTokens?.().forEach((token) => handler(token));
  } catch {
    attempt(() => tokenSubscription?.remove());
    tokenSubscription = null;
  }
}

/** Lets a zoom that is still closing finish before the next one opens. */
export async function accelerateClosingWidgetZoom(): Promise<boolean> {
  try {
    return (await widgetsModule?.accelerateClosingWidgetZoom?.()) ?? false;
  } catch {
    return false;
  }
}

type ZoomView = { identifier: string; children?: ReactNode };

/** The view that a system zoom starts from. Android has no such zoom and shows the children as they are. */
export const PelmoraWidgetZoomSource = ({ children }: ZoomView): ReactNode => children;

/** Enables the zoom transition from the source with the same identifier, on the destination screen. */
export const PelmoraWidgetZoomEnabler: FC<{
  identifier: string;
  dismissGestureEnabled?: boolean;
}> = () => null;

/** The view of the opened screen that the zoom aligns with. */
export const PelmoraWidgetZoomAlignmentTarget = ({ children }: ZoomView): ReactNode => children;
