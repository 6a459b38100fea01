/*
 * Shows a widget's stored images in both sizes and asks the system to put the chosen size on the
 * home screen. The images come from the store of the last stored pair, and placeholders of equal
 * size stand in until that pair belongs to this widget. A successful request closes the sheet,
 * while a failed one leaves it open for another try.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { requestHomescreenPin } from '@/platform/system/nativeWidgets';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { notifyFailed, notifySaved } from '@/ui/feedback/saveFeedback';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { groupLabelText } from '@/ui/tokens/textStyles';
import { FAMILIES, WIDGET_FAMILIES, type Family } from './families';
import { useLastShots } from './lastShots';

const WIDTH = 280;
const RADIUS = 18;
/**
 * Translation keys by family. A new family needs an entry here, or the lookup below no longer
 * type-checks.
 */
const CAPTIONS = { medium: 'dash.hsPreviewMedium', large: 'dash.hsPreviewLarge' } as const;

export function SnapshotPreviews({ widgetId, onClose }: { widgetId: string; onClose: () => void }) {
  const t = useT();
  const last = useLastShots();
  // The store holds one pair for the whole app, so a pair of another widget counts as not ready.
  const shots = last?.id === widgetId ? last : null;
  // Shared by both buttons, so a second request can't be started from the other size while one is
  // open.
  const [requesting, setRequesting] = useState(false);

  async function add(family: Family) {
    setRequesting(true);
    // A rejection is turned into `false`, so an error and a refusal take the same path and the
    // buttons are always enabled again.
    const requested = await requestHomescreenPin(widgetId, family).catch(() => false);
    setRequesting(false);
    if (!requested) return notifyFailed(t('dash.hsAndroidManualHint'), 'bar');
    notifySaved(t('dash.hsAndroidRequestedToast'), 'bar');
    onClose();
  }

  return (
    <SheetScroll contentContainerStyle={styles.page}>
      {FAMILIES.map((family) => {
        // Scales the real size down to the preview's width. With widgets 360 wide, a large one of
        // 379 becomes 379 × 280 / 360, about 295 high. Dividing by the medium width is right for
        // both, as the two families are equally wide.
        const size = {
          width: WIDTH,
          height: (WIDGET_FAMILIES[family].height * WIDTH) / WIDGET_FAMILIES.medium.width,
        };
        return (
          <View key={family} style={styles.block}>
            <AppText style={groupLabelText}>{t(CAPTIONS[family])}</AppText>
            {shots ? (
              <>
                <Private>
                  {/* The query defeats the image cache, which would show what the file held before. */}
                  <Image
                    source={{ uri: `${shots[`${family}Uri`]}?v=${shots.storedAt}` }}
                    style={[styles.image, size]}
                  />
                </Private>
                <Button
                  label={t('dash.hsAndroidAdd')}
                  haptic={false}
                  disabled={requesting}
                  onPress={() => void add(family)}
                />
              </>
            ) : (
              <View testID={`hs-preview-loading-${family}`}>
                <Skeleton {...size} borderRadius={RADIUS} />
                <View style={styles.spinner}>
                  <RainbowSpinner size={26} />
                </View>
              </View>
            )}
          </View>
        );
      })}
      <AppText variant="caption" style={styles.hint}>
        {t(shots ? 'dash.hsAndroidPreviewHint' : 'dash.hsCapturingHint')}
      </AppText>
      <Button variant="ghost" label={t(shots ? 'common.done' : 'common.close')} onPress={onClose} />
    </SheetScroll>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, paddingVertical: 16 },
  block: { alignSelf: 'center', width: WIDTH, gap: 10 },
  image: { borderRadius: RADIUS, backgroundColor: colors.widgetDark },
  spinner: { ...absoluteFill, alignItems: 'center', justifyContent: 'center' },
  hint: { textAlign: 'center' },
});
