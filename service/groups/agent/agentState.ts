import { randomUUID } from 'node:crypto';
import { Failure, notFound } from '../../http/failure.ts';
import type { Call } from '../../http/routes.ts';
import type { Service } from '../../service.ts';
import { membershipOf, personOf } from '../../world/access.ts';
import type { Name } from '../../world/names.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Organisation } from '../../world/records.ts';
import { createDialog } from './dialog.ts';
import type { AgentData, StoredAssignment, StoredDialog, StoredMessage } from './records.ts';
import { sampleAssignments } from './samples/assignments.ts';
import { sampleDialogs } from './samples/dialogs.ts';
import { sampleThreads } from './samples/threads.ts';

/** Each organisation's assignments and dialogs, shared by the agent groups and by tests. */
export function agentState({ world, clock }: Service) {
  const of = perRecord((org: Organisation): AgentData => {
    const { id, trade, points } = org;
    if (id !== 'mindal' || !trade) return { assignments: [], dialogs: [] };
    const assignments = sampleAssignments(clock);
    return {
      assignments,
      dialogs: [
        ...sampleDialogs({ trade, points }, clock),
        ...sampleThreads(assignments, { trade, points }, clock),
      ],
    };
  });

  /** The request's organisation and its data, once the caller may use agents there. */
  function open(call: Call) {
    const { org } = membershipOf(world, call);
    if (!personOf(world, call).agent_enabled) {
      throw new Failure('AGENT_FORBIDDEN', 403, {
        ru: 'Раздел пока недоступен',
        kk: 'Бөлім әзірге қолжетімсіз',
        ky: 'Бөлүм азырынча жеткиликсиз',
        uz: 'Boʻlim hozircha mavjud emas',
        en: 'This section is not available yet',
        tr: 'Bu bölüm henüz kullanılamıyor',
      });
    }
    return { org, data: of(org) };
  }

  /** A recipient's thread; it is made on first use. */
  function threadOf(data: AgentData, assignment: StoredAssignment, personId: string) {
    const known = data.dialogs.find(
      (dialog) => dialog.assignment_id === assignment.id && dialog.personId === personId,
    );
    if (known) return known;
    const thread = createDialog({
      personId,
      assignment_id: assignment.id,
      title: assignment.title,
      created_at: clock.iso(),
    });
    data.dialogs.push(thread);
    return thread;
  }

  function addMessage(dialog: StoredDialog, fields: Omit<StoredMessage, 'id' | 'created_at'>) {
    const message: StoredMessage = { id: randomUUID(), created_at: clock.iso(), ...fields };
    dialog.messages.push(message);
    return message;
  }

  return {
    of,
    open,
    threadOf,
    addMessage,

    /** The caller's dialog named by the `:dialog` parameter, or by `id`. */
    dialogOf(call: Call, id = call.param('dialog')): StoredDialog {
      const dialog = open(call).data.dialogs.find((one) => one.id === id);
      if (dialog?.personId !== call.personId) throw notFound('AGENT_DIALOG_NOT_FOUND');
      return dialog;
    },

    /** The assignment named by the `:assignment` parameter, if the caller receives it. */
    assignmentOf(call: Call): StoredAssignment {
      const found = open(call).data.assignments.find(({ id }) => id === call.param('assignment'));
      if (!found?.recipientIds.includes(call.personId))
        throw notFound('AGENT_ASSIGNMENT_NOT_FOUND');
      return found;
    },

    /** Gives a dialog a long history of numbered messages before its own. */
    lengthen(orgId: string, dialogId: string, count: number) {
      const org = world.organisations.find(({ id }) => id === orgId);
      const dialog = org && of(org).dialogs.find(({ id }) => id === dialogId);
      dialog?.messages.unshift(
        ...Array.from({ length: count }, (_, n): StoredMessage => ({
          id: `${dialogId}-old-${n}`,
          role: n % 2 === 0 ? 'user' : 'assistant',
          text: `Earlier message ${n}.`,
          created_at: dialog.created_at,
        })),
      );
    },

    /** For tests: the time of the newest assignment's next run has come. */
    makeDue(orgId: string) {
      const org = world.organisations.find(({ id }) => id === orgId);
      const newest = org && of(org).assignments[0];
      if (newest) newest.next_run_at = clock.iso();
    },

    /** Puts an unread release into every recipient's thread. */
    release(orgId: string, assignmentId: string, releaseTitle: Name, text: Name) {
      const org = world.organisations.find(({ id }) => id === orgId);
      const assignment = org && of(org).assignments.find(({ id }) => id === assignmentId);
      if (!org || !assignment) return [];
      Object.assign(assignment, { running: false, last_run_at: clock.iso() });
      return assignment.recipientIds.map((personId) =>
        addMessage(threadOf(of(org), assignment, personId), {
          role: 'assistant',
          releaseTitle,
          text,
        }),
      );
    },
  };
}
