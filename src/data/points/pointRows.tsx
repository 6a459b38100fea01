/*
 * Draws the rows for a point's own details, for one of its sources and for adding a source. They
 * keep no state and share the layout of `LogoRow`. The two rows that show a status also put it
 * into their spoken label, so it does not depend on seeing the colour.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { MapPinIcon, PlusIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { RowChevron } from '@/ui/lists/RowChevron';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { SysLogo } from '../catalogue/SysLogo';
import { useSysName } from '../catalogue/systemTexts';
import { insideText, type SourceItem } from '../connections/sourceItem';
import { sourceName } from '../connections/sourceName';
import { LOGO_SIZE, LogoRow, LogoRowText } from '../layout/LogoRow';
import { StatusLine, StatusTextLine, statusText } from '../status/StatusLine';

/**
 * The city alone decides the status. With 'Алматы' and KZT the second line reads "Алматы · KZT"
 * and the tone is 'ok'; with no city it is just "KZT" and the tone is 'warn'.
 */
export function ObjectRow({
  city,
  currency,
  onPress,
}: {
  city: string | null;
  currency: string;
  onPress: () => void;
}) {
  const t = useT();
  const title = t('mng.obj.title');
  const sub = city ? `${city} · ${currency}` : currency;
  const status = t(city ? 'mng.src.statusOkShort' : 'mng.obj.statusTodo');
  return (
    <LogoRow label={[title, sub, status].join('. ')} onPress={onPress}>
      <IconTile size={LOGO_SIZE}>
        <MapPinIcon size={22} color={colors.brand} />
      </IconTile>
      <LogoRowText masked title={title} sub={sub} subLines={1}>
        <StatusTextLine tone={city ? 'ok' : 'warn'} text={status} />
      </LogoRowText>
      <RowChevron />
    </LogoRow>
  );
}

export function SourceRow({ item, onPress }: { item: SourceItem; onPress: () => void }) {
  const t = useT();
  const sysName = useSysName();
  const { sys, status, lastSyncAt, problem } = item;
  // The name comes with its own `masked` flag, because only some titles need hiding. It is passed
  // on for the title alone, unlike in `ObjectRow`, which sets `masked` for its texts.
  const name = sourceName(sysName(sys), item.label, item.ordinal, t);
  const inside = insideText(
    item.feeds.map(({ title }) => title),
    t(sys.catKey),
  );
  // The spoken label and the visible line are built from this same object, so they cannot
  // disagree. `percent` is undefined when the item has no `sync`.
  const state = { status, lastSyncAt, problem, percent: item.sync?.percent };
  return (
    <LogoRow label={`${name.title}. ${statusText(state, t)}`} onPress={onPress}>
      <SysLogo sys={sys} size={LOGO_SIZE} />
      <LogoRowText
        title={name.title}
        titleMasked={name.masked}
        sub={name.sub ? `${name.sub} · ${inside}` : inside}
      >
        <StatusLine {...state} />
      </LogoRowText>
      <RowChevron />
    </LogoRow>
  );
}

/**
 * There is no status to add, so the row gets no `label` besides its visible text. A radius of 16
 * on a tile of 32 makes it a circle.
 */
export function AddSourceRow({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const t = useT();
  return (
    <LogoRow disabled={disabled} onPress={onPress}>
      <IconTile size={32} radius={16}>
        <PlusIcon size={18} color={colors.brand} />
      </IconTile>
      <AppText style={styles.add}>{t('mng.src.addRow')}</AppText>
    </LogoRow>
  );
}

const styles = StyleSheet.create({
  add: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 16, color: colors.brand },
});
