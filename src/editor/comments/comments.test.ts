/*
 * Follows pins from draft to sent anchor through the comments controller, then checks the port's
 * traffic with a page. withPins adds one pin for each text, so ids start at 1 and follow the order
 * of the texts, and the last pin's bubble stays open. In the port tests an array of injected
 * scripts stands for the page.
 */
import { CM_POINT_RESULT, type PagePin } from '@/lib/pages/commentProtocol';
import { createCommentPort } from './commentPort';
import { createCommentsController } from './commentsController';
import { toAnchor, visiblePins } from './drafts';
import type { Point } from './point';
import { previewComment } from './previewComment';

const POINT: Point = { fx: 0.5, py: 400, kind: 'widget', label: '' };

function withPins(...texts: string[]) {
  const comments = createCommentsController();
  const add = (text: string) => {
    const draft = comments.addDraft({
      ...POINT,
      widgetId: 'w',
      widgetTitle: 'Revenue',
      surface: 'sheet',
    });
    // A thirteenth pin gets no draft, so there is nothing to write into.
    if (draft) comments.setComment(draft.id, text);
  };
  texts.forEach(add);
  const shown = () =>
    visiblePins(comments.state.get()).map(({ number, comment }) => `${number} ${comment}`);
  return { comments, add, shown };
}

test('a request numbers pins as the user sees them, and a blank pin goes with its bubble', () => {
  const { comments, shown } = withPins('gone', ' a ', '', 'b', '  ');
  comments.removeDraft(1);
  // The open bubble is that of the fifth pin, which holds only spaces, so it goes. The empty third
  // pin stays because its bubble isn't open; takeRequest skips it, which leaves the numbers 1 and
  // 3.
  comments.closePopover();
  expect(shown()).toEqual(['1  a ', '2 ', '3 b']);
  expect(comments.takeRequest().map(toAnchor)).toMatchObject([
    { number: 1, comment: 'a' },
    { number: 3, comment: 'b' },
  ]);
});

test('pins dropped or edited while a request is under way outlive it', () => {
  const { comments, add, shown } = withPins('sent', 'edited');
  const taken = comments.takeRequest();
  comments.setComment(2, 'edited again');
  add('new');
  // Both pins were taken, but the second one's text no longer matches, so only the first is
  // cleared and the edited pin moves up to number 1.
  expect(comments.commitSent(taken)).toMatchObject([{ comment: 'sent' }]);
  expect(shown()).toEqual(['1 edited again', '2 new']);
  expect(comments.state.get().openKey).toBe('d3');
});

test('there is no thirteenth pin, and a cut leaves no half emoji', () => {
  // 999 letters and an emoji of two code units make 1001, so a plain cut at 1000 would split the
  // emoji.
  const { comments, shown } = withPins(...Array<string>(13).fill(`${'x'.repeat(999)}😀`));
  comments.togglePick();
  expect(comments.state.get().pick).toBe(false);
  expect(shown()).toHaveLength(12);
  expect(shown()[0]).toBe(`1 ${'x'.repeat(999)}`);
  expect(previewComment(' a\n\nb😀 and more', 5)).toBe('a b…');
});

test('of two visits the later one wins, and a sent pin is shown but never sent again', async () => {
  const { comments, shown } = withPins('draft');
  const anchor = {
    ...toAnchor(comments.takeRequest()[0]!),
    comment: 'old',
    py: 300,
    widget_title: '',
  };
  // With its bubble still open, the visit to the draft would return early and there would be no
  // race.
  comments.closePopover();
  expect(await comments.goTo({ draftId: 1 })).toBe(false);
  const scrollSheetTo = jest.fn();
  const done = async () => {};
  comments.setPage({
    hasWidget: () => true,
    // No sheet is open, so both visits wait for openSheet, and the second begins before the first
    // resumes.
    sheetWidgetId: () => null,
    openSheet: done,
    closeSheet: done,
    revealCard: done,
    scrollSheetTo,
  });
  await Promise.all([comments.goTo({ draftId: 1 }), comments.goTo({ anchor, messageId: 'm' })]);
  // Only the anchor's visit scrolls: its py of 300 less the headroom of 260 is 40. The draft's
  // would have scrolled to 140.
  expect(scrollSheetTo.mock.calls).toEqual([['w', 40]]);
  expect(shown()).toEqual(['1 draft', '1 old']);
  expect(comments.takeRequest()).toHaveLength(1);
});

describe('the port', () => {
  function attached() {
    const port = createCommentPort();
    const scripts: string[] = [];
    port.attach((script) => scripts.push(script));
    return { port, scripts };
  }

  test('sends only news, escapes comments, and restores a reloaded page', () => {
    const { port, scripts } = attached();
    const pins: PagePin[] = [
      { key: 'd1', number: 1, fx: 0, py: 0, state: 'draft', label: '</script>\u2028' },
    ];
    port.setPick(false);
    port.setPins([], null);
    expect(scripts).toEqual([]);
    port.setPins(pins, null);
    port.setPins([...pins], null);
    // The first call injects the bridge and the pins; the second has the same JSON and sends
    // nothing.
    expect(scripts).toHaveLength(2);
    expect(scripts[1]).not.toMatch(/[<\u2028]/);
    port.pageLoaded();
    expect(scripts.slice(2)).toEqual(scripts.slice(0, 2));
  });

  test('mends a malformed answer and gives up on a silent page', async () => {
    const { port } = attached();
    // The questions get the ids cm1 and cm2. Only cm2 is answered, so the first runs into its
    // timeout.
    const answers = Promise.all([port.ask(1, 1), port.ask(2, 2)]);
    port.handle({
      type: CM_POINT_RESULT,
      id: 'cm2',
      fx: 7,
      py: 'x',
      ctx: { kind: 'evil', label: 3, frame: { fx: 1 } },
    });
    expect(await answers).toEqual([null, { fx: 1, py: 0, kind: 'widget', label: '' }]);
  });
});
