import { act } from '@testing-library/react-native';
import { routeReportNotificationUrl } from '../src/app/push/reportLink';
import { launch } from './harness/app';
import { findAll, see } from './harness/screen';
import { press } from './harness/user';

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
});
