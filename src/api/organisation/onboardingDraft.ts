import { api } from '../client';

type DraftFields = {
  active: boolean;
  step: number;
  /** Everything else that the wizard keeps; the service does not look into it. */
  state: Record<string, unknown>;
};

export type OnboardingDraft = DraftFields & { updated_at?: string | null };

/** How far someone has come in setting up their business. */
export const onboardingDraft = {
  get: () => api<OnboardingDraft>('/onboarding/draft'),
  save: (body: DraftFields) => api<OnboardingDraft>('/onboarding/draft', { method: 'PUT', body }),
};
