/*
 * Shows the dashboard's reorder list in editing mode, with three fixed cards under a static
 * header. The page keeps no order of its own: the order callback does nothing and the remove
 * callback answers true without touching the cards, so any movement comes from the list itself.
 * The flag from the capture hook goes to the root that wraps the page.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { DashboardWidgetReorderList } from '@/widgets/reorder/DashboardWidgetReorderList';
import { LabRoot } from '../CaptureRoot';
import { useCaptureReady } from '../useCaptureReady';
import { LabCard, type LabItem } from './LabCard';

/**
 * Built once at module level, so the list receives the same array on each render. The dark card
 * has a larger minimum height than its neighbours, 270 against 224, so the rows to reorder differ
 * in height.
 */
const ITEMS: LabItem[] = [
  {
    id: 'sales',
    title: 'Продажи за день',
    value: '953 266 ₸',
    caption: 'выручка за день',
    bars: [38, 72, 54, 90, 66, 82],
  },
  {
    id: 'rhythm',
    title: 'Ритм дня',
    value: '12:00',
    caption: 'самый активный час',
    bars: [26, 42, 70, 48, 86, 60],
    dark: true,
  },
  {
    id: 'margin',
    title: 'Маржа и себестоимость',
    value: '77,0%',
    caption: 'маржа по проводкам',
    bars: [52, 64, 47, 76, 58, 88],
  },
];

/** The dashboard's reorder list over built-in cards, filmed by hand. Nothing is saved. */
export default function ReorderLabCaptureApp() {
  // The pill in the header is a plain view with a label and has no press handler, so tapping it
  // doesn't end the editing.
  return (
    <LabRoot ready={useCaptureReady()}>
      <SafeAreaView edges={['top']} style={styles.page}>
        <View style={styles.header}>
          <View>
            <AppText style={styles.heading}>Изменить порядок</AppText>
            <AppText style={styles.subheading}>Дневной дашборд</AppText>
          </View>
          <View style={styles.pill}>
            <AppText style={styles.pillLabel}>Готово</AppText>
          </View>
        </View>
        <DashboardWidgetReorderList
          items={ITEMS}
          editing
          renderWidget={(item) => <LabCard item={item} />}
          removeLabel={({ title }) => `Удалить виджет «${title}»`}
          onRemove={async () => true}
          onOrderChange={() => {}}
          footerHeight={28}
        />
      </SafeAreaView>
    </LabRoot>
  );
}

/**
 * The pill's radius of 17 is half its height of 34, which makes its ends fully round.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: {
    minHeight: 66,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  heading: { fontFamily: fonts.bodyBold, fontSize: 20 },
  subheading: { marginTop: 2, fontSize: 13, color: colors.textSecondary },
  pill: {
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: 13,
    borderRadius: 17,
    backgroundColor: 'rgba(57, 82, 244, 0.10)',
  },
  pillLabel: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.brand },
});
