/*
 * Connects held cards, the context menu and the break-up animation. Holding a card measures its
 * place in the window and puts it, with the widget's id, in the menu store, from which the host
 * draws the menu. Choosing an ordinary row records its icon name and clears the store. The
 * destructive row clears the store too, but then starts the animation at the same rectangle.
 */
import { useRef, useState, type ComponentRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { measureWindowRect } from '@/ui/menu/measureWindowRect';
import { AppText } from '@/ui/text/AppText';
import { createWidgetMenuStore, type MenuTarget } from '@/widgets/menu/menuStore';
import type { WidgetMenuItem } from '@/widgets/menu/WidgetContextMenu';
import { WidgetDisintegration } from '@/widgets/menu/WidgetDisintegration';
import { WidgetMenuHost } from '@/widgets/menu/WidgetMenuHost';
import { useSampleWidgets } from '../sampleWidgets';
import { WidgetPageCard } from '../WidgetPageCard';

/** Hold a widget for its menu; the last row breaks a picture of its size into pieces. */
export default function WidgetMenuSection() {
  const t = useT();
  const [widgets] = useSampleWidgets();
  // The factory is passed uncalled, so React runs it once per mount. The cards and the host need
  // the same store; a new one on each render would lose the open menu.
  const [store] = useState(createWidgetMenuStore);
  const [heard, setHeard] = useState('');
  // Set while the pieces are flying and cleared by `onDone`, which unmounts the effect. The sample
  // list is left alone, so the card itself stays.
  const [removed, setRemoved] = useState<MenuTarget | null>(null);

  // Builds one menu row. `more` is spread last, so the trash row's own `onPress` replaces the
  // default one, and that row leaves no icon name in the "heard" text.
  const item = (
    label: Parameters<typeof t>[0],
    icon: WidgetMenuItem['icon'],
    more?: Partial<WidgetMenuItem>,
  ): WidgetMenuItem => ({
    label: t(label),
    icon,
    onPress() {
      // `onClosed` later appends to this through an updater, so choosing the chat row ends as
      // "chat closed".
      setHeard(icon);
      store.set(null);
    },
    ...more,
  });

  // The home row's label depends on where the card was measured: at y = 420 it offers removal from
  // home, at y = 120 adding to it. This lets both labels be seen without any real home state.
  return (
    <View style={styles.page}>
      <AppText testID="heard">{heard || 'Hold a widget'}</AppText>
      <ScrollView contentContainerStyle={styles.list}>
        {widgets.map((widget) => (
          <Held key={widget.id} onHold={(target) => store.set({ id: widget.id, target })}>
            <WidgetPageCard widget={widget} />
          </Held>
        ))}
      </ScrollView>
      <WidgetMenuHost
        store={store}
        onClose={() => store.set(null)}
        onClosed={() => setHeard((before) => `${before} closed`)}
        items={({ target }) => [
          item('dash.discussAi', 'chat'),
          item('dash.editWidget', 'edit'),
          item('dash.reorder', 'order'),
          item(target.y > 300 ? 'dash.removeFromHome' : 'dash.addToHome', 'home'),
          item('dash.removeFromDash', 'trash', {
            destructive: true,
            onPress() {
              store.set(null);
              // Keeps the measured rectangle and fills in `uri`, which was left blank when the
              // card was held.
              setRemoved({ ...target, uri: PICTURE });
            },
          }),
        ]}
      />
      {removed && <WidgetDisintegration target={removed} onDone={() => setRemoved(null)} />}
    </View>
  );
}

/**
 * Encoding is required because a raw `#` in the fill colours would start a URL fragment and cut
 * the picture short. `preserveAspectRatio="none"` lets the 60 by 40 drawing stretch to a card of
 * any proportions.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 40" preserveAspectRatio="none"><rect width="60" height="40" rx="3" fill="#2E45F0"/><circle cx="20" cy="20" r="12" fill="#fff"/></svg>',
)}`;

type HeldProps = { onHold: (target: MenuTarget) => void; children: React.ReactNode };

/**
 * Turns a long press of 350 ms into a menu target. The content takes no pointer events, so a touch
 * on a chart or button inside the card still reaches the outer `Pressable`. Measuring happens at
 * the moment of the hold, which accounts for how far the list has been scrolled.
 */
function Held({ onHold, children }: HeldProps) {
  const card = useRef<ComponentRef<typeof View>>(null);
  return (
    <Pressable
      ref={card}
      delayLongPress={350}
      onLongPress={() =>
        measureWindowRect(card.current, ({ x, y, width, height }) =>
          onHold({ x, y, w: width, h: height, uri: '' }),
        )
      }
    >
      <View pointerEvents="none">{children}</View>
    </Pressable>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, list: { padding: 16, gap: 12 } });
