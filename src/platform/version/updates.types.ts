import type { Store } from '@/lib/state/store';

/** What the update runtime is doing, and what it has found out since the app started. */
export type UpdatesState = {
  /** Its own check at launch is running. */
  startingUp?: boolean;
  checking?: boolean;
  downloading?: boolean;
  /** From 0 to 1. */
  progress?: number;
  restarting?: boolean;
  available?: boolean;
  /** Downloaded; it runs after the next restart. */
  pending?: boolean;
  /** The last check or download failed. */
  failed?: boolean;
  lastCheckedAt?: Date;
};

/** Over-the-air updates. */
export type Updates = {
  enabled: boolean;
  emergency: boolean;
  embedded: boolean;
  createdAt?: Date;
  runtimeVersion?: string;
  channel?: string;
  updateId?: string;
  state: Store<UpdatesState>;
  /** Whether there is something to download. */
  check(): Promise<boolean>;
  download(): Promise<void>;
  /** Restarts the app, into a downloaded update if there is one. A browser's page stays. */
  reload(): Promise<void>;
};
