/*
 * Follows one question through its whole life: dictated and sent with a file, watched while it is
 * worked on, rated, exported as a PDF, then found again in the history and quoted. The speed of
 * the service's jobs decides which stage is on screen, so the changes of pace have to stay where
 * they are. Printing and sharing are mocks, and their calls are what the export is checked by.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { printToFileAsync } from 'expo-print';
import { shareAsync } from 'expo-sharing';
import { launch } from './harness/app';
import { putFile } from './harness/device/files';
import { dictate } from './harness/device/microphone';
import { willPick } from './harness/device/pickers';
import { eventually, gone, see } from './harness/screen';
import { back, fill, press } from './harness/user';

jest.mock('expo-print', () => ({ printToFileAsync: jest.fn() }));
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn(async () => {}) }));
jest.mock('expo-gl', () => ({ GLView: () => null }));

test('asks by voice with a file, then rates, exports and reopens the answer', async () => {
  const { control } = await launch({ scene: { widgets: 1 } });
  // Keeps the job from finishing, so that its progress can be opened; the pace of 0 further down
  // lets the answer come.
  control.paceJobs(Infinity);
  await press('AI Chat');
  await see(/^Continue analysis: /);

  willPick({ name: 'sales.csv', content: 'a,b' });
  await press('Attach');
  await press('File');
  await see('sales.csv');
  await dictate();
  await gone('Cancel');
  await press('Send');
  await press(/Progress details/);
  await see('Analyzing');
  // The question comes from the dictation, and 'YSxi' is the Base64 of the picked file's 'a,b'.
  await eventually(() =>
    expect(control.requests(/POST .*chat\/jobs$/)[0]?.body).toMatchObject({
      question: 'What was the revenue yesterday?',
      attachments: [{ name: 'sales.csv', data_b64: 'YSxi' }],
    }),
  );

  control.paceJobs(0);
  await press(/^Revenue: /);
  await see('Figures checked against data');
  await back();
  await press('Full analysis');
  await press('What did you like?');
  await press('Accurate data');
  await press('Save');
  await eventually(() => expect(control.requests('/read')).toHaveLength(1));

  const uri = await putFile('Print/5e0c.pdf', '%PDF');
  // The bare mock returns undefined, so a result must be set before the export is pressed. The
  // printed name is '5e0c.pdf', yet the shared address must end in the encoded question.
  jest.mocked(printToFileAsync).mockResolvedValue({ uri, numberOfPages: 1 });
  await press('Share answer');
  await press('Export PDF');
  await eventually(() =>
    expect(shareAsync).toHaveBeenCalledWith(
      expect.stringMatching(/\/What%20was%20the%20revenue%20yesterday%3F\.pdf$/),
      expect.anything(),
    ),
  );
  expect(jest.mocked(printToFileAsync).mock.calls[0]?.[0]?.html).toContain('revenue yesterday');

  await press('New chat');
  await press('History');
  await fill('Search dialogs', 'yesterday');
  await press(/^What was the revenue yesterday\?, /);
  // Nothing here measures content, and the conversation stays hidden until that happens.
  const list = await eventually(() =>
    screen.getByTestId('chat-conversation', { includeHiddenElements: true }),
  );
  // Reports a size by hand, 402 wide and 900 high, to make the conversation visible.
  list.props.onContentSizeChange(402, 900);
  await see('sales.csv');

  // Characters 13 up to 20 of the question are the word 'revenue'.
  const question = screen.getByText('What was the revenue yesterday?').parent!;
  await fireEvent(question, 'selectionChange', {
    nativeEvent: { selection: { start: 13, end: 20 } },
  });
  await press('Ask about this');
  await see('Replying to a message');
});
