/*
 * Explains a list without widgets in one of three ways: a failed load with a retry, an empty
 * library, or a search without results. Failure is checked first, since a failed load can leave
 * the library empty too and would otherwise pass for an empty one.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { listGroupTitle } from '@/ui/tokens/textStyles';

type Props = {
  failed: boolean;
  /** There is nothing to offer, whatever the search. */
  empty: boolean;
  onRetry: () => void;
  /**
   * Applied to the failure and no-results messages; the empty state takes no style from the
   * caller.
   */
  style?: StyleProp<ViewStyle>;
  noteStyle?: StyleProp<TextStyle>;
};

/** Why a list of library widgets has no rows. */
export function NoItems({ failed, empty, onRetry, style, noteStyle }: Props) {
  const t = useT();
  if (failed) {
    return (
      <FailedBlock
        text={t('common.unexpectedError')}
        onRetry={onRetry}
        style={[styles.message, cardBase, style]}
      />
    );
  }
  if (empty) {
    return (
      <EmptyState
        compact
        fill
        image={EMPTY_IMAGES.dashboards}
        title={t('editor.libraryEmpty')}
        sub={t('editor.libraryEmptyHint')}
      />
    );
  }
  // There are widgets, but none match. The caller's styles come last and win: the gap of 10 from
  // ListPage replaces the 12 set here.
  return (
    <View style={[styles.message, style]}>
      <AppText style={listGroupTitle}>{t('editor.libraryNoResults')}</AppText>
      <AppText style={[styles.note, noteStyle]}>{t('editor.librarySearchHint')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  message: { alignItems: 'center', gap: 12, paddingHorizontal: 20, paddingVertical: 20 },
  note: { fontSize: 15, textAlign: 'center', color: colors.textSecondary },
});
