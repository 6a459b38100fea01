/*
 * Shows one month as a grid of days, with arrows and a sideways swipe to change it. Both ways end
 * in `go`, which notes the direction and asks the caller for the other month. The new year and
 * month change the grid's key, so it mounts afresh and slides in from the side that was noted. The
 * weeks come from `monthWeeks`, which gets the caller's selection, and a press on a day reports
 * its key.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  type PanGestureActiveEvent,
  usePanGesture,
} from 'react-native-gesture-handler';
import Animated, { FadeInLeft, FadeInRight } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { fmtMonthYear, weekdaysShort } from '@/i18n/dates';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useStableCallback } from '@/lib/async/stableCallback';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { ChevronLeftIcon, ChevronRightIcon } from '../icons/icons';
import { SIDE_SWIPE_START } from '../sheet/window/sheetDrag';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';
import { type DayChoice, type MonthDay, monthWeeks } from './monthGrid';
import { swipedMonths } from './monthSwipe';

type CalendarMonthProps = DayChoice & {
  year: number;
  /** From 0. */
  month: number;
  /**
   * The caller has to change `month`, and `year` too when the step crosses the turn of a year,
   * since the calendar keeps neither.
   */
  onPrev: () => void;
  onNext: () => void;
  onPickDay: (key: string) => void;
};

/** A month grid. The caller controls the selection and the month shown. */
export function CalendarMonth(props: CalendarMonthProps) {
  // What is left in `choice` are the `DayChoice` props, handed on whole to `monthWeeks`.
  const { year, month, onPrev, onNext, onPickDay, ...choice } = props;
  const t = useT();
  // Used as the heading and again in the spoken label of the days.
  const title = useLocalized(fmtMonthYear)(month, year);
  const weekdays = useLocalized(weekdaysShort)();
  /** The direction of the last month change; the first month doesn't animate. */
  const [direction, setDirection] = useState<1 | -1 | null>(null);

  // The direction is set before the caller is told, so that it is known when the new grid mounts.
  // If the caller keeps the same month, the key stays and nothing slides.
  const go = useStableCallback((months: 1 | -1) => {
    setDirection(months);
    tap();
    if (months === 1) onNext();
    else onPrev();
  });

  // The pan takes over after enough sideways movement and gives up after 28 points up or down,
  // which leaves vertical scrolling to the surroundings.
  const swiping = {
    activeOffsetX: eitherWay(SIDE_SWIPE_START),
    failOffsetY: eitherWay(28),
    // Without it a browser would not scroll the page when a finger moves up or down on the calendar.
    touchAction: 'pan-y',
    // Runs as a worklet when the gesture ends, so it can't call React code directly.
    onDeactivate({ translationX, velocityX }: PanGestureActiveEvent) {
      'worklet';
      // Both distance and speed go into the decision; 0 means that the month stays.
      const months = swipedMonths(translationX, velocityX);
      // `go` sets state and calls the caller's functions, which belong to the React Native thread.
      if (months !== 0) scheduleOnRN(go, months);
    },
  };
  const swipe = usePanGesture(swiping);

  return (
    <GestureDetector gesture={swipe}>
      <View>
        <View style={styles.head}>
          <Arrow label={t('common.prevMonth')} onPress={() => go(-1)}>
            <ChevronLeftIcon size={18} color={colors.textSecondary} />
          </Arrow>
          <AppText style={styles.title}>{title}</AppText>
          <Arrow label={t('common.nextMonth')} onPress={() => go(1)}>
            <ChevronRightIcon size={18} color={colors.textSecondary} />
          </Arrow>
        </View>
        <View style={[styles.week, styles.weekdays]}>
          {weekdays.map((name) => (
            <AppText key={name} variant="caption" style={styles.weekday}>
              {name}
            </AppText>
          ))}
        </View>
        <Animated.View
          key={`${year}-${month}`}
          entering={direction ? ENTERING[direction] : undefined}
          style={styles.weeks}
        >
          {monthWeeks(year, month, choice).map((week, row) => (
            <View key={row} testID={`calendar-week-${row}`} style={styles.week}>
              {week.map((day, column) => (
                <View
                  key={column}
                  testID={`calendar-cell-${row}-${column}`}
                  style={[styles.cell, day?.inRange && styles.band]}
                >
                  {day && <Day day={day} monthTitle={title} onPickDay={onPickDay} />}
                </View>
              ))}
            </View>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

/**
 * The next month enters from the right and the previous one from the left. The keys are the same 1
 * and -1 that `go` stores.
 */
const ENTERING = { [1]: FadeInRight.duration(220), [-1]: FadeInLeft.duration(220) };

/**
 * Turns a distance into limits on both sides: 28 becomes [-28, 28].
 */
const eitherWay = (px: number): [number, number] => [-px, px];

type ArrowProps = { label: string; onPress: () => void; children: ReactNode };

function Arrow({ label, onPress, children }: ArrowProps) {
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={styles.arrow}>
      {children}
    </Pressable>
  );
}

type DayProps = { day: MonthDay; monthTitle: string; onPickDay: (key: string) => void };

/**
 * The label joins the number with the month's title, since a bare number would tell a screen
 * reader little. The band of a range belongs to the cell around the day, which is wider than the
 * circle, so neighbouring days join into one strip.
 */
function Day({ day: { day, key, disabled, picked }, monthTitle, onPickDay }: DayProps) {
  return (
    <Pressable
      role="button"
      aria-label={`${day} ${monthTitle}`}
      aria-disabled={disabled}
      {...selectedProps(picked)}
      disabled={disabled}
      style={[styles.day, picked && styles.pickedDay]}
      onPress={() => {
        // A disabled day gets here neither for the haptic nor for the callback, because its
        // Pressable ignores the press.
        tap();
        onPickDay(key);
      }}
    >
      <AppText
        tabular
        style={[styles.number, disabled && styles.disabledNumber, picked && styles.pickedNumber]}
      >
        {day}
      </AppText>
    </Pressable>
  );
}

/**
 * Width and height of a day, with half of it as the radius, which makes the picked day a circle.
 */
const DAY_SIZE = 38;
const WEEK_GAP = 4;
/**
 * A month of 31 days that starts in the last column needs 6 + 31 = 37 cells, more than the 35 of
 * five weeks. The grid's least height is therefore 6 * (38 + 4) - 4 = 248, the last gap being
 * taken off.
 */
const MOST_WEEKS = 6;

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  /** Enlarges the touch target. */
  arrow: { padding: 8, margin: -8 },
  title: { fontFamily: fonts.bodySemi, fontSize: 16 },
  week: { flexDirection: 'row' },
  weekdays: { marginTop: 14, marginBottom: 4 },
  weekday: { flex: 1, textAlign: 'center' },
  /** As high in every month, or the arrows would move away from the finger in a sheet. */
  weeks: { gap: WEEK_GAP, minHeight: MOST_WEEKS * (DAY_SIZE + WEEK_GAP) - WEEK_GAP },
  cell: { flex: 1, alignItems: 'center' },
  band: { backgroundColor: colors.brandSoft },
  day: {
    width: DAY_SIZE,
    height: DAY_SIZE,
    borderRadius: DAY_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pickedDay: { backgroundColor: colors.brand },
  number: { fontFamily: fonts.bodyMedium, fontSize: 15 },
  disabledNumber: { color: colors.line },
  pickedNumber: { fontFamily: fonts.bodySemi, color: '#FFFFFF' },
});
