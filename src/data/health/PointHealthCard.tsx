/*
 * Draws one point as a pressable card: name, city and currency on top, logo tiles in the middle, a
 * status strip along the bottom. The tiles, the strip and the spoken label are derived from the
 * same source list, so they agree with each other. While that list is null, skeletons take the
 * place of tiles and strip if the caller reports loading. A content comparison passed to memo
 * decides whether a card renders again when its parent does.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { RowChevron } from '@/ui/lists/RowChevron';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { useSysName } from '../catalogue/systemTexts';
import { Dot } from '../status/Dot';
import { cardStyles } from './cardStyles';
import { pointStatusText, sameSources, type PointHealthModel, type PointStatus } from './health';
import { LogoTiles } from './LogoTiles';
import { LogosSkeleton, StatusSkeleton } from './skeletons';
import { TONES } from './tones';

type Props = {
  model: PointHealthModel;
  /** How many logo tiles fit in a row. */
  capacity: number;
  /**
   * Has an effect only while the model's sources are null; a list that has arrived, even an empty
   * one, is drawn without skeletons.
   */
  statusLoading: boolean;
  onOpen: (pointId: string) => void;
};

/** Compared by content: any changed binding rebuilds the models of all points. */
export const PointHealthCard = memo(PointHealthCardView, arePropsEqual);

function PointHealthCardView({ model, capacity, statusLoading, onOpen }: Props) {
  const t = useT();
  const sysName = useSysName();
  const { name, sources } = model;
  const caption = `${model.city || t('mng.pt.noCity')} · ${model.currency}`;
  // An empty array is truthy, so a point without sources still gets a strip, with tone "none".
  // Null sources give no strip.
  const status = sources && pointStatusText(sources, t, sysName);
  const loading = !sources && statusLoading;
  return (
    <Pressable
      role="button"
      aria-label={[name, caption, status?.text].filter(Boolean).join('. ')}
      onPress={() => onOpen(model.id)}
      style={({ pressed }) => [cardStyles.card, pressed && styles.pressed]}
    >
      <View style={cardStyles.body}>
        <View style={styles.top}>
          <Private style={styles.texts}>
            <AppText numberOfLines={2} style={styles.name}>
              {name}
            </AppText>
            <AppText numberOfLines={1} style={styles.secondary}>
              {caption}
            </AppText>
          </Private>
          <RowChevron />
        </View>
        {sources && sources.length > 0 && <LogoTiles sources={sources} capacity={capacity} />}
        {loading && <LogosSkeleton />}
      </View>
      {status && <StatusStrip {...status} />}
      {loading && <StatusSkeleton />}
    </Pressable>
  );
}

function StatusStrip({ tone, text }: PointStatus) {
  // TONES has no entry for "none", so this branch has to come before the lookup below. It leaves
  // "sync", "stale" and "bad" for the tinted strip.
  if (tone === 'ok' || tone === 'none') {
    return (
      <View style={cardStyles.strip}>
        <Dot color={tone === 'ok' ? colors.ok : colors.textTertiary} />
        <AppText style={[styles.status, styles.secondary]}>{text}</AppText>
      </View>
    );
  }
  const { solid, soft, ink } = TONES[tone];
  return (
    <View style={[cardStyles.strip, { backgroundColor: soft, borderTopColor: soft }]}>
      {tone === 'sync' ? <RainbowSpinner size={11} /> : <Dot color={solid} />}
      <AppText style={[styles.status, { fontFamily: fonts.bodySemi, color: ink }]}>{text}</AppText>
    </View>
  );
}

/**
 * The model is compared field by field because its object may be new with the same content. The
 * callback is compared by identity, so a parent that passes a new onOpen on each render makes the
 * memo useless. A field newly shown on the card must be added here, or its changes won't appear.
 */
function arePropsEqual(a: Props, b: Props): boolean {
  return (
    (['onOpen', 'capacity', 'statusLoading'] as const).every((prop) => a[prop] === b[prop]) &&
    (['id', 'name', 'city', 'currency'] as const).every(
      (field) => a.model[field] === b.model[field],
    ) &&
    sameSources(a.model.sources, b.model.sources)
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.58 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: fonts.bodySemi, fontSize: 17 },
  secondary: { fontSize: 13, color: colors.textSecondary },
  status: { flex: 1, fontSize: 13 },
});
