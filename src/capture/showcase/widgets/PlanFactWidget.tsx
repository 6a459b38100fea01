/*
 * Shows how far the chain and its branches have got with the plan. The total counts up over the
 * whole of `p`, while the branches follow in staggered windows. The exported figures are also what
 * the home-screen scene draws, which keeps both views in agreement.
 */
import { View } from 'react-native';
import { easeOut } from '@/lib/easing';
import { colors } from '@/ui/tokens/colors';
import { card, spread } from '../kit/canvas';
import { Meter } from '../kit/charts';
import { T } from '../kit/texts';
import { easeOutRange } from '../motion';
import { pct } from '../text/figures';
import { sc } from '../text/sc';
import { WTitle, type WidgetProps } from './WTitle';

/** The chain's per cent of plan, and each branch's share of its own. */
export const PLAN_PERCENT = 89;
/**
 * `color` is for this light card and `colorOnDark` for the dark widget on the home screen. The
 * total above is a figure of its own, not the mean of these shares, which would be about 88.
 */
export const PLAN_BY_BRANCH = [
  { name: 'Центр', share: 0.96, color: colors.ok, colorOnDark: '#34d399' },
  { name: 'Юг', share: 0.91, color: colors.brand, colorOnDark: '#8fa2ff' },
  { name: 'Север', share: 0.78, color: colors.warn, colorOnDark: '#fbbf24' },
] as const;

export function PlanFactWidget({ p }: WidgetProps) {
  return (
    <View style={card}>
      <View style={spread}>
        <WTitle title={sc('План и факт по филиалам')} sub={sc('Выполнение плана на 15:00')} />
        <T font="disp" size={24} style={{ flexShrink: 0 }}>
          {pct(Math.round(PLAN_PERCENT * easeOut(p)))}
        </T>
      </View>
      <View style={{ gap: 14 }}>
        {PLAN_BY_BRANCH.map(({ name, share, color }, index) => {
          // The windows end at 0.7, 0.82 and 0.94, within the range of `p`. The number and the bar
          // both use `reached`, so they can't disagree: halfway, 0.96 gives 48 % and a bar at
          // 0.48.
          const reached = share * easeOutRange(p, 0.12 * index, 0.7 + 0.12 * index);
          return (
            <View key={name} style={{ gap: 6 }}>
              <View style={spread}>
                <T font="med" size={15}>
                  {sc(name)}
                </T>
                <T font="semi" size={15} color={color}>
                  {pct(Math.round(reached * 100))}
                </T>
              </View>
              <Meter share={reached} height={9} color={color} />
            </View>
          );
        })}
      </View>
    </View>
  );
}
