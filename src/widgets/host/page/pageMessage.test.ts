import { pageReady, readPageMessage, reportedHeight } from './pageMessage';

test.each([
  ['{"type":"widget-height","h":240.5}', 240.5],
  ['{"type":"widget-height","h":0}', null],
  ['{"type":"widget-height","h":"240"}', null],
  ['{"type":"widget-call","h":240}', null],
])('the height in %s', (text, height) => {
  expect(reportedHeight(readPageMessage(text) ?? {})).toBe(height);
});

test.each([
  [
    { hasDetails: true, cardPaddingTop: 16 },
    { hasDetails: true, cardPaddingTop: 16 },
  ],
  [
    { hasDetails: 'true', cardPaddingTop: -1 },
    { hasDetails: false, cardPaddingTop: undefined },
  ],
  [{ cardPaddingTop: '16' }, { hasDetails: false, cardPaddingTop: undefined }],
])('%j', (message, ready) => {
  expect(pageReady(message)).toEqual(ready);
});

test.each(['', 'null', '"text"', '{'])('%j is no message', (text) => {
  expect(readPageMessage(text)).toBeNull();
});
