/*
 * Builds the parts that the feed's cards and the widget detail take from the editor, bound to one
 * `editor`. The dashboard arrives later through the `context` store, so it can change while the
 * component type stays the same.
 */
import { createStore } from '@/lib/state/store';
import type { DetailEditor, DetailEditorLayerProps } from '@/widgets/detail/detailEditor';
import type { CardEditor } from '@/widgets/feed/editor/editorSlots';
import { FeedPinLayer } from '../pins/FeedPinLayer';
import { InnerCommentsRows } from '../pins/InnerCommentsRows';
import type { DashEditor, EditorContext } from './dashEditor';
import { DetailEditorLayer } from './DetailEditorLayer';

/** The editor's parts of the feed's cards and of a widget's detail. Made once: a new component type would remount. */
export function createEditorSlots(editor: DashEditor) {
  const context = createStore<EditorContext | null>(null);

  function Layer(props: DetailEditorLayerProps) {
    const current = context.useValue();
    // Renders nothing until `InlineEditor` has set the context.
    return current && <DetailEditorLayer {...current} {...props} />;
  }

  const detail: DetailEditor = { port: (widgetId) => editor.port('sheet', widgetId), Layer };
  const cards: CardEditor = {
    // A different port from the `sheet` one of the same widget, so card and detail are each told
    // about their own pins.
    port: (widgetId) => editor.port('feed', widgetId),
    registerOpen: editor.registerDetailOpener,
    renderPins: ({ id, title }) => (
      <FeedPinLayer editor={editor} widgetId={id} widgetTitle={title} />
    ),
    renderFooter: ({ id, title }) => (
      <InnerCommentsRows editor={editor} widgetId={id} widgetTitle={title} />
    ),
  };
  return { context, detail, cards };
}
