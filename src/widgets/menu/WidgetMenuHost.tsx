import type { WidgetMenu, WidgetMenuStore } from './menuStore';
import { WidgetContextMenu, type WidgetMenuItem } from './WidgetContextMenu';

type Props = {
  store: WidgetMenuStore;
  /** The rows for the widget whose menu is open. */
  items: (menu: WidgetMenu) => readonly WidgetMenuItem[];
  onClose: () => void;
  onClosed: () => void;
};

/** Shows the menu of the widget that the store holds. */
export function WidgetMenuHost({ store, items, ...callbacks }: Props) {
  const menu = store.useValue();
  return (
    <WidgetContextMenu
      {...callbacks}
      target={menu?.target ?? null}
      items={menu ? items(menu) : []}
    />
  );
}

export default WidgetMenuHost;
