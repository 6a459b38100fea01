/** The load state of one organisation's list. */
export type LoadState = {
  orgId: string | null;
  status: LoadStatus;
  /** Kept only by lists that show a refresh over data already on screen. */
  refreshing?: boolean;
};

export type LoadStatus = 'idle' | 'loading' | 'ready' | 'error';

/** A refresh of a list that is on screen never falls back to a loading indicator. */
export function refreshingState(previous: LoadState, orgId: string): LoadState {
  return isReadyFor(previous, orgId) ? previous : { orgId, status: 'loading' };
}

/** A failed refresh never hides data that is on screen. */
export function failedState(previous: LoadState, orgId: string, hasData: boolean): LoadState {
  return hasData && isReadyFor(previous, orgId) ? previous : { orgId, status: 'error' };
}

/** One status for a screen that needs several lists. */
export function combineLoadStatus(...statuses: LoadStatus[]): LoadStatus {
  if (statuses.includes('error')) return 'error';
  return statuses.every((status) => status === 'ready') ? 'ready' : 'loading';
}

function isReadyFor(state: LoadState, orgId: string): boolean {
  return state.status === 'ready' && state.orgId === orgId;
}
