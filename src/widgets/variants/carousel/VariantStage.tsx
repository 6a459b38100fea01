/*
 * Stacks the pager, the carousel and the info panel and gives all three the same shared value as
 * their page position. The page itself belongs to the parent: pager and carousel report a new one
 * through onPageChange and get it back as their index. The zone in the middle is measured on
 * layout, and its height limits both how tall a preview is drawn and how far the info panel
 * unfolds.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import type { VariantList } from '@/api/dashboards/widgetVersions';
import { openRoute } from '@/lib/navigation';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import type { VariantSubject } from '../variant';
import { VariantPager } from '../VariantPager';
import { PREVIEW_RADIUS, VariantPreview, type VariantDetailRequest } from '../VariantPreview';
import { VariantCarousel } from './VariantCarousel';
import { INFO_MARGIN, VariantInfoPanel } from './VariantInfoPanel';

/** Kept free above and below a preview. */
const VERTICAL_AIR = 14;
/** Kept free at the bottom for the folded info panel. */
const INFO_BAND = 148;

type Props = {
  list: VariantList;
  subject: VariantSubject;
  page: number;
  onPageChange: (page: number) => void;
};

/** The pager, the carousel and the info panel, which all follow one animated page position. */
export function VariantStage({ list, subject, page, onPageChange }: Props) {
  // The page only seeds this value. Later changes reach it through the carousel row, which scrolls
  // or springs to the new index.
  const progress = useSharedValue(page);
  // Zero until the first layout, which makes the height limit of the previews negative;
  // FittedPreview then keeps its scale at 1.
  const [zoneHeight, setZoneHeight] = useState(0);
  const count = list.variants.length;
  return (
    <View style={styles.stage}>
      <View style={styles.pager}>
        <VariantPager count={count} index={page} progress={progress} onChange={onPageChange} />
      </View>
      <View
        style={styles.zone}
        onLayout={(event) => setZoneHeight(event.nativeEvent.layout.height)}
      >
        <VariantCarousel
          count={count}
          index={page}
          progress={progress}
          onIndexChange={onPageChange}
          renderSlide={(slide, width) => (
            <FittedPreview
              subject={subject}
              versionId={list.variants[slide]?.version_id ?? ''}
              width={width}
              maxHeight={zoneHeight - 2 * VERTICAL_AIR}
            />
          )}
        />
      </View>
      <VariantInfoPanel
        list={list}
        index={page}
        progress={progress}
        maxHeight={zoneHeight + INFO_BAND - 2 * INFO_MARGIN}
      />
    </View>
  );
}

type FittedProps = { subject: VariantSubject; versionId: string; width: number; maxHeight: number };

/**
 * Shrinks a preview that is too tall for the zone and leaves a shorter one at full size.
 */
function FittedPreview({ width, maxHeight, ...variant }: FittedProps) {
  const [height, setHeight] = useState(0);
  // With 400 available and a measured height of 500, the scale is 0.8, so a width of 320 becomes
  // 256 and the corners shrink alike. Until both heights are known the scale is 1, which also
  // avoids a division by zero.
  const scale = height > 0 && maxHeight > 0 ? Math.min(1, maxHeight / height) : 1;
  return (
    <View style={[styles.frame, { width: width * scale, borderRadius: PREVIEW_RADIUS * scale }]}>
      <VariantPreview
        {...variant}
        fit={{ scale, width }}
        onMeasured={setHeight}
        onOpenDetail={openDetail}
      />
    </View>
  );
}

/**
 * The preview's html travels to the route as detailHtml; the other fields of the request pass on
 * unchanged.
 */
function openDetail({ html, ...request }: VariantDetailRequest) {
  tap();
  openRoute('widget-detail', { ...request, detailHtml: html });
}

const styles = StyleSheet.create({
  stage: { flex: 1 },
  pager: { paddingHorizontal: 16, paddingTop: 12 },
  zone: { flex: 1, marginBottom: INFO_BAND },
  frame: {
    alignSelf: 'center',
    backgroundColor: colors.card,
    boxShadow: `0 4px 12px ${withAlpha(colors.text, 0.1)}`,
  },
});
