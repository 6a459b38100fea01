/*
 * Stores one onboarding draft per person in memory. A save replaces the whole draft, with no
 * merging, and stamps it with the service's clock.
 */
import type { OnboardingDraft } from '../../../src/api/organisation/onboardingDraft.ts';
import { route } from '../../http/routes.ts';
import type { Group } from '../../service.ts';

/**
 * Answers for people who have saved nothing; reading it doesn't create an entry in the map.
 */
const NONE: OnboardingDraft = { active: false, step: 1, state: {}, updated_at: null };

/** How far each person has come in setting up an organisation. */
export const onboardingDraft: Group = ({ clock }) => {
  const drafts = new Map<string, OnboardingDraft>();
  return [
    route('GET /onboarding/draft', ({ personId }) => drafts.get(personId) ?? NONE),

    route('PUT /onboarding/draft', ({ personId, body }) => {
      const draft = {
        active: body.flag('active'),
        step: body.number('step'),
        state: body.opaque('state'),
        updated_at: clock.iso(),
      };
      drafts.set(personId, draft);
      return draft satisfies OnboardingDraft;
    }),
  ];
};
