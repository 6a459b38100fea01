/** Over-the-air updates. */
export type Updates = {
  enabled: boolean;
  emergency: boolean;
  embedded: boolean;
  createdAt?: Date;
  runtimeVersion?: string;
  channel?: string;
  updateId?: string;
  reload(): Promise<void>;
};
