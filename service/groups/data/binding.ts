import { randomUUID } from 'node:crypto';
import type { SourceProblem } from '../../../src/api/data/connection.ts';
import type { BindingSchema, SheetTable } from '../../../src/api/data/connections.ts';
import type { System } from './systems.ts';

/** How many job steps the loading of a history takes. */
export const HISTORY_STEPS = 40;

export type Binding = {
  id: string;
  system: System;
  pointId: string;
  connectedAt: string;
  state: 'healthy' | 'stale' | 'paused';
  problem: SourceProblem | null;
  /** Of `HISTORY_STEPS`; null once the history is there. */
  historyStep: number | null;
  refreshing: boolean;
  /** Its settings by key. Secrets aren't kept. */
  values: Map<string, string>;
  tables: SheetTable[];
  schema: BindingSchema;
};

export function createBinding(
  fields: Pick<Binding, 'system' | 'pointId' | 'connectedAt'> & Partial<Binding>,
): Binding {
  return {
    id: randomUUID(),
    state: 'healthy',
    problem: null,
    historyStep: null,
    refreshing: false,
    values: new Map(),
    tables: [],
    schema: { state: 'current', changes: [] },
    ...fields,
  };
}
