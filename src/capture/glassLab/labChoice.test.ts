/*
 * Checks that both readers accept only exact scene and tab names: a trailing slash spoils a launch
 * value, while a link may carry a query but not a longer word.
 */
import { parseLabLaunchValue, parseLabUrl } from './labChoice';

const darkChat = { scene: 'dark', tab: 'chat' };

test.each([
  ['dark/chat', darkChat],
  ['dark/pulse', null],
  ['dark/chat/', null],
  [null, null],
])('the launch value %j', (text, choice) => {
  expect(parseLabLaunchValue(text)).toEqual(choice);
});

test.each([
  ['pelmora://glass-lab/dark/chat', darkChat],
  ['https://example.com/x/glass-lab/dark/chat?take=2', darkChat],
  ['pelmora://glass-lab/dark/chatter', null],
  ['pelmora://dark/chat', null],
])('the link %s', (url, choice) => {
  expect(parseLabUrl(url)).toEqual(choice);
});
