/*
 * Builds assignment and dialog records for tests by passing a few default fields, overridden by
 * the test's own, through the real API readers.
 */
import { readAssignment } from '@/api/agent/assignment';
import { readDialog, type AgentDialog } from '@/api/agent/dialog';

/** `fields` are as the service would send them. */
export const anAssignment = (id: string, fields: object = {}) =>
  readAssignment({ id, status: 'active', title: id, ...fields });

export const aDialog = (id: string, fields: Partial<AgentDialog> = {}) =>
  readDialog({ id, created_at: '2026-03-10T08:00:00Z', ...fields });
