/*
 * Names the selected slide between two step buttons and marks it in a row of dots. It holds no
 * state: a press reports the wanted position, and the parent passes the new selection back. Beside
 * the dots, the note about saving an order and the link to the history take turns.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { ReportEditorSlide } from '@/api/assistant/reportEditor';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { ChevronLeftIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { ViewerButton } from '../viewer/ViewerButton';
import { viewerColors } from '../viewer/viewerColors';

type Props = {
  slides: ReportEditorSlide[];
  /**
   * Counts from 0; the label adds 1, so index 2 of 5 slides reads as 3 of 5.
   */
  selectedIndex: number;
  revision: number;
  /**
   * While true, the saving note replaces the history link, so the history cannot be opened from
   * here until the order is saved.
   */
  reordering: boolean;
  /**
   * Gets a position in `slides` as passed in, which during a reorder may differ from a slide's own
   * `index`.
   */
  onSelect: (position: number) => void;
  onOpenHistory: () => void;
};

export function EditorPagination({
  slides,
  selectedIndex,
  revision,
  reordering,
  onSelect,
  onOpenHistory,
}: Props) {
  const t = useT();

  // One function serves both directions; the forward button is the same chevron turned by 180
  // degrees.
  function stepButton(step: 1 | -1) {
    // The neighbour's existence is the bounds check: from index 0 a step of -1 finds no slide, and
    // neither does a step past the last.
    const disabled = !slides[selectedIndex + step];
    return (
      <ViewerButton
        label={t(step === 1 ? 'notif.storyNext' : 'notif.storyPrevious')}
        disabled={disabled}
        onPress={() => onSelect(selectedIndex + step)}
        style={step === 1 && styles.turned}
      >
        <ChevronLeftIcon size={18} color={disabled ? viewerColors.dim : viewerColors.text} />
      </ViewerButton>
    );
  }

  return (
    <View style={styles.row}>
      {stepButton(-1)}
      <View style={styles.middle}>
        <Private>
          <AppText numberOfLines={1} style={styles.label}>
            {`${selectedIndex + 1} ${t('reportEditor.of')} ${slides.length} · ${slides[selectedIndex]?.title ?? ''}`}
          </AppText>
        </Private>
        <View style={styles.dots}>
          {slides.map(({ id }, position) => (
            <View key={id} style={[styles.dot, position === selectedIndex && styles.selectedDot]} />
          ))}
          {reordering && (
            <AppText aria-live="polite" style={styles.note}>
              {t('reportEditor.savingOrder')}
            </AppText>
          )}
          {!reordering && revision > 1 && (
            <Pressable
              role="button"
              aria-label={t('reportEditor.history')}
              hitSlop={14}
              onPress={() => {
                // This plain Pressable gives its haptic itself.
                tap();
                onOpenHistory();
              }}
            >
              <AppText
                style={[styles.note, styles.link]}
              >{`v${revision} · ${t('reportEditor.historyShort')}`}</AppText>
            </Pressable>
          )}
        </View>
      </View>
      {stepButton(1)}
    </View>
  );
}

/**
 * The dots' minimum height of 16 holds the row steady when the note or link beside them comes and
 * goes. The selected dot overrides the width alone, 14 instead of 4.
 */
const styles = StyleSheet.create({
  row: { minHeight: 54, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  turned: { transform: [{ rotate: '180deg' }] },
  middle: { flex: 1, gap: 4 },
  label: {
    fontFamily: fonts.bodyMedium,
    fontSize: 13,
    textAlign: 'center',
    color: viewerColors.text,
  },
  dots: {
    minHeight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: viewerColors.dim },
  selectedDot: { width: 14, backgroundColor: viewerColors.accent },
  note: { marginLeft: 8, fontSize: 12, color: viewerColors.muted },
  link: { fontFamily: fonts.bodyMedium, color: viewerColors.accent },
});
