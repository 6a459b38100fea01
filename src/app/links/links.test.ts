import { buildSettings } from '../../platform/version/buildSettings';
import { parseReportNotificationUrl } from '../push/reportLink';
import { deepLinkType } from './followLinks';
import { parseLiveActivityUrl } from './liveActivityLink';

beforeAll(() => {
  buildSettings.linkHost = 'go.test';
});

test.each([
  ['pelmora://report/o1/n_2', 'report'],
  ['https://go.test/r/o1/n2/', 'report'],
  ['https://go.test/r/o1/n2?x=1', 'other'],
  ['https://elsewhere.test/r/o1/n2', 'other'],
  ['pelmora://live/chat/o1/j1', 'live_activity'],
  ['pelmora://live/chat/o1/j1/', 'other'],
  ['pelmora://chat', 'chat'],
  ['pelmora://chat/', 'other'],
  ['pelmora://dashboard/abc_1?from=widget', 'dashboard'],
  ['https://go.test/i/AbCd1234?utm=mail', 'invite'],
  [null, 'other'],
])('%s is a link of the kind %s', (url, type) => expect(deepLinkType(url)).toBe(type));

test('a report link names its notification', () => {
  expect(parseReportNotificationUrl('pelmora://report/o1/n2')).toEqual({
    orgId: 'o1',
    notificationId: 'n2',
  });
});

test.each([
  [
    'pelmora://live/agent/o1/d%201/j1',
    { kind: 'agent', orgId: 'o1', dialogId: 'd 1', jobId: 'j1' },
  ],
  [
    'pelmora://live/widget/o1/d1/j1',
    { kind: 'widget', orgId: 'o1', dashboardId: 'd1', jobId: 'j1' },
  ],
  ['pelmora://live/report/o1/p1', { kind: 'report', orgId: 'o1', previewId: 'p1' }],
  ['pelmora://live/chat/o1/..%2F..%2Fme', null],
  ['pelmora://live/chat/%E0%A4%A/j1', null],
  ['pelmora://live/chat/o1', null],
])('%s', (url, link) => expect(parseLiveActivityUrl(url)).toEqual(link));
