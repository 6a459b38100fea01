/*
 * Turns chat messages into proposed assignments or changes, and carries out the member's decision
 * on them. The responder reads a message and either adjusts the dialog's draft, parks a change on
 * the assignment that the thread belongs to, stores a new draft, or returns null. The routes then
 * launch a draft, ask what to change, or apply or discard a pending change. The edit route and the
 * responder share a set of threads in which the next message is taken as a wish whatever its
 * wording.
 */
import type { EnabledNotice } from '../../../../src/api/agent/answer.ts';
import { route, type Call } from '../../../http/routes.ts';
import { say, type Language } from '../../../language.ts';
import type { Group } from '../../../service.ts';
import { personOf } from '../../../world/access.ts';
import { inLanguage } from '../../../world/names.ts';
import { agentState } from '../agentState.ts';
import { agentResponders } from '../answers/responders.ts';
import { assignmentReply } from '../assignmentReply.ts';
import type { StoredAssignment, StoredChange, Terms } from '../records.ts';
import { proposeChange, withWish } from './changes.ts';
import { draftFor } from './draft.ts';
import { noChange, wrongStatus } from './refusals.ts';
import { nextRunAt, readSchedule, scheduleOf, timeText } from './schedule.ts';

const ASKS_TO_WATCH =
  /tell me (right away )?(if|when)|let me know|warn me|keep an eye|сообщи|сообщай|предупре|следи за|хабарла|ескерт|кабарла|эскерт|xabar ber|ogohlantir|haber ver|bildir|uyar/i;
/**
 * Asking to send something is not enough by itself: the responder also wants a period, so “send me
 * revenue every morning” makes a draft and “send it at 10:00” does not.
 */
const ASKS_TO_SEND = /\bsend|присыл|жібер|жибер|жөнөт|yubor|gönder/i;
/**
 * The `^` binds only the first group, so those words count just at the start of a message, where
 * “add” or “only” reads as an instruction. The stems after the group count anywhere.
 */
