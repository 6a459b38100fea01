/*
 * Owns one editor for the dashboard screen and ties it to its surroundings. Layout effects publish
 * the current dashboard to the slots, register the detail part, and report header, footer space
 * and shift to the screen through `onChange`. The editor object outlives a change of dashboard;
 * its UI state is reset instead.
 */
import { Fragment, useEffect, useLayoutEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { track } from '@/analytics/analytics';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { useBackKey } from '@/ui/navigation/useBackKey';
import { COMPOSER_SCREEN_OFFSET, useTabBarClearance } from '@/ui/screen/layoutOffsets';
import { tabBarEditorCover } from '@/ui/screen/tabBarCover';
import type { InlineEditorProps } from '@/widgets/feed/editor/editorSlots';
import { feedKeyOf } from '../comments/feedComments';
import { DashEditorDock, DOCK_FEED_FOOTER } from '../dock/DashEditorDock';
import { PinBubbleHost } from '../pins/PinBubbleHost';
import { activeDashEditor } from './activeDashEditor';
import { createDashEditor } from './dashEditor';
import { DashEditorChat } from './DashEditorChat';
import { EditorHeader } from './EditorHeader';
import { createEditorSlots } from './editorSlots';

/** The AI editor on the dashboard screen. It renders the dock and the bubble, and hands the screen the rest. */
export default function InlineEditor(props: InlineEditorProps) {
  const { orgId, dashboardId, query, widgetIds, enabled, caption, onChange } = props;
  const [editor] = useState(createDashEditor);
  const [slots] = useState(() => createEditorSlots(editor));
  const [shift, setShift] = useState(0);
  const { open, unread, sheetWidgetId } = editor.ui.useValue();
  const editing = open && enabled;
  const inView = useSceneActive();
  // Can be negative: parts that add up to 90 against a clearance of 100 give 90 - 108 = -18, which
  // is reported as 0.
  const footerSpace =
    useSafeAreaInsets().bottom +
    COMPOSER_SCREEN_OFFSET +
    DOCK_FEED_FOOTER -
    (useTabBarClearance() + 8);

  // The effect only returns `reset` as its cleanup, so the state is cleared when the dashboard or
  // organisation changes and on unmount, not on mount.
  useLayoutEffect(() => editor.reset, [editor, orgId, dashboardId]);
  // Each period kind has widgets of its own.
  const feedKey = feedKeyOf(orgId, dashboardId, query.period);
  useLayoutEffect(() => editor.showPinsOf(feedKey), [editor, feedKey]);
  // A pin on a removed widget could be neither seen nor deleted, but would still be sent.
  const pinCount = editor.comments.state.useSelector(({ drafts }) => drafts.length);
  // Without `widgetIds` nothing is pruned. The pin count is a dependency so that pins brought back
  // by a feed change are checked too.
  useEffect(() => {
    if (widgetIds && pinCount > 0) editor.comments.pruneWidgets(new Set(widgetIds));
  }, [editor, widgetIds, pinCount]);

  useLayoutEffect(() => {
    slots.context.set({ editor, orgId, dashboardId, query });
  }, [slots, editor, orgId, dashboardId, query]);

  useLayoutEffect(() => {
    activeDashEditor.set(slots.detail);
    return () => activeDashEditor.set(undefined);
  }, [slots]);

  useLayoutEffect(() => {
    onChange({
      open,
      unread,
      enter: editor.enter,
      header: editing ? <EditorHeader editor={editor} caption={caption} /> : null,
      footerSpace: editing ? Math.max(0, footerSpace) : 0,
      shift,
      cards: slots.cards,
      detail: slots.detail,
      library: editor,
    });
  }, [onChange, editor, slots, open, unread, editing, caption, footerSpace, shift]);
  // Separate from the report above, whose own cleanup would send null between two updates.
  useLayoutEffect(() => () => onChange(null), [onChange]);

  useEffect(() => {
    if (open) track('editor_opened', { dashboard_id: dashboardId });
    // Another dashboard closes the editor; that is no second opening.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [open]);

  useEffect(() => {
    tabBarEditorCover.set(editing && inView);
    return () => tabBarEditorCover.set(false);
  }, [editing, inView]);

  // Back first ends pick mode, and only the next press closes the editor. With a detail open, the
  // key isn't handled here.
  useBackKey(editing && inView && sheetWidgetId === null, () => {
    if (editor.comments.state.get().pick) editor.comments.stopPick();
    else editor.exit();
  });

  const context = { editor, orgId, dashboardId, query };
  // The key remounts chat and dock for each feed, which `DashEditorChat` needs because it creates
  // its comment source only once per mount.
  return (
    <>
      <Fragment key={feedKey}>
        <DashEditorChat {...context} />
        <DashEditorDock {...context} surface="feed" enabled={enabled} />
      </Fragment>
      <PinBubbleHost editor={editor} surface="feed" onShift={setShift} />
    </>
  );
}
