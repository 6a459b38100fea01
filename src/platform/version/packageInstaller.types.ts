/** Brings a new Android package onto the phone. */
export type PackageInstaller = {
  /** False where the app can't start the system's installer itself. */
  isAvailable(): boolean;
  /** Rejects on a bad status, a lost connection or an abort. `onProgress` is silent when the size is unknown. */
  download(
    url: string,
    fileUri: string,
    options: { signal: AbortSignal; onProgress(fraction: number): void },
  ): Promise<void>;
  /** Settles when the installer closes; rejects when it can't be started, or is open already. */
  install(fileUri: string): Promise<void>;
};
