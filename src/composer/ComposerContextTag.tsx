/*
 * Draws a small card with an icon, a caption and a label. It has no behaviour of its own; the
 * strip that shows it adds the remove button.
 */
import { StyleSheet, View } from 'react-native';
import { Private } from '@/ui/feedback/Private';
import { TemplatesIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';

/** Names the thing that a request is about. */
export function ComposerContextTag({ caption, label }: { caption: string; label: string }) {
  // Both texts come from the host and sit inside `Private`; the icon stays outside. Each is held
  // to one line, which keeps the card's height steady.
  return (
    <View style={styles.card}>
      <View style={styles.glyph}>
        <TemplatesIcon size={17} color={colors.brand} />
      </View>
      <Private>
        <AppText variant="caption" numberOfLines={1} style={styles.caption}>
          {caption}
        </AppText>
        <AppText variant="bodyMedium" numberOfLines={1} style={styles.label}>
          {label}
        </AppText>
      </Private>
    </View>
  );
}

/**
 * `cardBase` comes first, so the values after it win. The label needs its own maximum width
 * because the horizontal strip does not limit it: a longer one is cut at 160 points.
 */
const styles = StyleSheet.create({
  card: {
    ...cardBase,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    minHeight: 48,
    paddingLeft: 9,
    paddingRight: 14,
    borderRadius: 14,
  },
  glyph: {
    width: 30,
    height: 30,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withAlpha(colors.brand, 0.1),
  },
  caption: { fontSize: 11 },
  label: { fontSize: 13, maxWidth: 160 },
});
