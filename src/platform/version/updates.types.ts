/** The code that came over the air and the way to fetch newer code. */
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
