/*
 * Exercises the reorderable widget list with sample data held in memory. The toggles switch
 * editing, failing removals and the updating mark, and a fourth one adds a widget. The list asks
 * for confirmation, removal and reordering through callbacks, and this component applies the
 * results to its own array. Waits stand in for the network, so the states in between can be
 * watched.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/translate';
import { ConfirmHost } from '@/ui/feedback/ConfirmHost';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { usePullRefreshControl } from '@/ui/refresh/pullRefresh';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { DashboardWidgetReorderList } from '@/widgets/reorder/DashboardWidgetReorderList';
import { useSampleWidgets } from '../sampleWidgets';
import { WidgetPageCard } from '../WidgetPageCard';

/** The list of a dashboard's widgets; what is removed while "failing" is on comes back. */
export default function WidgetReorder() {
  const [widgets, setWidgets] = useSampleWidgets();
  const [editing, setEditing] = useState(false);
  const [failing, setFailing] = useState(false);
  // While on, it marks the first two widgets by position, so a reorder can move the mark to other
  // widgets.
  const [updating, setUpdating] = useState(false);
  // Names the one widget that should animate in; the list clears it through `onItemAppeared` when
  // that is done.
  const [appearing, setAppearing] = useState<string | null>(null);
  const [heard, setHeard] = useState('');
  // The refresh is only a 900 ms wait; no data is reloaded.
  const refreshControl = usePullRefreshControl(() => pause(900));

  // Puts a copy of the first widget at the top. The copy needs an id of its own, since removal and
  // reordering find widgets by id, and the time in milliseconds supplies one.
  function add() {
    const [first] = widgets;
    // With an empty list there is nothing to copy.
    if (!first) return;
    const id = `new-${Date.now()}`;
    setWidgets([{ ...first, id, title: 'New' }, ...widgets]);
    setAppearing(id);
  }

  // Resolves to whether the widget was removed. On `false` the array is untouched, so the list can
  // bring the widget back.
  async function remove(id: string) {
    await pause(700);
    // Reads the value from the render in which the removal began; flipping the toggle during the
    // 700 ms wait does not affect a removal already under way.
    if (failing) return false;
    // The updater form matters after the wait: filtering the captured `widgets` would undo an
    // addition or reorder made in the meantime.
    setWidgets((all) => all.filter((widget) => widget.id !== id));
    return true;
  }

  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <Toggle name="edit" on={editing} onPress={() => setEditing(!editing)} />
        <Toggle name="failing" on={failing} onPress={() => setFailing(!failing)} />
        <Toggle name="updating" on={updating} onPress={() => setUpdating(!updating)} />
        <Toggle name="add" on={false} onPress={add} />
      </View>
      <AppText testID="heard" numberOfLines={1} variant="caption">
        {heard}
      </AppText>
      {widgets.length > 0 && (
        <DashboardWidgetReorderList
          items={widgets}
          editing={editing}
          renderWidget={(widget) => <WidgetPageCard widget={widget} />}
          confirmRemove={({ title }) => confirmHiding(title)}
          onRemove={({ id }) => remove(id)}
          onOrderChange={(ids) => {
            setHeard(`order ${ids.join(' ')}`);
            // Rebuilds the array in the order of the reported ids: widgets a, b, c with ids "c a
            // b" become c, a, b. An id with no match yields an empty array, which `flatMap` drops.
            // A widget whose id is not reported would be dropped as well, so the list has to pass
            // the full set.
            setWidgets(ids.flatMap((id) => widgets.find((widget) => widget.id === id) ?? []));
          }}
          appearingItemId={appearing}
          onItemAppeared={() => setAppearing(null)}
          updatingIds={new Set(updating ? widgets.slice(0, 2).map(({ id }) => id) : [])}
          refreshControl={refreshControl}
          removeLabel={({ title }) => t('dash.reorderRemoveLabel', { title })}
          moveUpLabel={({ title }) => t('dash.reorderMoveUpLabel', { title })}
          moveDownLabel={({ title }) => t('dash.reorderMoveDownLabel', { title })}
          positionLabel={({ title }, position, total) =>
            t('dash.reorderPositionLabel', { title, position, total })
          }
          dragHint={t('dash.reorderDragHint')}
        />
      )}
      <ConfirmHost />
    </View>
  );
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * Wraps the callback-style sheet in a promise that the list can await. Both ways out must resolve
 * it, or the list would wait forever.
 */
function confirmHiding(title: string) {
  return new Promise<boolean>((resolve) =>
    confirmSheet({
      title: t('dash.reorderRemoveConfirmTitle'),
      message: t('dash.reorderRemoveConfirmMessage', { title }),
      actions: [
        {
          label: t('dash.reorderRemoveConfirmAction'),
          destructive: true,
          onPress: () => resolve(true),
        },
      ],
      // Cancelling is an ordinary answer, so it resolves to `false` and does not reject.
      onCancel: () => resolve(false),
    }),
  );
}

/**
 * A plain text button whose `name` is both its label and its test id. It holds no state, so "add",
 * with `on` fixed at false, can use it as a one-off action.
 */
function Toggle({ name, on, onPress }: { name: string; on: boolean; onPress: () => void }) {
  return (
    <Pressable testID={name} role="button" onPress={onPress}>
      <AppText style={on && styles.on}>{name}</AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { flexDirection: 'row', gap: 20, padding: 12 },
  on: { color: colors.brand },
});
