/*
 * Starts a rebuild of a dashboard card from a written wish and tells the caller whether a new job
 * began. `submit` passes through a single-flight guard to `start`, which has `startRebuild` encode
 * the photos and send the prompt. The outcome reaches the user as a failure notice or through
 * `onStarted`, and the caller as a boolean.
 */
import { dashboardChanges } from '@/api/dashboards/dashboardChanges';
import type { PeriodParams } from '@/api/dashboards/period';
import { failureMessage } from '@/api/errors';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { encodeAttachments } from '@/composer/attachments/encodeAttachments';
import { t } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { sessionGuard } from '@/lib/state/sessionReset';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import type { VariantScope } from './scope';

type Card = { orgId: string; dashboardId: string; title: string; query: PeriodParams };

/** `n` is the 1-based position of the variant that the user was looking at. */
export type VariantWish = {
  text: string;
  scope: VariantScope;
  n: number;
  photos: ComposerAttachment[];
};

/** Asks the AI for new variants of a card. The dashboard's editor follows the job from there. */
export function useVariantEdit({ onStarted, ...card }: Card & { onStarted: () => void }) {
  const [starting, run] = useSingleFlight();

  async function start(wish: VariantWish) {
    // Taken before the first await, so that a reply that comes after the session was reset neither
    // shows a notice nor calls `onStarted`.
    const isSameSession = sessionGuard();
    try {
      const { reused } = await startRebuild(card, wish);
      if (!isSameSession()) return false;
      // A reused job counts as a refusal: the user sees the busy notice, `onStarted` isn't called
      // and `submit` gives false.
      if (reused) notifyFailed(t('editor.rebuildBusy'));
      else onStarted();
      return !reused;
    } catch (error) {
      if (isSameSession()) notifyFailed(failureMessage(error));
      return false;
    }
  }

  // Anything but a true from `start` becomes false, so the result is a plain boolean even if `run`
  // yields no value.
  return { starting, submit: async (wish: VariantWish) => (await run(() => start(wish))) === true };
}

async function startRebuild({ orgId, dashboardId, title, query }: Card, wish: VariantWish) {
  const { text, scope, n, photos } = wish;
  // The photos are encoded before the request goes out, so a failed encoding ends in the catch of
  // `start` with no job begun. A custom period is sent as 'day', and without photos the
  // `attachments` key is left out.
  const job = await dashboardChanges.dashboardChangeStart(orgId, dashboardId, {
    // The service learns the scope only from this wording.
    prompt:
      scope === 'all'
        ? t('editor.variantPromptAll', { title, text })
        : t('editor.variantPromptOne', { title, n, text }),
    period_type: query.period === 'custom' ? 'day' : query.period,
    ...(photos.length > 0 && { attachments: await encodeAttachments(photos) }),
  });
  return { reused: job.reused === true };
}
