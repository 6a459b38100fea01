/*
 * Renders the composer alone, with a started service behind it but no app around it. The test
 * therefore does some of the setting up itself: it saves the session's tokens and chooses English,
 * which the labels it looks for are in. Whatever is sent is encoded and collected for comparison.
 */
import { render } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { saveTokens } from '@/api/tokens';
import { encodeAttachments } from '@/composer/attachments/encodeAttachments';
import { Composer } from '@/composer/Composer';
import { setLocale } from '@/i18n/locale';
import { fakeMicrophone } from '../jest/expoAudio';
import { dictate, tapRecordButton } from './harness/device/microphone';
import { willPick } from './harness/device/pickers';
import { host } from './harness/host';
import { eventually, gone, see } from './harness/screen';
import { back, drag, fill, press } from './harness/user';

test('a message gets a photo, a file and a dictated text', async () => {
  const { control } = await host.startService({ scene: { widgets: 1 } });
  const tokens = control.session();
  await saveTokens(tokens.access_token, tokens.refresh_token);
  await setLocale('en');
  // Each message adds two entries, its text and its encoded attachments, so the second message
  // starts at index 2.
  const sent: unknown[] = [];
  await render(
    <GestureHandlerRootView>
      <Composer
        onSend={async (text, list) => void sent.push(text, await encodeAttachments(list))}
      />
    </GestureHandlerRootView>,
  );

  // Picked as 'shelf.jpg' with a HEIC type, the photo has to go out as 'photo-1.jpg' and
  // image/jpeg. Its bytes FF D8 FF are '/9j/' in Base64.
  willPick({ name: 'shelf.jpg', content: Uint8Array.of(0xff, 0xd8, 0xff), mime: 'image/heic' });
  await press('Attach');
  await press('Photo');
  await press('Open photo');
  await see('Close');
  await back();
  await gone('Close');

  willPick({ name: 'sales.csv', content: 'a,b' });
  await press('Attach');
  await press('File');
  await see('sales.csv');

  await tapRecordButton('Record your request');
  // Dragging left abandons the recording. The sent text later holds the question just once, so
  // this attempt must add nothing.
  await drag('Finish recording', { x: -76 });
  await eventually(() => expect(fakeMicrophone.recording).toBe(false));
  await gone('Cancel');

  await dictate();
  await gone('Cancel');
  await press('Send');
  await gone('sales.csv');
  expect(sent).toEqual([
    'What was the revenue yesterday?',
    [
      { name: 'photo-1.jpg', mime: 'image/jpeg', data_b64: '/9j/' },
      { name: 'sales.csv', mime: 'text/csv', data_b64: 'YSxi' },
    ],
  ]);

  await fill('Ask about your business…', 'And today?');
  await press('Send');
  // The empty list shows that the first message's attachments were cleared once sent.
  await eventually(() => expect(sent.slice(2)).toEqual(['And today?', []]));
});
