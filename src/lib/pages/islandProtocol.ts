/** The messages between the island's page and the view that hosts it. */

export type IslandOptions = {
  labels: 'none' | 'places';
  /** The bands at the top and bottom that the island keeps clear of. */
  pt: number;
  pb: number;
  /** The radius in view around an agent at work, and while all are idle; null frames the whole island. */
  r: number | null;
  rIdle: number | null;
  /** The camera's elevation in radians. */
  el: number | null;
  /** Whether to post haptics. */
  feel: boolean;
  /** Fewer frames and no touch handling, for a small window. */
  calm: boolean;
};

export type IslandAgent = {
  id: string;
  name: string;
  short: string;
  color: readonly [top: string, bottom: string];
  /** A key of the icon cells. */
  icon: string;
  kind: 'event' | 'schedule';
  state: 'err' | 'off' | 'run' | 'new' | 'watch' | 'wait';
  unread: number;
  nextAt: number | null;
  outputs: string[];
  people: number;
  what: string;
  wake: string;
  broken: string;
};

/** One cell of a sheet of icons. */
export type IslandIconCell = { src: string; cols: number; rows: number; cell: number };

export type IslandPlace = {
  id: string;
  name: string;
  role: string;
  text: string;
  /** An image URI. */
  icon: string;
  color: string;
  /** A warning; empty when there is none. */
  bad: string;
  here: { id: string; short: string; color: string; doing: string }[];
  extra: [label: string, value: string] | null;
  labels: { here: string; nobody: string };
};

export type IslandLead = { id: string; doing: string };

export type IslandHaptic = 'select' | 'edge' | 'start' | 'tick' | 'stamp' | 'send';

export type HostMessage =
  | { t: 'opts'; opts: IslandOptions }
  | { t: 'pause'; on: boolean }
  | { t: 'start'; snap: unknown }
  /** `now` is the service's time, which the agents' times are compared with. */
  | { t: 'agents'; list: IslandAgent[]; icons: Record<string, IslandIconCell>; now: number }
  | { t: 'deselect' }
  | { t: 'snap' };

export type PageMessage =
  | { t: 'ready' }
  | { t: 'shown' }
  | { t: 'snap'; snap?: unknown }
  | { t: 'state'; selected?: string; place?: IslandPlace | null; lead?: string; doing?: string }
  | { t: 'haptic'; kind: IslandHaptic };
