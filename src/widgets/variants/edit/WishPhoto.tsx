/*
 * Shows one attached picture as a 56-point thumbnail with a remove button over its top right
 * corner. It holds no state: a press only calls `onRemove`, and the picture goes away when the
 * caller stops rendering it.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { CloseIcon } from '@/ui/icons/icons';
import { colors, withAlpha } from '@/ui/tokens/colors';

type Props = { uri: string; number: number; onRemove: () => void };

export function WishPhoto({ uri, number, onRemove }: Props) {
  const t = useT();
  // The image and the button are siblings, because an accessible view is read as one element and a
  // button nested in it couldn't be reached by a screen reader.
  return (
    <View>
      <View accessible role="img" aria-label={t('editor.variantEditImage', { n: number })}>
        <Private>
          <Image source={{ uri }} resizeMethod="resize" style={styles.photo} />
        </Private>
      </View>
      <Pressable
        role="button"
        aria-label={t('chat.attachRemove')}
        hitSlop={8}
        style={styles.remove}
        onPress={onRemove}
      >
        <CloseIcon size={12} />
      </Pressable>
    </View>
  );
}

/**
 * An icon of 12 with a padding of 4 on both sides makes a button of 20, so the radius of 10 turns
 * it into a circle.
 */
const styles = StyleSheet.create({
  photo: { width: 56, height: 56, borderRadius: 12, backgroundColor: colors.line },
  remove: {
    position: 'absolute',
    top: 3,
    right: 3,
    padding: 4,
    borderRadius: 10,
    backgroundColor: withAlpha(colors.text, 0.7),
  },
});
