import { StyleSheet, View } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { inertProps } from '@/platform/accessibility/inertProps';
import { Button } from '@/ui/controls/Button';
import { Reveal } from './Reveal';
import { useMirroredValue, type Readable } from './sceneClock';

type Props<Field extends string> = {
  state: Readable<Record<NoInfer<Field>, number>>;
  /** The progress in `state` that brings the button in. */
  by: Field;
  /** Up to this progress the button takes no touches or focus and is hidden from screen readers. */
  liveAbove?: number;
  leave?: Readable<number>;
  /** How far it sinks during the exit. */
  exitY?: number;
  bottom: number;
  height?: number;
  shineProgress: number | undefined;
  onPress: () => void;
};

export function ContinueButton<Field extends string>(props: Props<Field>) {
  const { state, by, liveAbove = 0, leave, exitY, bottom, height = 54 } = props;
  const t = useT();
  const live = useMirroredValue(useDerivedValue(() => state.get()[by] > liveAbove));
  return (
    <View style={[styles.place, { bottom }]} aria-hidden={!live} {...(!live && inertProps)}>
      <Reveal state={state} by={by} from={{ y: 18 }} leave={leave} to={{ y: exitY }}>
        <Button
          label={t('help.widgetDemoContinue')}
          onPress={props.onPress}
          shine={live}
          shineProgress={props.shineProgress}
          style={{ height, paddingVertical: 0, borderRadius: height / 2 }}
        />
      </Reveal>
    </View>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', left: 20, right: 20 } });
