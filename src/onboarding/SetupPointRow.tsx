/*
 * Renders one row of the set-up's point list with two separate press areas. The wide part shows
 * name, city and currency and calls `onEdit`; the bin beside it goes to `confirmRemovePoint`. Both
 * share `disabled`, so a point can be neither changed nor removed while the parent blocks the row.
 */
import { StyleSheet, View } from 'react-native';
import { LOGO_SIZE, LogoRow, LogoRowText } from '@/data/layout/LogoRow';
import { confirmRemovePoint } from '@/data/points/pointActions';
import { useT } from '@/i18n/translate';
import type { Point } from '@/session/points';
import { TapTarget } from '@/ui/controls/TapTarget';
import { MapPinIcon, TrashIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { colors } from '@/ui/tokens/colors';

type Props = { point: Point; disabled: boolean; onEdit: () => void };

/** A point that exists already; a press changes it. */
export function SetupPointRow({ point, disabled, onEdit }: Props) {
  const t = useT();
  const { name, city, currency } = point;
  // An empty city falls back to the translated "no city" text, so the line doesn't begin with the
  // dot: it reads "<no city> · KZT" for a point in KZT.
  const sub = `${city || t('mng.pt.noCity')} · ${currency}`;
  return (
    <View style={styles.row}>
      <View style={styles.fill}>
        <LogoRow label={`${name}. ${sub}`} disabled={disabled} onPress={onEdit}>
          <IconTile size={LOGO_SIZE}>
            <MapPinIcon size={22} color={colors.brand} />
          </IconTile>
          <LogoRowText masked titleMasked title={name} sub={sub} subLines={1} />
        </LogoRow>
      </View>
      <TapTarget
        aria-label={`${t('mng.pt.remove')}: ${name}`}
        disabled={disabled}
        hitSlop={8}
        onPress={() => confirmRemovePoint(point, () => {})}
        style={styles.remove}
      >
        <TrashIcon size={20} color={colors.textTertiary} />
      </TapTarget>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, minWidth: 0 },
  remove: { padding: 8, marginRight: 8 },
});
