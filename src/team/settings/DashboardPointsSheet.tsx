/*
 * Lets the user tick the points of a dashboard. The choice lives in local state, and the footer
 * button hands it to onSave together with the selection from the opening; closing the sheet in
 * another way reports no choice. The button is disabled while no point is chosen, so an empty list
 * is never handed over.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { sameIds, toggleId } from '@/lib/idLists';
import type { Point } from '@/session/points';
import { showToast } from '@/ui/feedback/toast';
import { LazyRows } from '@/ui/lists/LazyRows';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import { SheetRow } from '@/ui/sheet/SheetRow';

type Props = {
  visible: boolean;
  points: readonly Point[];
  /** The initial selection; give the sheet a new `key` for each opening. */
  selected: string[];
  onSave: (before: string[], after: string[]) => void;
  onClose: () => void;
};

export function DashboardPointsSheet({ visible, points, selected, onSave, onClose }: Props) {
  const t = useT();
  // What was shown: `selected` follows what colleagues change meanwhile.
  const [before] = useState(selected);
  // Starts equal to the opening list, and from then on only toggle changes it.
  const [chosen, setChosen] = useState(selected);

  function toggle(id: string) {
    // True only if this is the last chosen point. The message doesn't stop the removal, so a user
    // can go from a to nothing to b, with the button disabled in between.
    if (sameIds(chosen, [id])) showToast(t('mng.acc.oneSourceRequired'), 'edge', 'error');
    setChosen(toggleId(chosen, id));
  }

  // Rows exist only for the ids in points. A chosen id that is not among them has no row but stays
  // in the list that is saved.
  return (
    <Sheet
      card
      name="dashboard_points"
      visible={visible}
      title={t('dm.objectsTitle')}
      onClose={onClose}
    >
      <SheetScroll contentContainerStyle={styles.list}>
        <LazyRows>
          {points.map(({ id, name, city, currency }) => (
            <SheetRow
              key={id}
              masked
              label={name}
              sub={`${city ?? t('mng.pt.noCity')} · ${currency}`}
              selected={chosen.includes(id)}
              onPress={() => toggle(id)}
            />
          ))}
        </LazyRows>
      </SheetScroll>
      <SheetFooter
        label={t('common.done')}
        haptic={false}
        disabled={chosen.length === 0}
        onPress={() => onSave(before, chosen)}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ list: { paddingHorizontal: 20 } });
