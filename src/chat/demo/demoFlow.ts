/*
 * Plays scripted replies on timers and keeps the demo's dispute going through the chat core.
 * `dispute` records an article, the next `answer` sees it and ends in a fix message, and
 * `resolveFix` settles that message. A rejected fix leaves the article disputed, so the next
 * answer reconciles again.
 */
import { confirmArticle, type CalcArticle } from '@/session/demo/calcArticles';
import { success, tap } from '@/ui/tokens/haptics';
import type { ChatCore } from '../flow/chatCore';
import type { ChatMessage } from '../messages/message';
import { VERIFY_ASK_GENERIC, VERIFY_DIG_DEEPER, VERIFY_DONE, verifyAskArticle } from './demoTexts';

/**
 * Times are milliseconds from the start of the answer, not from the previous step: `ANSWER`
 * reaches step 1 at 1400, step 2 at 2800 and replies at 4000.
 */
type Script = { mode: 'main' | 'verify'; stepsAt: number[]; endsAt: number; reply: ChatMessage };

const ANSWER: Script = {
  mode: 'main',
  stepsAt: [1400, 2800],
  endsAt: 4000,
  reply: { kind: 'answer' },
};
const RECONCILE: Script = {
  mode: 'verify',
  stepsAt: [1300],
  endsAt: 2600,
  reply: { kind: 'fix', resolved: false },
};

export type DemoFlow = ReturnType<typeof createDemoFlow>;

/** The chat without a service: timers stand in for the job. */
export function createDemoFlow(core: ChatCore) {
  return {
    answer() {
      const { mode, stepsAt, endsAt, reply } = core.get().disputedArticle ? RECONCILE : ANSWER;
      // Taken before the timers are set and asked when each one fires, so timers of an outdated
      // run do nothing though they are not cancelled.
      const isCurrent = core.guard();
      const later = (ms: number, action: () => void) =>
        setTimeout(() => isCurrent() && action(), ms);
      core.update({ mode, demoStep: 0 });
      stepsAt.forEach((ms, index) => later(ms, () => core.update({ demoStep: index + 1 })));
      later(endsAt, () => {
        tap();
        core.update({ mode: null });
        core.append(reply);
      });
    },

    /** The next question then plays the reconciliation. */
    dispute(article?: CalcArticle) {
      core.update({ sheet: null, disputedArticle: article?.id ?? 'avg' });
      core.append({
        kind: 'ai',
        text: article ? verifyAskArticle(article.title) : VERIFY_ASK_GENERIC,
      });
    },

    resolveFix(index: number, matches: boolean) {
      const { messages, disputedArticle } = core.get();
      const fix = messages[index];
      // Ignores an index that holds no fix and a second press on a settled one.
      if (fix?.kind !== 'fix' || fix.resolved) return;
      // Must come before `append`: `messages` was read earlier, and writing it back later would
      // drop the new message. The fix is copied because `RECONCILE` reuses its reply object.
      core.update({
        messages: messages.map((old, at) => (at === index ? { ...fix, resolved: true } : old)),
      });
      core.append({ kind: 'ai', text: matches ? VERIFY_DONE : VERIFY_DIG_DEEPER });
      if (!matches) return tap();
      success();
      if (disputedArticle) confirmArticle(disputedArticle);
      core.update({ disputedArticle: null });
    },
  };
}
