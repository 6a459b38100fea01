/*
 * Lists a member's assignments and lets them be restyled, paused, resumed, deleted or left. Each
 * change checks the caller or the status first, then writes to the stored assignment. Apart from
 * leaving, the routes answer through `assignmentReply`, so the caller gets the state after the
 * change.
 */
import { notAllowed } from '../../../http/failure.ts';
import { route } from '../../../http/routes.ts';
import type { Group } from '../../../service.ts';
import { agentState } from '../agentState.ts';
import { assignmentReply } from '../assignmentReply.ts';
import { wrongStatus } from './refusals.ts';

/**
 * Also the statuses from which an assignment can be paused or resumed, so neither a draft nor a
 * deleted one can be made active here.
 */
const LISTED = ['active', 'paused'];

/** The list of a member's assignments, and what the menu of a ring does to one. */
export const agentAssignments: Group = (service) => {
  const { open, assignmentOf } = service.stateOf(agentState);

  return [
    route('GET /orgs/:org/agent/assignments', (call) =>
      open(call)
        .data.assignments.filter(
          ({ status, recipientIds }) =>
            LISTED.includes(status) && recipientIds.includes(call.personId),
        )
        .map((assignment) => assignmentReply(service, call, assignment)),
    ),

    route('GET /orgs/:org/agent/assignments/:assignment', (call) =>
      assignmentReply(service, call, assignmentOf(call)),
    ),

    route('PATCH /orgs/:org/agent/assignments/:assignment', (call) => {
      const assignment = assignmentOf(call);
      if (assignment.ownerId !== call.personId) throw notAllowed();
      for (const field of ['short_title', 'icon', 'color'] as const) {
        // Fields not sent keep their value.
        if (call.body.has(field)) assignment[field] = call.body.filled(field);
      }
      return assignmentReply(service, call, assignment);
    }),

    route('POST /orgs/:org/agent/assignments/:assignment/status', (call) => {
      const assignment = assignmentOf(call);
      const status = call.body.oneOf('status', ['active', 'paused', 'deleted']);
      // Deleting is reserved for the owner but works from any status; pausing and resuming have no
      // owner check.
      if (status === 'deleted' && assignment.ownerId !== call.personId) throw notAllowed();
      if (status !== 'deleted' && !LISTED.includes(assignment.status)) throw wrongStatus();
      assignment.status = status;
      // Cleared on any other status, so a resumed assignment keeps no old end of pause.
      assignment.paused_until = status === 'paused' ? call.body.optional('paused_until') : null;
      if (status !== 'active') assignment.running = false;
      return assignmentReply(service, call, assignment);
    }),

    route('POST /orgs/:org/agent/assignments/:assignment/leave', (call) => {
      const assignment = assignmentOf(call);
      // The owner can't leave, so an assignment isn't left without one among its recipients.
      if (assignment.ownerId === call.personId) throw notAllowed();
      assignment.recipientIds = assignment.recipientIds.filter((id) => id !== call.personId);
      const { data } = open(call);
      // Removes the caller's own thread and keeps those of the other recipients.
      data.dialogs = data.dialogs.filter(
        (dialog) => dialog.assignment_id !== assignment.id || dialog.personId !== call.personId,
      );
    }),
  ];
};
