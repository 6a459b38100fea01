import { api } from '../client';
import { boolean, shape } from '../reply';

type DraftFields = {
  active: boolean;
  step: number;
  /** The wizard's own state, opaque to the service. */
  state: Record<string, unknown>;
};

export type OnboardingDraft = DraftFields & { updated_at?: string | null };

/** How far someone has come in setting up their business. */
export const onboardingDraft = {
  get: () => api('/onboarding/draft').then(shape<OnboardingDraft>({ active: boolean })),
  save: (body: DraftFields) => api<OnboardingDraft>('/onboarding/draft', { method: 'PUT', body }),
};
