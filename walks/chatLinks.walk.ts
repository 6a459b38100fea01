/*
 * Creates a conversation in each of two organisations directly on the service, then opens one by
 * push and the other by link. The organisation's name in the header shows that each arrival also
 * switched to where its conversation belongs.
 */
import { act, screen } from '@testing-library/react-native';
import { routeUrl } from '@/app/links/followLinks';
import { routePushData } from '@/app/push/pushRouting';
import { launch } from './harness/app';
import { eventually, see } from './harness/screen';

jest.mock('expo-gl', () => ({ GLView: () => null }));

/** Nothing here measures content, so the conversation stays hidden. */
const opened = (question: string) =>
  eventually(() => screen.getByText(question, { includeHiddenElements: true }));

test('a push and a link open their conversations, each in its own organisation', async () => {
  const { control } = await launch({ scene: { widgets: 1 } });
  control.paceJobs(0);
  async function askElsewhere(org: string, question: string) {
    // The progress_id is what the link can refer to: for 'mindal' it becomes 'job-mindal', the
    // last part of the address below. The push uses the returned conversation id instead, so only
    // the first call's result is kept.
    const body = { question, conversation_id: null, attachments: [], progress_id: `job-${org}` };
    const reply = await control.callAs(control.user.id, 'POST', `/orgs/${org}/chat/jobs`, body);
    return (reply as { data: { conversation_id: string } }).data.conversation_id;
  }
  const id = await askElsewhere('tal', 'Revenue of the market');
  await askElsewhere('mindal', 'Revenue of the restaurants');
  await see('AI Chat');

  await act(() => routePushData({ kind: 'conversation', id, org_id: 'tal' }));
  await opened('Revenue of the market');
  await see(/^Tal Market · /);

  await act(() => routeUrl('pelmora://live/chat/mindal/job-mindal'));
  await opened('Revenue of the restaurants');
  await see(/^Mindal · /);
});
