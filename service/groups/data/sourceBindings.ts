/*
 * Holds the bindings of each organisation and is the one place that other groups reach them
 * through. Callers get the live binding objects and may change their fields, but additions and
 * removals must go through add and remove. Adding a binding of a system with history also starts a
 * job that reports its progress on the binding itself.
 */
import { notFound } from '../../http/failure.ts';
import type { Call } from '../../http/routes.ts';
import type { JobOwner } from '../../jobs/job.ts';
import type { Service } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Organisation } from '../../world/records.ts';
import { HISTORY_STEPS, type Binding } from './binding.ts';
import { sampleBindings } from './sampleBindings.ts';

/** Each organisation's bindings of data systems to points. */
export function sourceBindings({ world, clock, jobs }: Service) {
  // Starts from the sample bindings for the points that the organisation has when this is built.
  const stored = perRecord((org: Organisation) =>
    sampleBindings(
      org.points.map(({ id }) => id),
      clock,
    ),
  );

  const historyLoads = jobs.define<Binding, null>({
    name: 'history',
    notFound: 'BINDING_NOT_FOUND',
    steps: () => HISTORY_STEPS,
    afterStep({ input, stepsDone }) {
      // Counts up during the load. In finish the value becomes null, which readers such as the
      // reconciliations route take as no load under way.
      input.historyStep = stepsDone;
    },
    finish({ input }) {
      input.historyStep = null;
      return null;
    },
  });

  /** A deleted point takes its bindings with it. */
  const of = (org: Organisation) =>
    stored(org).filter(({ pointId }) => org.points.some(({ id }) => id === pointId));

  return {
    of,

    /** The binding that a request's path names, for callers who manage data. */
    named(call: Call): Binding {
      const { org } = membershipOf(world, call, 'master_user');
      // Searches the filtered list, so a binding of a deleted point is not found even though it is
      // still stored.
      const binding = of(org).find(({ id }) => id === call.param('binding'));
      if (!binding) throw notFound('BINDING_NOT_FOUND');
      return binding;
    },

    add(org: Organisation, binding: Binding, owner: JobOwner) {
      // Pushes to the stored array, because the one from of is a filtered copy and a push there
      // would be lost.
      stored(org).push(binding);
      if (!binding.system.historyYears) return;
      // Zero marks the load as begun before the first step has run. Systems without historyYears,
      // such as gsheets, return above and start no job.
      binding.historyStep = 0;
      historyLoads.start(owner, binding);
    },

    remove(org: Organisation, binding: Binding) {
      // Finds the binding by identity, so pass an object that came from of or named and not a
      // copy.
      stored(org).splice(stored(org).indexOf(binding), 1);
    },
  };
}
