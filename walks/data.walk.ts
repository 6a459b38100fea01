/*
 * Works through one location's data: connects a source after a refused key, uploads an export
 * file, then edits the location and leaves it in different ways. The later steps rely on the
 * earlier ones, as the saved city is what the row is found by afterwards. The file picker is
 * mocked, while the file it returns is really put in place.
 */
import { act } from '@testing-library/react-native';
import { routePushData } from '@/app/push/pushRouting';
import { pickDocuments } from '@/platform/files/pickers';
import { launch } from './harness/app';
import { putFile } from './harness/device/files';
import { answerAlert } from './harness/device/system';
import { eventually, gone, see } from './harness/screen';
import { back, fill, press } from './harness/user';

jest.mock('@/platform/files/pickers', () => ({ pickDocuments: jest.fn() }));

test('connects a source, uploads a 1C file and edits the object', async () => {
  const { control } = await launch();
  control.paceJobs(0);
  await press('Profile');
  await press('Data');
  await see('Needs attention: 3');
  await press(/^Mindal Abay\./);

  await see('iiko. Working');
  await press('Connect a source');
  await press('Qonaq');
  await fill('API key', 'wrong');
  await press({ role: 'button', name: 'Connect' });
  await see(/did not accept these details/);
  // The form has to stay open after the refusal, as only the key is typed again.
  await fill('API key', 'right');
  await press({ role: 'button', name: 'Connect' });
  await see('Qonaq. Working');

  await press(/^1C \(file\)\./);
  await press('Upload export');
  // The content is 900 characters long to agree with the stated size. The result must be set
  // before 'Choose file' asks for it.
  jest
    .mocked(pickDocuments)
    .mockResolvedValue([
      { uri: await putFile('base.dt', 'x'.repeat(900)), name: 'base.dt', size: 900 },
    ]);
  await press('Choose file');
  await see('Tables: 38, records: 1');
  await back();
  await gone('Choose file');
  await back();

  // The back key and a push ask about edits.
  await press(/^About the location\./);
  await press('City, Almaty');
  await press('Kazakhstan');
  await press(/^Astana/);
  await see('City, Astana');
  await back();
  await answerAlert('Save changes');
  await eventually(() =>
    expect(control.requests('PATCH /orgs/mindal/points/abay')).toHaveLength(1),
  );
  await gone('Delete location');
  // Finding Astana in the row shows that the saved city reached the list.
  await press(/^About the location\. Astana/);
  await fill({ role: 'textbox' }, 'Other');
  await act(() => routePushData({ kind: 'dashboard', dash: 'network', org_id: 'mindal' }));
  await answerAlert('Cancel');
  await see('Delete location');
  await act(() => routePushData({ kind: 'dashboard', dash: 'any', org_id: 'tal' }));
  await answerAlert('Discard changes');
  await gone('Delete location');
  // Discarding has to close the screens underneath as well, down to the list of locations.
  await gone('Connect a source');
  await gone('Locations');
});
