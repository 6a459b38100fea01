import { files } from '@/platform/files/files';
import { widgetsModule } from '@/platform/system/widgetsModule';
import { launch } from './harness/app';
import { page } from './harness/device/webView';
import { eventually, findAll, gone, see } from './harness/screen';
import { longPress, press } from './harness/user';

// This module is not part of our build; a phone that has it gets the whole flow.
jest.mock('@/platform/system/widgetsModule', () => ({
  widgetsModule: {
    homescreenDir: () => '/shared/widgets',
    reloadTimelines: jest.fn(),
    requestHomescreenPin: jest.fn(async () => true),
  },
}));

test('pins a widget to the home screen', async () => {
  const { control } = await launch({ scene: { widgets: 1 } });
  control.paceJobs(0);
  await page('Revenue');
  await longPress(/Revenue/);
  await press('Add to Home Screen');
  await see('Large widget');
  await eventually(() => expect(findAll('Add to Home Screen')).toHaveLength(2));
  // The reload is awaited first because the directory below is read just once, without retrying.
  await eventually(() => expect(widgetsModule?.reloadTimelines).toHaveBeenCalled());
  expect(await files.list('file:///shared/widgets')).toHaveLength(3);

  await press('Add to Home Screen');
  await gone('Large widget');
  // Exactly one request also shows that opening the sheet did not pin by itself.
  expect(widgetsModule?.requestHomescreenPin).toHaveBeenCalledTimes(1);
});
