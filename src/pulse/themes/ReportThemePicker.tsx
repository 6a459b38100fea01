/*
 * Lays out the theme choices as a horizontal row of radio cards: the custom theme first, where it
 * is offered, then the presets. Each card shows the first slide of its theme in the current
 * orientation. The parent owns the choice: pressing a preset reports it, while pressing the custom
 * card just asks to open that theme's page. On layout the row scrolls once to the chosen preset if
 * it would lie past the right edge, using the same widths, gap and edge padding as the styles.
 */
import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import type { ReportOrientation } from '@/api/assistant/reportSchedules';
import { useT } from '@/i18n/translate';
import type { ScrollViewHandle } from '@/platform/input/scrollView.types';
import { PlusIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { chevronColor, colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { REPORT_THEME_PRESETS, type ReportThemePreset } from '../schedules/automation';
import {
  customThemeSlides,
  THEME_LABELS,
  themePreviewSlides,
  type ThemeSlide,
} from './reportThemes';
import { ThemeSlideImage } from './ThemeSlideImage';
import type { CustomThemeState } from './useCustomReportTheme';

/**
 * The width is that of the whole card. The frame's border and padding take 4 on each side, so a
 * portrait picture is 88 wide and about 156 high. The widths must stay plain numbers because
 * revealChoice calculates with them.
 */
const CARDS = {
  portrait: { width: 96, aspectRatio: 9 / 16 },
  landscape: { width: 164, aspectRatio: 16 / 9 },
};
/**
 * Used as the row's negative margin and as the content's padding. The two cancel out, so cards
 * line up with the page at rest but scroll through to the edge of the screen.
 */
const EDGE = 20;
/**
 * Shared by the styles and revealChoice; a gap changed in just one of them would make the row
 * scroll to the wrong place.
 */
const GAP = 10;

type Props = {
  orientation: ReportOrientation;
  themePreset: string | null;
  /**
   * Takes precedence over themePreset: while it is set, no preset card is shown as selected.
   */
  themeId: string | null;
  /** Absent where custom themes aren't offered. */
  custom?: CustomThemeState['customCard'];
  onSelectPreset: (preset: ReportThemePreset) => void;
  /**
   * Called by the custom card, which doesn't select anything by itself.
   */
  onOpenCustom: () => void;
};

export function ReportThemePicker({
  orientation,
  themePreset,
  themeId,
  custom,
  onSelectPreset,
  onOpenCustom,
}: Props) {
  const t = useT();
  const row = useRef<ScrollViewHandle>(null);
  // A ref, so that marking the reveal as done causes no render. It stops later layouts from
  // pulling the row away from where the user has scrolled it.
  const revealed = useRef(false);

  // Needs the row's own width, hence runs from onLayout. Card positions are calculated from the
  // constants, not measured.
  function revealChoice({ nativeEvent }: LayoutChangeEvent) {
    // A chosen custom theme needs no scrolling, since its card is the first one.
    if (revealed.current || themeId) return;
    revealed.current = true;
    const { width } = CARDS[orientation];
    // The custom card shifts the presets by one place. An unknown or null preset gives -1, so the
    // index becomes 0 or -1 and the check below leaves the row at its start.
    const index =
      REPORT_THEME_PRESETS.findIndex((preset) => preset === themePreset) + (custom ? 1 : 0);
    const x = index * (width + GAP);
    // With the custom card, the fourth portrait preset has index 4 and x = 4 * 106 = 424. Its
    // right edge is at 20 + 424 + 96 = 540, so a 390-wide row scrolls to 424. That leaves the card
    // EDGE away from the left side, unless the row's end stops it earlier.
    if (EDGE + x + width > nativeEvent.layout.width) row.current?.scrollTo({ x, animated: false });
  }

  return (
    <ScrollView
      ref={row}
      testID="report-theme-row"
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.cards}
      onLayout={revealChoice}
    >
      {custom && (
        <Card
          testID="report-theme-custom"
          orientation={orientation}
          label={t('schedule.customTheme')}
          hint={custom.theme?.name ?? undefined}
          slide={
            custom.id && !custom.building
              ? customThemeSlides(custom.id, orientation, custom.theme)[0]
              : undefined
          }
          busy={custom.building}
          selected={themeId !== null}
          onPress={onOpenCustom}
        />
      )}
      {REPORT_THEME_PRESETS.map((preset) => (
        <Card
          key={preset}
          orientation={orientation}
          label={t(THEME_LABELS[preset])}
          slide={themePreviewSlides(preset, orientation)[0]}
          selected={!themeId && preset === themePreset}
          onPress={() => onSelectPreset(preset)}
        />
      ))}
    </ScrollView>
  );
}

/**
 * Without a slide the card shows a placeholder: a spinner while busy, otherwise a plus sign. The
 * custom card passes no slide while its theme is being built or when there is none yet.
 */
type CardProps = {
  orientation: ReportOrientation;
  label: string;
  hint?: string;
  slide?: ThemeSlide;
  busy?: boolean;
  selected: boolean;
  testID?: string;
  onPress: () => void;
};

function Card({ orientation, label, hint, slide, busy, selected, testID, onPress }: CardProps) {
  const { width, aspectRatio } = CARDS[orientation];
  return (
    <Pressable
      testID={testID}
      role="radio"
      aria-checked={selected}
      aria-busy={busy}
      accessibilityHint={hint}
      onPress={() => {
        // The haptic comes before the callback, so the press is felt before any work that the
        // callback starts.
        tap();
        onPress();
      }}
      style={{ width }}
    >
      <View style={[styles.frame, selected && styles.selectedFrame]}>
        {slide ? (
          <ThemeSlideImage slide={slide} style={{ aspectRatio }} />
        ) : (
          <View style={[styles.placeholder, { aspectRatio }]}>
            {busy ? <RainbowSpinner size={20} /> : <PlusIcon size={24} />}
          </View>
        )}
      </View>
      <AppText numberOfLines={1} style={[styles.label, selected && styles.selectedLabel]}>
        {label}
      </AppText>
    </Pressable>
  );
}

/**
 * The row doesn't grow, so it takes only the height of its cards in a column. The frame has a
 * border in both states and selection changes just its colour, so choosing a card doesn't shift
 * the layout.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, marginHorizontal: -EDGE },
  cards: { gap: GAP, paddingHorizontal: EDGE },
  frame: { padding: 2, borderWidth: 2, borderRadius: 16, borderColor: colors.line },
  selectedFrame: { borderColor: colors.brand },
  placeholder: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 12,
    borderColor: chevronColor,
  },
  label: {
    marginTop: 6,
    // The longest names need half of the gap beside a portrait card.
    marginHorizontal: -GAP / 2,
    maxWidth: '120%',
    fontFamily: fonts.bodyMedium,
    fontSize: 12,
    textAlign: 'center',
    color: colors.textSecondary,
  },
  selectedLabel: { color: colors.brand },
});
