/*
 * Stacks a change's title over its description, and leaves the description out when it is missing
 * or empty.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { viewerColors } from '../../viewer/viewerColors';

/**
 * `lines` limits the title and the description separately; without it, both wrap freely.
 */
type Props = { title: string; description?: string; lines?: number };

export function ChangeTexts({ title, description, lines }: Props) {
  return (
    <View style={styles.texts}>
      <AppText numberOfLines={lines} style={styles.title}>
        {title}
      </AppText>
      {!!description && (
        <AppText numberOfLines={lines} style={styles.description}>
          {description}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.bodyMedium, fontSize: 14, color: viewerColors.text },
  description: { fontSize: 13, lineHeight: 18, color: viewerColors.muted },
});
