import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { snapToPixel } from '../../ui/tokens/pixelGrid';
import { AGENT_ICON_SHIFT } from '../catalogue/icons';
import { spritePlace } from './spritePlace';

type Props = {
  /** The catalogue number. */
  n: number;
  size: number;
  /** Transparent, but still loaded. */
  hidden?: boolean;
  onLoad?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function AgentIconSprite({ n, size, hidden = false, onLoad, style }: Props) {
  const { key, load, frame } = spritePlace(n, size);
  return (
    <View style={[styles.clip, { width: size, height: size }, style]}>
      {load && (
        <Image
          // A reused native image would show its old bitmap, stretched, until the new one is decoded.
          key={key}
          source={load()}
          fadeDuration={0}
          onLoad={onLoad}
          style={[styles.sheet, frame, hidden && styles.hidden]}
        />
      )}
    </View>
  );
}

/** The sprite, moved so that a lopsided picture looks centred. */
export function CenteredSprite({ n, size }: Pick<Props, 'n' | 'size'>) {
  const [dx = 0, dy = 0] = AGENT_ICON_SHIFT[n] ?? [];
  return (
    <AgentIconSprite
      n={n}
      size={size}
      style={{ left: snapToPixel(dx * size), top: snapToPixel(dy * size) }}
    />
  );
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden', pointerEvents: 'none' },
  sheet: { position: 'absolute' },
  hidden: { opacity: 0 },
});
