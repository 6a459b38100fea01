/*
 * Draws the top of the dashboard screen: a row with the dashboard picker, the period button and
 * optional actions, and below it the day, week and month tabs. It keeps no state of its own; taps
 * go out through the callbacks in its props, and a new tab goes straight to period.change. While
 * ordering is set, a Done button takes the place of the period and the actions, and during a drag
 * the controls drawn here are disabled or stop receiving touches. An editorRow replaces the whole
 * first row but leaves the tabs.
 */
import type { ReactNode } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Dashboard } from '@/dashboards/dashboard';
import { fmtWeekShort } from '@/i18n/periodDates';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useTeamPreview } from '@/session/me';
import { Segmented } from '@/ui/controls/Segmented';
import { TapTarget } from '@/ui/controls/TapTarget';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { ChevronDownIcon } from '@/ui/icons/icons';
import { firstScreen } from '@/ui/lazy/lazyScreen';
import { headerPadding } from '@/ui/screen/layoutOffsets';
import { AppText } from '@/ui/text/AppText';
import { useStackedLayout } from '@/ui/text/useStackedLayout';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase, radii } from '@/ui/tokens/shape';
import type { Period } from '../../periods/usePeriod';
import { dashboardPeriodTabs } from '../feedState';

/**
 * Rendered only in the team preview, for a known dashboard and in a window at least 380 wide. The
 * fixed size of its wrapper keeps the name from jumping sideways when the tile appears.
 */
const HeaderTile = firstScreen(() => import('./HeaderTile'), null, { inline: true });

type Props = {
  /**
   * While it is undefined, the picker shows orgName as its main text and leaves out the caption,
   * so the organisation isn't named twice.
   */
  dashboard: Dashboard | undefined;
  orgName: string;
  period: Period;
  onPickDashboard: () => void;
  onPickPeriod: () => void;
  /** Set while reordering; a drag must not end on a button. */
  ordering: { dragging: boolean; onDone: () => void } | null;
  /**
   * Shown beside the period button, so neither while reordering nor while editorRow is set.
   */
  actions?: ReactNode;
  /** Replaces the first row while the inline editor is open. */
  editorRow?: ReactNode;
};

/** The dashboard's name and period. */
export function DashboardHeader(props: Props) {
  const { dashboard, orgName, period, ordering, actions } = props;
  const t = useT();
  const { top } = useSafeAreaInsets();
  const teamPreview = useTeamPreview();
  // The limit itself is not narrow: 379 folds the name in the team preview, 380 still shows the
  // tile. The constant is declared further down, which works because it is read only when the
  // component renders.
  const narrow = useWindowDimensions().width < NARROW_WINDOW;
  // Its caption's line and the tile's place go to a name that would lose most of its letters.
  const foldsName = teamPreview && narrow;
  // When stacked, the row wraps: the picker's basis of 100% fills the first line, and the period
  // or Done button shares the next one with the actions.
  const stacked = useStackedLayout();
  // Being in reorder mode is not enough to block the controls; between two drags the picker, the
  // tabs and Done stay usable.
  const dragging = ordering?.dragging ?? false;
  // Used for the period button only when the query's period is a week; the other periods show the
  // query's own label.
  const weekName = useLocalized(fmtWeekShort);

  return (
    <View style={[styles.header, { paddingTop: headerPadding(top) }]}>
      <View style={[styles.row, stacked && styles.stacked]}>
        {props.editorRow ?? (
          <>
            <Pill
              label={t('dash.pickerTitle')}
              disabled={dragging}
              style={[styles.picker, stacked && styles.fullRow]}
              onPress={props.onPickDashboard}
            >
              {dashboard && teamPreview && !narrow && (
                <View style={styles.tile}>
                  <HeaderTile dashboard={dashboard} />
                </View>
              )}
              <View style={styles.names} {...PRIVATE_VIEW_PROPS}>
                <AppText
                  testID="dashboard-name"
                  numberOfLines={foldsName ? 2 : 1}
                  style={[styles.name, foldsName && styles.foldedName]}
                >
                  {dashboard?.name ?? orgName}
                </AppText>
                {dashboard && !teamPreview && (
                  <AppText variant="caption" numberOfLines={1}>
                    {orgName}
                  </AppText>
                )}
              </View>
              <ChevronDownIcon />
            </Pill>
            {ordering ? (
              <Pill
                disabled={dragging}
                style={[styles.done, stacked && styles.rest]}
                onPress={ordering.onDone}
              >
                <AppText numberOfLines={1} style={styles.doneText}>
                  {t('dash.reorderDone')}
                </AppText>
              </Pill>
            ) : (
              <>
                <Pill
                  label={
                    period.isRange
                      ? t('dash.range.changeLabel', { period: period.query.label })
                      : undefined
                  }
                  testID="dashboard-period"
                  style={[styles.period, stacked && styles.rest]}
                  onPress={props.onPickPeriod}
                >
                  <AppText numberOfLines={1} style={styles.periodText}>
                    {period.query.period === 'week'
                      ? weekName(period.choice.week)
                      : period.query.label}
                  </AppText>
                </Pill>
                {actions}
              </>
            )}
          </>
        )}
      </View>
      {!period.isRange && (
        <View pointerEvents={dragging ? 'none' : 'auto'}>
          <Segmented
            options={dashboardPeriodTabs(period.choice.tab).map(({ value, label }) => ({
              value,
              label: t(label),
            }))}
            value={period.choice.tab}
            onChange={(tab) => period.change({ tab })}
          />
        </View>
      )}
    </View>
  );
}

