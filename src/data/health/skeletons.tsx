/*
 * Placeholders for the parts of a point's card and for the whole list while data loads. They take
 * their sizes from the real card's styles and logo constants, so a change there carries over here.
 * The two small ones also fill in a real card whose sources have not arrived.
 */
import { StyleSheet, View } from 'react-native';
import { ROW_WIDTHS } from '@/ui/placeholders/rowWidths';
import { Skeleton, SkeletonShell } from '@/ui/placeholders/Skeleton';
import { LOGO_CORNER } from '../catalogue/SysLogo';
import { cardStyles } from './cardStyles';
import { ROW_LOGO_GAP, ROW_LOGO_SIZE } from './logoGroups';
import { OrgHealthSummarySkeleton } from './OrgHealthSummary';

const TILE = { height: ROW_LOGO_SIZE, borderRadius: ROW_LOGO_SIZE * LOGO_CORNER };

export function LogosSkeleton() {
  // One bar as wide as four tiles with their gaps: 4 × 28 + 3 × 7 = 133.
  return <Skeleton {...TILE} width={4 * ROW_LOGO_SIZE + 3 * ROW_LOGO_GAP} />;
}

export function StatusSkeleton() {
  return (
    <View style={cardStyles.strip}>
      <Skeleton width="46%" height={11} borderRadius={6} />
    </View>
  );
}

/**
 * Draws one card per entry of ROW_WIDTHS. The title width is also the React key, so entries need
 * different title widths.
 */
export function DataListSkeleton({ label }: { label: string }) {
  return (
    <SkeletonShell label={label}>
      <OrgHealthSummarySkeleton />
      <Skeleton width={72} height={13} borderRadius={6} style={styles.label} />
      {ROW_WIDTHS.map(({ title, caption }) => (
        <View key={title} style={cardStyles.card}>
          <View style={cardStyles.body}>
            <View style={styles.texts}>
              <Skeleton width={title} height={16} borderRadius={7} />
              <Skeleton width={caption} height={12} borderRadius={6} />
            </View>
            <View style={cardStyles.logos}>
              {[0, 1, 2, 3].map((tile) => (
                <Skeleton key={tile} {...TILE} width={ROW_LOGO_SIZE} />
              ))}
            </View>
          </View>
          <StatusSkeleton />
        </View>
      ))}
    </SkeletonShell>
  );
}

const styles = StyleSheet.create({
  label: { marginTop: 24, marginBottom: 9, marginLeft: 4 },
  texts: { gap: 8, paddingVertical: 1 },
});
