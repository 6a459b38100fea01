/** Other running copies of the client that share this one's storage. A phone has none. */
export type OtherTabs = {
  /** Calls `listener` whenever another tab may have changed a key of `keyValueStore`. */
  onChange(key: string, listener: () => void): void;
  /** Runs `task` while no other tab runs one of the same name. */
  withLock<T>(name: string, task: () => Promise<T>): Promise<T>;
};
