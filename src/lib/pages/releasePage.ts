/** What a release page and its host tell each other. */

export type UpdateMode = 'idle' | 'dl' | 'ready' | 'failed';

/** What the forced update shows, already translated. */
export type UpdateView = {
  mode: UpdateMode;
  /** A whole percent. */
  progress: number;
  text: string;
  button: string;
  note: string;
};

/** The page finds this as `window.__release`. */
export type ReleasePageConfig = {
  strings: Record<string, string>;
  /** Safe-area insets. */
  top?: number;
  bottom?: number;
  view?: UpdateView;
  closable?: boolean;
};

export type HostMessage =
  | { t: 'pause'; on: boolean }
  | { t: 'mode'; view: UpdateView }
  | { t: 'reset' };

export type PageMessage =
  | { t: 'ready' | 'shown' | 'slide' | 'done' | 'act' }
  | { t: 'state'; where: string }
  | { t: 'error'; message: string };

export type ReleasePageMessage = HostMessage | PageMessage;
