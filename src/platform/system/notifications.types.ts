export type PushTap = { identifier: string; data: unknown };
export type ReceivedPush = { badge: number | null; data: unknown };

/** The phone's notifications. Where there are none, nothing is granted and nothing ever arrives. */
export type Notifications = {
  /** False on emulators and in browsers, which get no push token. */
  available: boolean;
  /** Decides whether a notification that arrives in the foreground is shown. */
  showWhileInUse(shows: (data: unknown) => boolean): void;
  nameChannel(name: string): Promise<void>;
  permission(): Promise<{ granted: boolean; canAsk: boolean }>;
  askPermission(): Promise<boolean>;
  token(): Promise<string>;
  /** Ends all pushes until the next `token()`. Rejects without a connection. */
  dropToken(): Promise<void>;
  setBadge(count: number): void;
  onReceived(listener: (push: ReceivedPush) => void): () => void;
  onTapped(listener: (tap: PushTap) => void): () => void;
  /** The tap that started the client, if one did. */
  launchTap(): Promise<PushTap | null>;
};
