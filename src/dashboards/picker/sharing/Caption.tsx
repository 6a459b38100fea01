/*
 * Lays out a heading in one row, with an optional text button at its end. The title takes the free
 * width, which pushes the button to the far side.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/**
 * `action` decides whether there is a button; `onAction` without it is never called. The caller
 * translates both texts and gives its own haptic feedback.
 */
type Props = { title: string; action?: string; onAction?: () => void };

/** The heading of a block of a form. */
export function Caption({ title, action, onAction }: Props) {
  return (
    <View style={styles.row}>
      <AppText role="heading" style={styles.title}>
        {title}
      </AppText>
      {action && (
        <Pressable role="button" hitSlop={8} onPress={onAction}>
          <AppText style={styles.action}>{action}</AppText>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 22, marginBottom: 8 },
  title: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 13, color: colors.textTertiary },
  action: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.brand },
});
