/*
 * Finds the deck behind an artifact path by checking the caller's membership, then searching the
 * notifications that this member received.
 */
import { notFound } from '../../http/failure.ts';
import type { Call } from '../../http/routes.ts';
import type { Service } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import type { Role } from '../../world/records.ts';
import { notificationFeed } from '../assistant/notificationFeed.ts';
import type { ReportDeck } from './reportDeck.ts';

export const ARTIFACT = '/orgs/:org/notifications/:notification/artifacts/:artifact';

/** The deck that a request under `ARTIFACT` names, when it was delivered to the caller. */
export function requestedReport({ world, stateOf }: Service, call: Call, least?: Role): ReportDeck {
  const { org, member } = membershipOf(world, call, least);
  const deck = stateOf(notificationFeed)
    .receivedBy(org, member)
    .find(({ id }) => id === call.param('notification'))?.deck;
  // A notification that was not found, or that has no deck, yields undefined here and so fails the
  // same comparison as a wrong artifact id. Past this line the deck is known to exist.
  if (deck?.id !== call.param('artifact')) throw notFound('ARTIFACT_NOT_FOUND');
  return deck;
}
