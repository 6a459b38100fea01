import { act } from '@testing-library/react-native';
import { routeUrl } from '@/app/links/followLinks';
import { routePushData } from '@/app/push/pushRouting';
import { openRoute } from '@/lib/navigation';
import { switchOrg } from '@/session/currentOrg';
import { launch } from './harness/app';
import { eventually, gone, see, topModal } from './harness/screen';
import { back, press } from './harness/user';

const EDITOR = 'AI widget editor';
const TRAINING = 'Training is coming soon';

test('pushes and links open their dashboard or its editor, in its organisation', async () => {
  await launch({ scene: { widgets: 1 } });
  await press({ role: 'tab', name: /Profile/ });
  await act(async () => switchOrg('tal'));

  await act(() => routePushData({ kind: 'dashboard', dash: 'kitchen', org_id: 'mindal' }));
  await see('Kitchen and stock');

  await act(() => routeUrl('pelmora://dashboard/network?from=widget'));
  await see('All restaurants');

  // The service no longer knows the job, so there is no widget to edit.
  await act(() => routeUrl('pelmora://live/widget/mindal/kitchen/forgotten'));
  await see('Kitchen and stock');
  await gone(EDITOR);

  await act(async () => switchOrg('tal'));
  await act(() => routePushData({ kind: 'dashboard-change', dash: 'network', org_id: 'mindal' }));
  await see(EDITOR);
  await see(/dashboard "All restaurants"/);

  // The open editor follows a link to another dashboard.
  await act(() => routeUrl('pelmora://live/dashboard/mindal/kitchen/job'));
  await see(/dashboard "Kitchen and stock"/);
  await back();
  await gone(EDITOR);
  await see('Kitchen and stock');

  // A pushed screen would hide the dashboard.
  for (const arrive of [
    () => routePushData({ kind: 'dashboard', dash: 'network', org_id: 'mindal' }),
    () => routeUrl('pelmora://dashboard/network'),
  ]) {
    await act(async () => openRoute('training'));
    await see(TRAINING);
    await act(arrive);
    await gone(TRAINING);
    await see('All restaurants');
  }

  // So would an open sheet, which is a window of its own.
  await press('Choose dashboard');
  await see('New dashboard');
  await act(() => routePushData({ kind: 'dashboard', dash: 'kitchen', org_id: 'mindal' }));
  await eventually(() => expect(topModal()).toBeUndefined());
  await see('Kitchen and stock');
}, 90_000);
