/*
 * Checks which kind each address is sorted into, then the full destination for those with ids to
 * carry over.
 */
import { buildSettings } from '@/platform/version/buildSettings';
import { parseLink } from './parseLink';

// `parseLink` reads the host at each call, so setting it here is early enough.
beforeAll(() => {
  buildSettings.linkHost = 'go.test';
});

// The near misses matter most: a report link may end in a slash but not in a query, while
// dashboard and invitation links accept a query.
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
])('%s is a link of the kind %s', (url, type) => expect(parseLink(url).type).toBe(type));

const live = (destination: object) => ({ type: 'live_activity', destination });

// Ids are percent-decoded, so `d%201` becomes `d 1`. An id that decodes to a path, or a malformed
// escape, must give `other` and not an exception.
test.each([
  [
    'pelmora://report/o1/n2',
    { type: 'report', destination: { opens: 'notification', orgId: 'o1', notificationId: 'n2' } },
  ],
  [
    'pelmora://live/agent/o1/d%201/j1',
    live({
      opens: 'agentThread',
      orgId: 'o1',
      thread: { dialogId: 'd 1', assignmentId: null, messageId: null },
    }),
  ],
  [
    'pelmora://live/widget/o1/d1/j1',
    live({ opens: 'widgetJob', orgId: 'o1', dashboardId: 'd1', jobId: 'j1' }),
  ],
  ['pelmora://live/chat/o1/..%2F..%2Fme', { type: 'other' }],
  ['pelmora://live/chat/%E0%A4%A/j1', { type: 'other' }],
  ['pelmora://live/chat/o1', { type: 'other' }],
])('%s', (url, link) => expect(parseLink(url)).toEqual(link));
