/*
 * Connects a detail store to the full-screen detail, and renders nothing while the store holds no
 * target. The end of the entrance releases the source card's veil, and a finished close clears the
 * target, which unmounts the detail.
 */
import { useT } from '@/i18n/translate';
import type { Store } from '@/lib/state/store';
import type { DetailEditor } from './detailEditor';
import type { WidgetDetailStore } from './detailStore';
import { WidgetDetailFade } from './WidgetDetailFade';

type Props = {
  store: WidgetDetailStore;
  feedCovered: Store<boolean>;
  /** Without it the detail is read-only. */
  onEditWidget?: (widgetId: string) => void;
  editor?: DetailEditor;
};

/** Shows the detail of the widget that the store holds. */
export default function WidgetDetailHost({ store, feedCovered, onEditWidget, editor }: Props) {
  const t = useT();
  const { target } = store.useValue();
  if (!target) return null;
  // The key remounts the detail for another widget, so phase and page start afresh. A store
  // `update` that keeps the id keeps the mounted page.
  return (
    <WidgetDetailFade
      key={target.id}
      target={target}
      closeLabel={t('dash.closeWidgetDetails', { name: target.title })}
      announcement={t('dash.widgetDetailsAnnouncement', { name: target.title })}
      onEdit={onEditWidget && (() => onEditWidget(target.id))}
      editor={editor}
      feedCovered={feedCovered}
      onOpened={store.releaseSource}
      onClosed={store.close}
    />
  );
}
