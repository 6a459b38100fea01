/*
 * Draws a dark card with the day's revenue counting up above a bar chart. The amount and the bars
 * both follow `p`, but the bars start one after another from the left, 0.04 apart.
 */
import { View } from 'react-native';
import { easeOut } from '@/lib/easing';
import { colors } from '@/ui/tokens/colors';
import { SampleBars } from '../../SampleBars';
import { card } from '../kit/canvas';
import { white } from '../kit/phone';
import { T } from '../kit/texts';
import { easeOutRange } from '../motion';
import { moneyThousands } from '../text/figures';
import { sc } from '../text/sc';
import type { WidgetProps } from './WTitle';

const BARS = [0.2, 0.3, 0.25, 0.4, 0.55, 0.5, 0.7, 0.9, 0.78, 0.6, 0.45, 0.5];
/**
 * Index of the highest bar, 0.9, which gets the bright colour. It isn't searched for, so it must
 * be updated when BARS changes.
 */
const PEAK = 7;
/**
 * Scales the bars and also sets the chart's height, so a share of 1 would fill it; 0.9 is 57.6
 * high.
 */
const CHART_HEIGHT = 64;

const dark = {
  backgroundColor: colors.widgetDark,
  boxShadow: '0 18px 40px -16px rgba(16,22,46,0.7)',
};

export function PulseWidget({ p }: WidgetProps) {
  // `dark` comes after `card` so that its background and shadow win.
  return (
    <View style={[card, dark]}>
      <T font="semi" size={17} color="#fff">
        {sc('Пульс дня')}
      </T>
      <T size={13} top={2} color={white(0.55)}>
        {sc('Выручка за день')}
      </T>
      <T font="disp" size={36} top={14} color="#fff">
        {moneyThousands(12.8, easeOut(p))}
      </T>
      <T font="semi" size={14.5} top={6} color="#5fe0b0">
        {sc('↑ 8,6 % к прошлой неделе')}
      </T>
      <SampleBars
        heights={BARS.map(
          (share, index) =>
            CHART_HEIGHT * share * easeOutRange(p, 0.04 * index, 0.6 + 0.04 * index),
        )}
        color={(index) => (index === PEAK ? '#8fa2ff' : 'rgba(111,134,255,0.38)')}
        radius={5}
        style={{ height: CHART_HEIGHT, marginTop: 18, gap: 7 }}
      />
    </View>
  );
}
