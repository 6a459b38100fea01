import { View } from 'react-native';
import { colors } from '@/ui/tokens/colors';
import { T } from '../kit/texts';

/** `p` runs from 0, where a widget's figures read zero, to 1, its final state. */
export type WidgetProps = { p: number };

export function WTitle({ title, sub }: { title: string; sub: string }) {
  return (
    <View style={{ flexShrink: 1, marginBottom: 14 }}>
      <T font="semi" size={17}>
        {title}
      </T>
      <T size={13} top={2} color={colors.textTertiary}>
        {sub}
      </T>
    </View>
  );
}
