import type { Page } from '@playwright/test';
import { dictation } from '../../service/groups/account/transcriptions.ts';
import { attachFile } from '../support/attachFile.ts';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { dictate, FAKE_MICROPHONE } from '../support/microphone.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { FAILURE, switchInMidRequest, toast, underEachFault } from './faults.ts';

test.use({ options: { scene: { widgets: 1 } }, launchOptions: FAKE_MICROPHONE });

const openChat = (page: Page) => page.getByRole('tab', { name: 'AI Chat' }).click();

test('a dictation', async ({ page, service }) => {
  test.slow();
  const { control } = service;
  const requests = 'POST /transcriptions';
  const field = page.getByTestId('scene-chat').getByRole('textbox');
  const retry = button(page, 'Retry');
  const send = async () => ((await retry.count()) ? retry.tap() : dictate(page));
  await openSignedIn(page, service);
  await openChat(page);
  await attachFile(page);

  await underEachFault(control, {
    requests,
    send,
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(page.getByRole('status', { name: 'Recording kept' })).toBeVisible();
      await expect(page.getByText('a.csv')).toBeVisible();
    },
  });
  // Heard twice, because the first reply is lost.
  for (const _ of ['lost', 'repeated']) control.stateOf(dictation).willHear('How are sales?');
  await send();
  await expect(field).toHaveValue('How are sales?');

  await field.clear();
  await switchInMidRequest(page, control, { requests, send });
  await openChat(page);
  await expect(field).toBeEditable();
  await expect(field).toHaveValue('');
});
