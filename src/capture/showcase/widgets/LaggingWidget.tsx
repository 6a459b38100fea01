/*
 * Lists the branches behind plan, each with an initial, a name, a bar and a deviation. The rows
 * come in one after another as `p` advances, and one value per row drives its fade, its slide and
 * its bar.
 */
import { View } from 'react-native';
import { pose } from '@/tour/scene/pose';
import { colors } from '@/ui/tokens/colors';
import { disc } from '@/ui/tokens/shape';
import { card, centered, row } from '../kit/canvas';
import { Meter } from '../kit/charts';
import { Pill, T } from '../kit/texts';
import { easeOutRange } from '../motion';
import { pct } from '../text/figures';
import { byLang } from '../text/language';
import { sc } from '../text/sc';
import { WTitle, type WidgetProps } from './WTitle';

/**
 * `share` is the deviation over ten, so a full bar would mean 10 % behind: −8 gives 0.8. The two
 * are separate literals and must be kept in step.
 */
const BRANCHES = [
  { name: 'Север', deviation: '−8', share: 0.8, color: colors.bad, fill: colors.badSoft },
  { name: 'Восток', deviation: '−5', share: 0.5, color: colors.warn, fill: colors.warnSoft },
  { name: 'Юг', deviation: '−3', share: 0.3, color: colors.warn, fill: colors.warnSoft },
] as const;

export function LaggingWidget({ p }: WidgetProps) {
  return (
    <View style={card}>
      <WTitle title={sc('Кто отстаёт')} sub={sc('Отклонение от плана сегодня')} />
      <View style={{ gap: 12 }}>
        {BRANCHES.map(({ name, deviation, share, color, fill }, index) => {
          // The last row runs from 0.28 to 0.88, so all rows are complete before `p` reaches 1. A
          // fourth would end at 1.02, too late.
          const shown = easeOutRange(p, 0.14 * index, 0.6 + 0.14 * index);
          // The row slides 18 to the left as it fades in; halfway it is 9 from its place. The name
          // has a fixed width so that the bars start on one line, and Kazakh gets a wider one. The
          // initial is taken from the translated name.
          return (
            <View key={name} style={[row(12), pose({ opacity: shown, x: (1 - shown) * 18 })]}>
              <View style={[disc(38), centered, { backgroundColor: colors.brandSoft }]}>
                <T font="semi" size={15} color={colors.brand}>
                  {sc(name).charAt(0)}
                </T>
              </View>
              <T font="med" size={16} style={{ width: byLang(72, { kk: 96 }) }}>
                {sc(name)}
              </T>
              <Meter share={share * shown} height={8} color={color} style={{ flex: 1 }} />
              <Pill fill={fill} radius={11} size={14} color={color}>
                {pct(deviation)}
              </Pill>
            </View>
          );
        })}
      </View>
    </View>
  );
}
