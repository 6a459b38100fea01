/*
 * Lets the owner of an assignment see who else could receive it, add people and take them off, and
 * lets a member mute it for themselves. The owner's routes pass ownAssignment before they read or
 * change anything, while muting needs just the lookup by assignmentOf. Adding checks against the
 * same list that the candidates route returns, so what can be picked and what is accepted follow
 * one rule. Changes are made in place on the stored assignment, which assignmentReply then turns
 * into the answer.
 */
import type { RecipientCandidate } from '../../../../src/api/agent/assignment.ts';
import { badRequest, notAllowed } from '../../../http/failure.ts';
import { route, type Call } from '../../../http/routes.ts';
import { say } from '../../../language.ts';
import type { Group } from '../../../service.ts';
import { personOf } from '../../../world/access.ts';
import { agentState } from '../agentState.ts';
import { assignmentReply, teammateOf } from '../assignmentReply.ts';

const NO_AGENT = {
  ru: 'Раздел «Агенты» не открыт',
  kk: '«Агенттер» бөлімі ашылмаған',
  ky: '«Агенттер» бөлүмү ачылган эмес',
  uz: '«Agentlar» boʻlimi ochilmagan',
  en: 'Has no access to agents',
  tr: 'Ajanlara erişimi yok',
};

/** Who receives an assignment. Only its owner decides that; anybody may mute it for themselves. */
export const assignmentSharing: Group = (service) => {
  const { open, assignmentOf } = service.stateOf(agentState);

  function ownAssignment(call: Call) {
    const assignment = assignmentOf(call);
    if (assignment.ownerId !== call.personId) throw notAllowed();
    return assignment;
  }

  function candidates(call: Call): RecipientCandidate[] {
    const { recipientIds } = ownAssignment(call);
    return open(call)
      .org.members.filter(({ personId }) => !recipientIds.includes(personId))
      .map((member) => {
        // Members without access stay in the list with a reason, sorted after those who can be
        // picked.
        const available = Boolean(personOf(service.world, member).agent_enabled);
        return {
          ...teammateOf(service, member),
          available,
          reason: available ? null : say(NO_AGENT, call.language),
        };
      })
      .sort((a, b) => Number(b.available) - Number(a.available));
  }

  return [
    route('GET /orgs/:org/agent/assignments/:assignment/candidates', candidates),

    route('POST /orgs/:org/agent/assignments/:assignment/recipients', (call) => {
      const assignment = ownAssignment(call);
      const allowed = candidates(call).filter(({ available }) => available);
      // The filter drops people who already receive it, because candidates leaves them out and the
      // check below would refuse them. The set drops repeats within the request.
      const ids = new Set(
        call.body.texts('user_ids').filter((id) => !assignment.recipientIds.includes(id)),
      );
      // One id that can't be picked refuses the whole request before anything is added.
      if ([...ids].some((id) => !allowed.some(({ user_id }) => user_id === id)))
        throw badRequest('user_ids');
      assignment.recipientIds.push(...ids);
      return assignmentReply(service, call, assignment);
    }),

    route('DELETE /orgs/:org/agent/assignments/:assignment/recipients/:user', (call) => {
      const assignment = ownAssignment(call);
      // Keeps the rule that the owner is among the recipients.
      if (call.param('user') === assignment.ownerId) throw notAllowed();
      assignment.recipientIds = assignment.recipientIds.filter((id) => id !== call.param('user'));
      return assignmentReply(service, call, assignment);
    }),

    route('POST /orgs/:org/agent/assignments/:assignment/mute', (call) => {
      const assignment = assignmentOf(call);
      // Taking the caller out first keeps them in the list at most once, however often they mute.
      const others = assignment.mutedBy.filter((id) => id !== call.personId);
      assignment.mutedBy = call.body.flag('muted') ? [...others, call.personId] : others;
      return assignmentReply(service, call, assignment);
    }),
  ];
};
