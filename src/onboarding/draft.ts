import type { GeoPlace } from '@/api/organisation/geo';
import { onboardingDraft } from '@/api/organisation/onboardingDraft';
import { flag, id, oneOf, orElse, orNull, shape, text, textOrNull } from '@/api/reply';
import type { PointForm } from '@/data/points/PointFields';
import { createTaskChain } from '@/lib/async/taskChain';
import { isRecord } from '@/lib/isRecord';
import { sessionGuard } from '@/lib/state/sessionReset';
import { createPersisted } from '@/platform/storage/persisted';
import { readAttempt, type Attempt } from './attempt';

export const STEPS = [1, 2, 3, 4, 5] as const;

/** An unfinished set-up. It goes to storage and to the service, so it never holds credentials. */
export type Draft = {
  active: boolean;
  step: (typeof STEPS)[number];
  name: string;
  country: string;
  industry: string;
  /** Set once the organisation exists. */
  orgId: string | null;
  orgAttempt: Attempt | null;
  point: PointForm | null;
  /** Set once the point exists. */
  pointId: string | null;
  pointAttempt: Attempt | null;
};

export const NO_DRAFT: Draft = {
  active: false,
  step: 1,
  name: '',
  country: 'kz',
  industry: 'restaurants',
  orgId: null,
  orgAttempt: null,
  point: null,
  pointId: null,
  pointAttempt: null,
};

const readPlace = shape<GeoPlace>({ id, name: id, region: textOrNull, country_code: text });

const readDraft = shape<Draft>({
  active: flag,
  step: orElse(oneOf(STEPS), 1),
  name: text,
  country: orElse(id, NO_DRAFT.country),
  industry: orElse(id, NO_DRAFT.industry),
  orgId: orNull(id),
  orgAttempt: orNull(readAttempt),
  point: orNull(shape<PointForm>({ name: text, place: orNull(readPlace), currency: id })),
  pointId: orNull(id),
  pointAttempt: orNull(readAttempt),
});

/** `unsent` decides between the two copies; the clocks of a phone and a server can't. */
type Local = { draft: Draft; unsent: boolean };

const local = createPersisted<Local>('pelmora.onboarding.draft', {
  lifetime: 'session',
  perTab: true,
  isTyped: true,
  fallback: { draft: NO_DRAFT, unsent: false },
  parse: shape<Local>({ draft: readDraft, unsent: flag }),
});

const inOrder = createTaskChain();

export const useDraft = () => local.useValue().draft;
export const getDraft = () => local.get().draft;
export const loadLocalDraft = async () => (await local.load()).draft;

/** The local copy if it has changes that the service lacks or the service doesn't answer, else the service's. */
export async function loadDraft(): Promise<Draft> {
  const isSameSession = sessionGuard();
  const before = await local.load();
  if (!isSameSession()) return NO_DRAFT;
  if (before.unsent) {
    sendDraft();
    return before.draft;
  }
  const remote = await onboardingDraft.get().catch(() => null);
  if (
    remote &&
    isSameSession() &&
    local.get() === before &&
    (remote.active || before.draft.active)
  ) {
    const state = isRecord(remote.state) ? remote.state : {};
    void local.set({
      draft: readDraft({ ...state, active: remote.active, step: remote.step }),
      unsent: false,
    });
  }
  return getDraft();
}

export function shouldResumeOnboarding(draft: Draft, currentOrgId: string | null): boolean {
  return draft.active && draft.orgId === currentOrgId;
}

/** Keeps an edit on this device; cheap enough for every keystroke. */
export function editDraft(change: Partial<Draft>): void {
  void local.update(({ draft }) => ({
    draft: { ...draft, active: true, ...change },
    unsent: true,
  }));
}

/** Keeps an edit and sends the draft in the background. */
export function saveDraft(change: Partial<Draft>): void {
  editDraft(change);
  sendDraft();
}

export const clearDraft = () => saveDraft(NO_DRAFT);

function sendDraft() {
  const isSameSession = sessionGuard();
  inOrder(async () => {
    const sent = local.get();
    if (!isSameSession() || !sent.unsent) return;
    const { active, step, ...state } = sent.draft;
    await onboardingDraft.save({ active, step, state: active ? state : {} });
    if (local.get() === sent) await local.set({ ...sent, unsent: false });
  }).catch(() => {
    // It stays unsent, and the next load tries again.
  });
}
