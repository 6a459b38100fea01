/*
 * Decides which entries a widget's long-press menu offers and what they do. open() puts the
 * widget's id and frame in a store, and items() builds the entries from the role, the features and
 * the pin state. All actions but unpinning are first deferred, then the menu is closed; its report
 * through onClosed runs them, or a timer does if none comes.
 */
import { useEffect, useState } from 'react';
import { track } from '@/analytics/analytics';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { removeWidgetWithFeedback } from '@/dashboards/actionFeedback';
import { isPinned } from '@/dashboards/homescreenPins';
import { useT } from '@/i18n/translate';
import { canManageDashboardContent, canUseAiChat, type OrgRole } from '@/lib/roles';
import { homescreenDir } from '@/platform/system/nativeWidgets';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { notifyLiveWidgetsChanged } from '../../live/changes';
import { removeWidget } from '../../live/removeWidget';
import { createWidgetMenuStore, type WidgetMenu } from '../../menu/menuStore';
import type { WidgetMenuItem } from '../../menu/WidgetContextMenu';
import type { DashboardFeatures, ShownDashboard } from '../features';
import type { SourceFrame } from '../sourceFrame';
import { createDeferredAction } from './deferredAction';
import type { useHomePin } from './useHomePin';

type Inputs = {
  shown: ShownDashboard | null;
  role: OrgRole | undefined;
  widgets: LiveWidget[];
  features: DashboardFeatures;
  homePin: ReturnType<typeof useHomePin>;
  /**
   * Called once the menu has gone, as is onReorder, or after MENU_GONE_MS at the latest.
   */
  onEdit: (widgetId: string) => void;
  onReorder: () => void;
};

/** Longer than the menu's fade: a fallback for when it never reports closing. */
const MENU_GONE_MS = 420;

/** A widget's long-press menu and its actions. */
export function useWidgetMenu(inputs: Inputs) {
  const { shown, role, widgets, features, homePin, onEdit, onReorder } = inputs;
  const t = useT();
  const [store] = useState(createWidgetMenuStore);
  // Kept in state so that all renders share one pending action and one timer.
  const [afterMenu] = useState(() => createDeferredAction(MENU_GONE_MS));
  // Unmounting drops a pending action, which would otherwise still run from its timer.
  useEffect(() => afterMenu.drop, [afterMenu]);

  const mayManage = canManageDashboardContent(role);
  const { askInChat, openEditor } = features;

  function close() {
    store.set(null);
  }

  function runAfterMenu(action: () => void) {
    // Deferred before closing: should the close be reported at once, run() already finds the
    // action.
    afterMenu.defer(action);
    close();
  }

  function discuss(id: string, ask: (question: string) => void) {
    track('widget_discuss_with_ai', { widget_id: id });
    // Looked up at the tap, so the question keeps the title even if the widget leaves the list
    // while the menu fades.
    const name = widgets.find((widget) => widget.id === id)?.title ?? '';
    runAfterMenu(() => ask(t('dash.askAiPrompt', { name })));
  }

  function remove(id: string) {
    const title = widgets.find((widget) => widget.id === id)?.title ?? '';
    runAfterMenu(() =>
      confirmSheet({
        title: t('dash.removeWidgetConfirmTitle', { title }),
        actions: [
          { label: t('common.remove'), destructive: true, onPress: () => void removeNow(id) },
        ],
      }),
    );
  }

  async function removeNow(id: string) {
    if (!shown) return;
    // These belong to the render whose menu entry was tapped, so switching dashboards while the
    // sheet is open doesn't redirect the removal.
    const { orgId, dashboard } = shown;
    await removeWidgetWithFeedback(id, () => removeWidget(orgId, dashboard.id, id), {
      removed: t('dash.widgetRemovedToast'),
    });
    // Reload either way: the service knows which widgets exist.
    notifyLiveWidgetsChanged(dashboard.id);
  }

  function items({ id }: Pick<WidgetMenu, 'id'>): WidgetMenuItem[] {
    const widget = widgets.find((held) => held.id === id);
    // A missing right or feature leaves false or undefined in an entry's place. A widget no longer
    // in the list loses its home-screen entry, while the others work from the id alone.
    const entries: (WidgetMenuItem | false | undefined)[] = [
      canUseAiChat(role) &&
        askInChat && {
          label: t('dash.discussAi'),
          icon: 'chat',
          onPress: () => discuss(id, askInChat),
        },
      mayManage &&
        openEditor && {
          label: t('dash.editWidget'),
          icon: 'edit',
          onPress: () => runAfterMenu(() => onEdit(id)),
        },
      mayManage && {
        label: t('dash.reorder'),
        icon: 'order',
        onPress: () => runAfterMenu(onReorder),
      },
      widget && homeItem(widget),
      mayManage && {
        label: t('dash.removeFromDash'),
        icon: 'trash',
        destructive: true,
        onPress: () => remove(id),
      },
    ];
    // Drops those gaps and keeps the order above.
    return entries.filter((entry) => typeof entry === 'object');
  }

  function homeItem(widget: LiveWidget): WidgetMenuItem | undefined {
    // Without a home-screen directory there is neither pinning nor unpinning.
    if (homescreenDir() === null) return undefined;
    if (isPinned(widget.id)) {
      return {
        label: t('dash.removeFromHome'),
        icon: 'home',
        onPress() {
          // Not deferred: unpin() is called before the menu starts to close.
          homePin.unpin(widget);
          close();
        },
      };
    }
    return {
      label: t('dash.addToHome'),
      icon: 'home',
      onPress: () => runAfterMenu(() => homePin.pin(widget)),
    };
  }

  return {
    store,
    wanted: store.useSelector((menu) => menu !== null),
    items,
    close,
    onClosed: afterMenu.run,
    open(widget: LiveWidget, frame: SourceFrame) {
      const { id } = widget;
      // A menu without entries isn't opened: with no right to manage or chat and no home-screen
      // directory, a long press does nothing.
      if (items({ id }).length > 0) store.set({ id, target: { uri: '', ...frame } });
    },
  };
}
