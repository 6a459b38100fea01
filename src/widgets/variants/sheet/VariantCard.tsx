/*
 * Draws one variant of a widget as a card: a heading with a mark, a preview handed in by the
 * parent, optional texts and a button to choose it. It keeps no state. The variant's own flags and
 * `pending` decide which parts appear, and a press hands the whole variant to `onSelect`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WidgetVariant } from '@/api/dashboards/widgetVersions';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { sectionTitle } from '@/ui/tokens/textStyles';
import { canChoose } from '../variant';
import { VariantMark } from '../VariantMark';

type Props = {
  variant: WidgetVariant;
  /** 1-based. */
  position: number;
  /**
   * While true, even the current variant gets a button, because `canChoose` then accepts every
   * variant.
   */
  pending: boolean;
  why?: string | null;
  /**
   * Disables the button but leaves it in place, so the card doesn't change its height during a
   * save.
   */
  busy: boolean;
  onSelect: (variant: WidgetVariant) => void;
  preview: ReactNode;
};

export function VariantCard({ variant, position, pending, why, busy, onSelect, preview }: Props) {
  const t = useT();
  // `isPrevious` changes only the wording: the heading drops the number and the button takes the
  // restore label. Choosing goes the same way as for the others.
  const { is_previous: isPrevious, concept } = variant;
  // `why` comes from the list as a whole, so it is shown only on the recommended variant; on
  // another one it would explain the wrong design.
  const reason = variant.recommended ? why : null;
  // An empty concept and an empty reason count as missing. With neither, the wrapper isn't
  // rendered at all, as an empty one would still add a gap of 12 to the card.
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <AppText style={sectionTitle}>
          {isPrevious ? t('editor.variantsPrevious') : t('editor.variantsOption', { n: position })}
        </AppText>
        <VariantMark variant={variant} pending={pending} />
      </View>
      {preview}
      {concept || reason ? (
        <Private style={styles.texts}>
          {concept ? <AppText style={styles.text}>{concept}</AppText> : null}
          {reason ? <AppText style={[styles.text, styles.reason]}>{reason}</AppText> : null}
        </Private>
      ) : null}
      {canChoose(variant, pending) && (
        <Button
          label={t(isPrevious ? 'editor.variantsRestore' : 'editor.variantsSelect')}
          disabled={busy}
          haptic={false}
          onPress={() => onSelect(variant)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, gap: 12, padding: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  texts: { gap: 8 },
  text: { fontSize: 14, lineHeight: 20 },
  reason: { color: colors.textSecondary },
});
