/*
 * Starts a refresh of one binding and describes its nightly reconciliations. Both routes find the
 * binding through the shared sourceBindings state, which also checks access. A refresh sets a flag
 * on the binding, and the job clears it at the end, so that flag is what keeps two refreshes from
 * overlapping. The reconciliation reply is computed from the binding's present state and the
 * clock; nothing about past runs is stored.
 */
import type { connections, Reconciliations } from '../../../src/api/data/connections.ts';
import { Failure } from '../../http/failure.ts';
import { route, type Reply } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { jobOwnerOf } from '../../world/access.ts';
import type { Binding } from './binding.ts';
import { daysAgo, keepsDays, MAX_REFRESH_DAYS, SECONDS_PER_DAY } from './bindingReplies.ts';
import { sourceBindings } from './sourceBindings.ts';

const BINDING = '/orgs/:org/connections/:plugin/bindings/:binding';
const DAY_MS = 86_400_000;

/**
 * The refusals share one message and differ by code, so a client has to tell them apart by the
 * code.
 */
const refusal = (code: string) =>
  new Failure(code, 409, { ru: 'Обновление не запущено', en: 'The refresh was not started' });

/** Loading a binding's data again: by hand, and in the nightly reconciliations. */
export const reloads: Group = ({ world, clock, jobs, stateOf }) => {
  const bindings = stateOf(sourceBindings);
  const refreshes = jobs.define<Binding, null>({
    name: 'source-refresh',
    notFound: 'BINDING_NOT_FOUND',
    // A fixed number of steps, whatever period was asked for.
    steps: () => 10,
    finish({ input }) {
      input.refreshing = false;
      // Only stale turns healthy; a paused binding stays paused after a refresh.
      if (input.state === 'stale') input.state = 'healthy';
      return null;
    },
  });

  return [
    route(`POST ${BINDING}/refresh`, (call) => {
      const binding = bindings.named(call);
      if (binding.refreshing) throw refusal('REFRESH_ALREADY_RUNNING');
      const [from, to] = [call.body.optional('date_from'), call.body.optional('date_to')];
      if (from && !keepsDays(binding.system)) throw refusal('REFRESH_PERIOD_NOT_SUPPORTED');
      // Both ends count, hence the added one: the 1st to the 7th of a month is a difference of 6
      // and so 7 days. Without both dates there is no length to check or estimate.
      const days = from && to ? (Date.parse(to) - Date.parse(from)) / DAY_MS + 1 : null;
      // Written as a negated range so that an unreadable date, which makes days NaN, is refused
      // too; NaN fails both comparisons. An end before the start gives less than 1.
      if (days !== null && !(days >= 1 && days <= MAX_REFRESH_DAYS))
        throw refusal('REFRESH_PERIOD_INVALID');
      // Set after all the checks, so a refused request does not leave the binding marked as busy.
      binding.refreshing = true;
      refreshes.start(jobOwnerOf(world, call), binding);
      // A null length passes through as a null estimate; zero cannot get here.
      return {
        estimated_minutes: days && Math.ceil((days * SECONDS_PER_DAY) / 60),
      } satisfies Reply<typeof connections.refresh>;
    }),

    route(`GET ${BINDING}/reconciliations`, (call) => {
      const { system, problem, historyStep } = bindings.named(call);
      const streams = system.feeds
        .filter(({ kind }) => kind !== 'snapshot')
        .map(({ title }) => say(title, call.language));
      const period = (from: number, to: number) => ({
        date_from: daysAgo(clock, from),
        date_to: daysAgo(clock, to),
      });
      // A negative argument means days ahead, so nightly(-12) is a run twelve days from now.
      const nightly = (days: number) => `${daysAgo(clock, days)}T22:30:00Z`;
      // A binding with a problem reports its last run as failed, without day counts.
      const outcome = problem
        ? { status: 'failed' }
        : { status: 'ok', days_checked: 2, days_corrected: 1 };
      return {
        supported: keepsDays(system),
        last:
          historyStep === null
            ? { ...outcome, kind: 'daily', finished_at: nightly(1), period: period(2, 1), streams }
            : null,
        upcoming: [
          { kind: 'daily', starts_at: nightly(0), period: period(1, 0), streams },
          { kind: 'full', starts_at: nightly(-12), streams: [] },
        ],
      } satisfies Reconciliations;
    }),
  ];
};
