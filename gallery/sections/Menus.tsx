/*
 * Shows two menus: one opened from a button in the header, and one opened by holding a row in a
 * sheet. For the second, a long press measures the row and passes the rectangle and the row's
 * content up through onHold; Held then opens the single menu host that all the rows share.
 * Whichever menu is used, the pick ends up in one string shown in the header.
 */
import { useRef, useState, type ComponentRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/ui/controls/Button';
import { MoreIcon, PinIcon, TrashIcon } from '@/ui/icons/icons';
import { HOLD_MS } from '@/ui/menu/HoldMenu';
import { HoldMenuHost, type HoldMenuHandle } from '@/ui/menu/HoldMenuHost';
import { measureWindowRect } from '@/ui/menu/measureWindowRect';
import { MenuView } from '@/ui/menu/MenuView';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';

/**
 * Covers a checked entry, a plain one, a submenu, a disabled and a destructive one. `as const`
 * keeps 'on' a literal type; without it the field would widen to string.
 */
const ACTIONS = [
  { id: 'pin', title: 'Бекитүү', state: 'on' as const },
  { id: 'rename', title: 'Атын өзгөртүү' },
  { id: 'move', title: 'Taşı', subactions: [{ title: 'Klasöre taşı' }, { title: 'Üste taşı' }] },
  { id: 'old', title: 'Arşivle', attributes: { disabled: true } },
  { id: 'delete', title: 'Өчүрүү', attributes: { destructive: true } },
];

export default function Menus() {
  // The header menu delivers its pick inside a native event, while the held menu hands over the id
  // directly, hence the small adapter on the first only.
  const [picked, setPicked] = useState('');
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <AppText testID="picked">{picked}</AppText>
        <MenuView
          label="More"
          actions={ACTIONS}
          onOpenMenu={tap}
          onPressAction={({ nativeEvent }) => setPicked(nativeEvent.event)}
        >
          <View style={styles.more}>
            <MoreIcon />
          </View>
        </MenuView>
      </View>
      <Held onPick={setPicked} />
    </View>
  );
}

/**
 * The middle item has no glyph and a long title, next to two with glyphs and short titles.
 */
const ITEMS = [
  { id: 'pin', title: 'Жогору бекитүү', glyph: PinIcon },
  { id: 'share', title: 'Ekiple paylaşın ve bağlantıyı kopyalayın' },
  { id: 'delete', title: 'Өчүрүү', glyph: TrashIcon, destructive: true },
];

function Held({ onPick }: { onPick: (id: string) => void }) {
  const [visible, setVisible] = useState(false);
  // The host is rendered as the sheet's overlay, outside the scrolled rows, and is reached only
  // through this ref. The ref is null while the host isn't mounted, so the call to open is
  // optional.
  const menus = useRef<HoldMenuHandle>(null);
  return (
    <>
      <Button label="Rows to hold" onPress={() => setVisible(true)} />
      <Sheet
        tall
        title="Башкаруу панелдери"
        visible={visible}
        onClose={() => setVisible(false)}
        overlay={<HoldMenuHost ref={menus} />}
      >
        <SheetScroll contentContainerStyle={styles.rows}>
          {Array.from({ length: 16 }, (_, row) => (
            <HeldRow
              key={row}
              title={`Чүй проспектиси ${row + 1}`}
              onHold={(anchor, ghost) =>
                menus.current?.open({ anchor, items: ITEMS, ghost, onPick })
              }
            />
          ))}
        </SheetScroll>
      </Sheet>
    </>
  );
}

/**
 * Taken from the signature of open, so that the anchor and ghost types follow any change to the
 * handle.
 */
type HoldMenuRequest = Parameters<HoldMenuHandle['open']>[0];
type HeldRowProps = {
  title: string;
  onHold: (anchor: HoldMenuRequest['anchor'], ghost: HoldMenuRequest['ghost']) => void;
};

/**
 * The row knows nothing of the menu's items: it reports where it is and what it looks like, and
 * the parent adds the rest. Its hold time is the menu's own HOLD_MS.
 */
function HeldRow({ title, onHold }: HeldRowProps) {
  const row = useRef<ComponentRef<typeof View>>(null);
  // The same element is drawn in the row and sent as the ghost, so the two can't drift apart.
  const content = <AppText>{title}</AppText>;
  return (
    <Pressable
      ref={row}
      role="button"
      style={styles.row}
      delayLongPress={HOLD_MS}
      onLongPress={() =>
        measureWindowRect(row.current, (anchor) => {
          // Both calls wait for the measurement, since the anchor exists only in this callback.
          // The haptic tap comes just before the menu opens.
          tap();
          onHold(anchor, content);
        })
      }
    >
      {content}
    </Pressable>
  );
}

/**
 * At a fixed height of 56, the 16 rows take 896 in all, which gives the sheet a list long enough
 * to scroll on many phones.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: 20, padding: 20, backgroundColor: colors.bg },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  more: { padding: 10 },
  rows: { paddingHorizontal: 20 },
  row: { justifyContent: 'center', height: 56 },
});
