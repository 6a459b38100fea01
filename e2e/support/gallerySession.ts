import type { Page } from '@playwright/test';
import type { RunningService } from '../../service/start.ts';

/** Opens a gallery section that talks to the test's service as the scene's user. */
export async function openSignedInSection(page: Page, service: RunningService, section: string) {
  const { access_token, refresh_token } = service.control.session();
  await page.goto(
    `${service.url}/?section=${section}&access=${access_token}&refresh=${refresh_token}`,
  );
}
