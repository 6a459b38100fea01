/** Whether an error is an `ApiError`. Checked by name, so that layers below `api` can ask. */
export function isApiError(error: unknown): error is Error & { code: string; status?: number } {
  return error instanceof Error && error.name === 'ApiError';
}

/** The failure's code; "CLIENT_ERROR" for everything that has none. */
export function errorCodeOf(error: unknown): string {
  const code = (error as { code?: unknown } | null | undefined)?.code;
  return typeof code === 'string' && code !== '' ? code : 'CLIENT_ERROR';
}
