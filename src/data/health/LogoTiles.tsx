/*
 * Shows the logos of an object's sources in a limited space. The sources are grouped first, then
 * fitted to the capacity, and what doesn't fit is summed up in a "+N" tile. A logo can carry a
 * status dot and a count at the same time, so they sit at different corners.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors, searchFill } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { LOGO_CORNER, SysLogo } from '../catalogue/SysLogo';
import { cardStyles } from './cardStyles';
import type { HealthSource } from './health';
import { fitLogoGroups, groupLogos, ROW_LOGO_SIZE, type LogoGroup } from './logoGroups';
import { TONES } from './tones';

export function LogoTiles({ sources, capacity }: { sources: HealthSource[]; capacity: number }) {
  const { shown, hidden } = fitLogoGroups(groupLogos(sources), capacity);
  return (
    <View style={cardStyles.logos}>
      {shown.map((group) => (
        <LogoTile key={group.pluginId} group={group} />
      ))}
      {hidden > 0 && (
        <View style={styles.more}>
          <AppText style={styles.moreText}>{`+${hidden}`}</AppText>
        </View>
      )}
    </View>
  );
}

/**
 * Only the bad and stale kinds get a dot; the others show the plain logo. A count of 1 is left
 * out.
 */
function LogoTile({ group: { sys, kind, count } }: { group: LogoGroup }) {
  return (
    <View>
      <SysLogo sys={sys} size={ROW_LOGO_SIZE} />
      {(kind === 'bad' || kind === 'stale') && (
        <View style={[styles.dot, { backgroundColor: TONES[kind].solid }]} />
      )}
      {count > 1 && (
        <View style={styles.badge}>
          <AppText tabular style={styles.count}>
            {count}
          </AppText>
        </View>
      )}
    </View>
  );
}

const centered = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The dot and the badge hang over the logo's edge, and their borders in the card's colour separate
 * them from it. The "+N" tile takes its size and corner ratio from the logos to match them.
 */
const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    right: -3,
    bottom: -3,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: colors.card,
  },
  badge: {
    ...centered,
    position: 'absolute',
    right: -5,
    top: -5,
    minWidth: 27,
    height: 19,
    borderRadius: 8,
    borderWidth: 1.5,
    borderColor: colors.card,
    backgroundColor: colors.text,
  },
  count: { fontFamily: fonts.bodyBold, fontSize: 10.5, color: '#FFFFFF' },
  more: {
    ...centered,
    width: ROW_LOGO_SIZE,
    height: ROW_LOGO_SIZE,
    borderRadius: ROW_LOGO_SIZE * LOGO_CORNER,
    backgroundColor: searchFill,
  },
  moreText: { fontFamily: fonts.bodyBold, fontSize: 12, color: colors.textSecondary },
});
