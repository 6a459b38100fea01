/*
 * Shows a centred day caption above a message, and renders nothing when the label is missing or
 * empty.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/text/AppText';

export function DayLabel({ label }: { label: string | undefined }) {
  if (!label) return null;
  return (
    <AppText variant="caption" style={styles.label}>
      {label}
    </AppText>
  );
}

const styles = StyleSheet.create({
  label: { paddingTop: 4, paddingBottom: 12, textAlign: 'center' },
});
