import { act } from '@testing-library/react-native';
import { routeReportNotificationUrl } from '../src/app/push/reportLink';
import { launch } from './harness/app';
import { findAll, gone, see } from './harness/screen';
import { back, press } from './harness/user';

jest.mock('expo-application', () => ({ nativeBuildVersion: '14' }));
jest.mock('expo-gl', () => ({ GLView: () => null }));

test('from build 14 agents replace the chat and the pulse, and a report’s link leads to them', async () => {
  await launch({ scene: { widgets: 1 } });
  await see('“Revenue”. Open details');
  await see({ role: 'tab', name: /Agents/ });
  expect(findAll({ role: 'tab', name: /AI Chat|Pulse/ })).toHaveLength(0);

  await act(() => void routeReportNotificationUrl('pelmora://report/mindal/daily-report'));
  await see('Late deliveries');
  await press('All assignments');
  await see(/^Ingredients running low/);
  await back();

  await press({ role: 'tab', name: /Profile/ });
  for (const [row, shown] of [
    [/^Team/, 'Invite a teammate'],
    [/^Data/, /^Mindal Abay\./],
    [/^Organization memory/, 'New entry'],
    [/^Notifications/, 'Quiet hours'],
  ] as const) {
    await press({ role: 'button', name: row });
    await see(shown);
    await back();
    await gone(shown);
  }
});
