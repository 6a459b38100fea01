/*
 * Drives a real editor through picks, feed changes and sign-out. The helpers place pins as a page
 * would, and the tests read the drafts back. Pins outlive the editor object, so session state and
 * stored values are cleared after each test.
 */
import { resetSessionState } from '@/lib/state/sessionReset';
import { removeSessionValues } from '@/platform/storage/sessionValues';
import { createDashEditor, type DashEditor } from './dashEditor';

const pickPoint = (editor: DashEditor) =>
  editor.addPin(
    { widgetId: 'w', widgetTitle: 'Revenue', surface: 'sheet' },
    { fx: 0.5, py: 40, kind: 'widget', label: '' },
  );
const drafts = (editor: DashEditor) => editor.comments.state.get().drafts;
const texts = (editor: DashEditor) => drafts(editor).map(({ comment }) => comment);

/**
 * `enter` must come before `startPick`, since entering an editor that is already open ends pick
 * mode.
 */
function comment(editor: DashEditor, text: string) {
  editor.enter();
  editor.comments.startPick();
  pickPoint(editor);
  editor.comments.setComment(drafts(editor).at(-1)!.id, text);
}

afterEach(async () => {
  resetSessionState();
  await removeSessionValues();
});

test('a page that claims picks gets one pin, and only when the user asked to place one', () => {
  const editor = createDashEditor();
  editor.comments.startPick();
  // Refused because the editor is closed, even though a pick was started.
  expect(pickPoint(editor)).toBe(false);
  editor.exit();
  editor.enter();
  // `exit` ended pick mode, and opening again doesn't bring it back.
  expect(pickPoint(editor)).toBe(false);
  editor.comments.startPick();
  expect([pickPoint(editor), pickPoint(editor)]).toEqual([true, false]);
});

test('comments wait for their feed, except those sent meanwhile, until the user signs out', () => {
  const editor = createDashEditor();
  const leaveDay = editor.showPinsOf('day');
  comment(editor, 'sent');
  const source = editor.createCommentSource('day');
  source.take();
  comment(editor, 'kept');
  // A blank comment, which is gone when the day's feed returns below.
  comment(editor, ' ');
  leaveDay();

  const leaveWeek = editor.showPinsOf('week');
  comment(editor, 'weekly');
  // Arrives while the week is shown: it drops the sent pin from the day and leaves the week's pins
  // and `sent` alone.
  source.commit();
  expect(texts(editor)).toEqual(['weekly']);
  expect(editor.ui.get().sent).toEqual([]);
  leaveWeek();

  const remounted = createDashEditor();
  const leave = remounted.showPinsOf('day');
  comment(remounted, 'third');
  comment(remounted, 'fourth');
  expect(texts(remounted)).toEqual(['kept', 'third', 'fourth']);

  // The reset comes before `leave`, to show that leaving afterwards doesn't bring the pins back.
  resetSessionState();
  leave();
  remounted.showPinsOf('day');
  expect(texts(remounted)).toEqual([]);
});
