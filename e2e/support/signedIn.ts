import type { Page } from '@playwright/test';
import type { Language } from '../../service/language.ts';
import type { RunningService } from '../../service/start.ts';
import type { SamplePeople } from '../../service/world/samplePeople.ts';

export type Visit = {
  /** The scene's user by default. */
  as?: keyof SamplePeople;
  /** The browser's own, English, by default. */
  language?: Language;
  /** The id of the organisation to start in. */
  org?: string;
  /** A link to start with, such as "/i/some-invite". */
  path?: string;
  /** The first start after an update, which plays what's new. */
  updated?: boolean;
};

/** Opens the client in a fresh browser with a stored session, skipping the sign-in screens. */
export async function openSignedIn(page: Page, service: RunningService, visit: Visit = {}) {
  const { access_token, refresh_token } = service.control.session(visit.as);
  await page.addInitScript(seedStorage, {
    origin: service.url,
    // The client moves a pair that it finds in plain storage into its secure store.
    entries: {
      'pelmora.auth.access': access_token,
      'pelmora.auth.refresh': refresh_token,
      'pelmora.auth.apiBase': `${service.url}/api/v1`,
      ...(!visit.updated && { 'pelmora.whatsNew': '{"release":"agents-2026-11","state":"seen"}' }),
      ...(visit.language && { 'pelmora.locale': visit.language }),
      ...(visit.org && { 'pelmora.currentOrgId': visit.org }),
    },
  });
  await page.goto(service.url + (visit.path ?? ''));
}

function seedStorage({ origin, entries }: { origin: string; entries: Record<string, string> }) {
  // This runs on every load and in every frame; a reload after a sign-out must stay signed out.
  if (window !== top || location.origin !== origin || localStorage.getItem('e2e.seeded')) return;
  localStorage.setItem('e2e.seeded', '1');
  for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
}