const ASKS_TO_CHANGE =
  /^(change|move|add|skip|only|send (it|less)|измени|перенеси|добавь|пропускай|только|присылать реже|сирегірек|сейрегирээк|kamroq|daha seyrek)|өзгерт|өзгөрт|o[ʻ‘']zgartir|değiştir/i;
/** The composer's prefill: "Change the assignment “…”: ". */
const PREFILL = /^.*?(?:[»”]|\D):\s+/;

const PHRASES = {
  proposal: {
    ru: 'Вот что я предлагаю. Проверьте условия и запускайте.',
    kk: 'Менің ұсынысым осы. Шарттарды тексеріп, іске қосыңыз.',
    ky: 'Менин сунушум ушул. Шарттарды текшерип, ишке киргизиңиз.',
    uz: 'Mening taklifim shu. Shartlarni tekshirib, ishga tushiring.',
    en: 'Here is what I suggest. Check the conditions and launch it.',
    tr: 'Önerim şu. Koşulları kontrol edip başlatın.',
  },
  redrafted: {
    ru: 'Поправил. Можно запускать.',
    kk: 'Түзеттім. Іске қосуға болады.',
    ky: 'Оңдодум. Ишке киргизсе болот.',
    uz: 'Tuzatdim. Ishga tushirish mumkin.',
    en: 'Updated. It is ready to launch.',
    tr: 'Güncelledim. Başlatmaya hazır.',
  },
  change: {
    ru: 'Вот что изменится в поручении.',
    kk: 'Тапсырмада мыналар өзгереді.',
    ky: 'Тапшырмада төмөнкүлөр өзгөрөт.',
    uz: 'Topshiriqda quyidagilar oʻzgaradi.',
    en: 'Here is what would change in the assignment.',
    tr: 'Görevde şunlar değişecek.',
  },
  whatToChange: {
    ru: 'Что изменить? Напишите своими словами, например: «перенеси на 10:00».',
    kk: 'Нені өзгертейін? Өз сөзіңізбен жазыңыз, мысалы: «10:00-ге ауыстыр».',
    ky: 'Эмнени өзгөртөйүн? Өз сөзүңүз менен жазыңыз, мисалы: «10:00гө жылдыр».',
    uz: 'Nimani oʻzgartiray? Oʻz soʻzlaringiz bilan yozing, masalan: «10:00 ga koʻchir».',
    en: 'What should I change? Say it in your own words, such as “move it to 10:00”.',
    tr: 'Neyi değiştireyim? Kendi sözlerinizle yazın, örneğin: “10:00’a al”.',
  },
  launched: {
    ru: 'Поручение запущено',
    kk: 'Тапсырма іске қосылды',
    ky: 'Тапшырма ишке киргизилди',
    uz: 'Topshiriq ishga tushirildi',
    en: 'The assignment is launched',
    tr: 'Görev başlatıldı',
  },
  changed: {
    ru: 'Условия изменены',
    kk: 'Шарттар өзгерді',
    ky: 'Шарттар өзгөрдү',
    uz: 'Shartlar oʻzgardi',
    en: 'Conditions changed',
    tr: 'Koşullar değişti',
  },
};

/** The agent proposes an assignment or a change to one, and the member decides. */
export const assignmentProposals: Group = (service) => {
  // `editing` is keyed by the thread object itself, so it works only while the dialog handed to
  // the responder is the same object that the edit route added. It lives in memory and is not part
  // of the stored data.
  const { clock, world, stateOf } = service;
  const { of, open, assignmentOf, threadOf, addMessage } = stateOf(agentState);
  /** Threads in which the agent has asked what to change. */
  const editing = new WeakSet<object>();

  stateOf(agentResponders).add((asked) => {
    const { org, dialog, question, language } = asked;
    const { assignments } = of(org);
    const card = (id: string, change_id?: string) => () => ({ assignments: [{ id, change_id }] });
    // PREFILL runs to the first colon that follows a non-digit and has a space after it, so the
    // colon in “10:00” does not end it.
    const wish = question.replace(PREFILL, '') || question;
    // `delete` stands first on purpose: it tells whether the agent had asked, and uses up that
    // mark. With the operands swapped, a message worded as a change would leave the mark behind,
    // and the message after it would be taken for a wish too.
    const wantsChange = editing.delete(dialog) || ASKS_TO_CHANGE.test(question);
    const draft = assignments.findLast(
      ({ status, proposedIn }) => status === 'draft' && proposedIn === dialog.id,
    );
    const own = assignments.find(({ id }) => id === dialog.assignment_id);

    // A draft is not running yet, so its terms are replaced at once, with no pending change to
    // confirm. Its id stays, and so do the cards that point to it.
    if (wantsChange && draft) {
      Object.assign(draft, withWish(draft, wish, language).terms);
      return { text: PHRASES.redrafted, extras: card(draft.id) };
    }
    // A launched assignment keeps working on its old terms until the member applies the change.
    if (wantsChange && own)
      return {
        text: PHRASES.change,
        extras: card(own.id, proposeChange(own, wish, dialog.id, language).id),
      };
    if (
      !ASKS_TO_WATCH.test(question) &&
      !(ASKS_TO_SEND.test(question) && readSchedule(question).every)
    )
      return null;
    const proposed = draftFor(asked, clock.iso());
    // New assignments go to the front of the list.
    assignments.unshift(proposed);
    return { text: PHRASES.proposal, extras: card(proposed.id) };
  });

  // The figures are worked out once, at launch, and the returned function only puts them into a
  // language. A message read a week later therefore still shows the first run as it was seen at
  // launch.
  function enabledNotice({ id, wake, title, icon, color, next_run_at }: StoredAssignment) {
    const first = new Date(next_run_at ?? clock.iso());
    // Counted from local midnight, not from now. Launched on Tuesday at 15:00 for 9:00 daily, the
    // first run is 33 hours after that midnight, which gives 1, and launched at 7:00 it gives 0.
    // An event wake has no next run, so the current time stands in and gives 0.
    const days = Math.floor(
      (first.getTime() - new Date(clock.ms()).setHours(0, 0, 0, 0)) / 86_400_000,
    );
    return (language: Language) => ({
      enabled: {
        assignment_id: id,
        kind: wake.kind,
        time: timeText(scheduleOf(wake)),
        days,
        date: first.toLocaleDateString(language, { day: 'numeric', month: 'long' }),
        title: inLanguage(title, language),
        icon,
        color,
      } satisfies EnabledNotice,
    });
  }

  function announce(
    call: Call,
    assignment: StoredAssignment,
    change: StoredChange,
    by: { user_id: string; name: string },
  ) {
    const extras = (language: Language) => {
      // The texts come from the change and not from the assignment, whose terms settle has already
      // overwritten.
      const texts = ({ wake }: Terms) => ({
        when: say(wake.text, language),
        points: '',
        title: '',
      });
      // Takes the list dash off each line of a merged summary: “- A” and “- B” become “A” and “B”
      // on their own lines.
      const summary = change.summary.replace(/^- /gm, '');
      return {
        change: {
          assignment_id: assignment.id,
          by,
          summary,
          before: texts(change.before),
          after: texts(change.after),
        },
      };
    };
    for (const personId of assignment.recipientIds) {
      addMessage(threadOf(open(call).data, assignment, personId), {
        role: 'assistant',
        text: PHRASES.changed,
        extras,
      });
    }
  }

  function settle(call: Call, outcome: 'applied' | 'kept') {
    const assignment = assignmentOf(call);
    const { pending, log = [] } = assignment;
    // Guards against a second decision: the first one clears `pending`, so a repeated request ends
    // here.
    if (!pending) throw noChange();
    const by = { user_id: call.personId, name: personOf(world, call).name };
    assignment.pending = undefined;
    // The log is newest first and records discarded changes as well as applied ones.
    assignment.log = [{ ...pending, outcome, by, at: clock.iso() }, ...log];
    if (outcome === 'applied') {
      // The next run has to be worked out again from the new wake, or the assignment would still
      // run once at the old time. For an event wake it becomes null.
      Object.assign(assignment, pending.after, {
        next_run_at: nextRunAt(pending.after.wake, clock.ms()),
      });
      // With a single recipient no message is sent; the caller gets the reply below.
      if (assignment.recipientIds.length > 1) announce(call, assignment, pending, by);
    }
    return assignmentReply(service, call, assignment);
  }

  return [
    route('POST /orgs/:org/agent/assignments/:assignment/activate', (call) => {
      const assignment = assignmentOf(call);
      // Only a draft can be launched, so a repeated request cannot reset the times or announce the
      // launch twice.
      if (assignment.status !== 'draft') throw wrongStatus();
      assignment.status = 'active';
      assignment.created_at = clock.iso();
      // Exactly one of the two times is set: `checked_at` for an event wake, `next_run_at` for a
      // schedule. catchUp tells from them which kind of work can fall due.
      assignment.checked_at = assignment.wake.kind === 'event' ? clock.iso() : null;
      assignment.next_run_at = nextRunAt(assignment.wake, clock.ms());
      // The launch is announced in the dialog where the draft was proposed; if that is not among
      // the caller's dialogs, the launch still goes through without a message.
      const dialog = open(call).data.dialogs.find(({ id }) => id === assignment.proposedIn);
      if (dialog)
        addMessage(dialog, {
          role: 'assistant',
          text: PHRASES.launched,
          extras: enabledNotice(assignment),
        });
      return assignmentReply(service, call, assignment);
    }),

    route('POST /orgs/:org/agent/assignments/:assignment/edit', (call) => {
      const assignment = assignmentOf(call);
      const thread = threadOf(open(call).data, assignment, call.personId);
      // Asking to edit again before answering does not repeat the question.
      if (!editing.has(thread))
        addMessage(thread, { role: 'assistant', text: PHRASES.whatToChange });
      editing.add(thread);
      return assignmentReply(service, call, assignment);
    }),

    route('POST /orgs/:org/agent/assignments/:assignment/apply-change', (call) =>
      settle(call, 'applied'),
    ),
    route('POST /orgs/:org/agent/assignments/:assignment/discard-change', (call) =>
      settle(call, 'kept'),
    ),
  ];
};