/**
 * What the three buttons of the first row have in common; their widths and colours come in through
 * style.
 */
type PillProps = {
  /**
   * Becomes the aria-label. It is left undefined where the visible text already says enough, as on
   * Done or on a period that isn't a range.
   */
  label?: string;
  testID?: string;
  /**
   * Blocks the press, is announced through aria-disabled and dims the pill to an opacity of 0.55.
   */
  disabled?: boolean;
  style: StyleProp<ViewStyle>;
  onPress: () => void;
  children: ReactNode;
};

/**
 * Later styles win in the array, so a caller's style can override the common pill, such as its
 * padding of 14, while the dimming of a disabled pill comes last and holds for every caller.
 */
function Pill({ label, testID, disabled = false, style, onPress, children }: PillProps) {
  return (
    <TapTarget
      testID={testID}
      aria-label={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={[styles.pill, style, disabled && styles.disabled]}
      pressedStyle={styles.pressed}
    >
      {children}
    </TapTarget>
  );
}

/** Below this width the period leaves too little room beside the dashboard's tile. */
const NARROW_WINDOW = 380;
/**
 * A minimum rather than a fixed height, so that a pill grows with larger text. The overflow menu's
 * button in DashboardHeaderMenu has its own 46; change both together to keep them equally high.
 */
const PILL_HEIGHT = 46;

/**
 * The sizes depend on one another. The tile's 30 by 30 equals the size HeaderTile passes on, and
 * two folded name lines of 17 take 34, which fits into the pill's 46. The minWidth of 0 on picker
 * and names lets a long name shrink and be cut off instead of pushing the period button out of the
 * row.
 */
const styles = StyleSheet.create({
  header: {
    zIndex: 2,
    gap: 10,
    paddingHorizontal: 16,
    paddingBottom: 12,
    backgroundColor: colors.bg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  row: { flexDirection: 'row', gap: 8 },
  stacked: { flexWrap: 'wrap' },
  fullRow: { flexBasis: '100%', paddingVertical: 6 },
  rest: { flex: 1, maxWidth: '100%' },
  pill: {
    ...cardBase,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: PILL_HEIGHT,
    borderRadius: radii.pill,
    paddingHorizontal: 14,
  },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.55 },
  picker: { flex: 1, minWidth: 0, gap: 4, paddingLeft: 16, paddingRight: 10 },
  // Holds the tile's place while its code loads.
  tile: { width: 30, height: 30, marginLeft: -7, marginRight: 4 },
  names: { flex: 1, minWidth: 0 },
  name: { fontFamily: fonts.bodyBold, fontSize: 16, lineHeight: 20 },
  foldedName: { fontSize: 14, lineHeight: 17 },
  // Ranges need more room than a day.
  period: { minWidth: 128, maxWidth: 172, paddingHorizontal: 10 },
  periodText: { fontFamily: fonts.bodySemi, fontSize: 14 },
  done: { width: 180, backgroundColor: colors.brandSoft, borderColor: colors.brandSoft },
  doneText: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.brand },
});
