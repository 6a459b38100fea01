/** Other running copies of the client that share this one's storage. A phone has none. */
export type OtherTabs = {
  /** Names this copy in what it stores, so that another one leaves that alone while this one runs. */
  ownName(): string;
  /** Where this copy keeps its own value of a stored `key`. */
  ownKey(key: string): string;
  /**
   * Those of the stored `keys` under which copies that no longer run have left theirs. What this tab had before a
   * reload comes first, then the newest.
   */
  abandonedKeys(key: string, keys: readonly string[]): Promise<string[]>;
  /** Whether another copy of that name is still running. */
  isOpen(name: string): Promise<boolean>;
  /** Calls `listener` whenever another tab may have changed a key of `keyValueStore`. */
  onChange(key: string, listener: () => void): void;
  /** Runs `task` while no other tab runs one of the same name. */
  withLock<T>(name: string, task: () => Promise<T>): Promise<T>;
};
