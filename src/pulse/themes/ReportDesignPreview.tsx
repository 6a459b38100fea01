/*
 * Shows the sample slides of a report design, laid out by orientation. Landscape slides stack in a
 * vertical list whose scroll position is handed to RestoringSheetScroll, and a press opens one in
 * a viewer. Portrait slides fill a horizontal pager with one page per slide, plus a row of dots
 * and a counter. The pager measures itself first and derives the page width and picture height
 * from that, while one index, set by swipes and by dot presses, drives both the dots and the
 * counter.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ReportTheme } from '@/api/assistant/reportThemes';
import { useT } from '@/i18n/translate';
import { FullScrollView } from '@/platform/input/scrollView';
import type { ScrollViewHandle } from '@/platform/input/scrollView.types';
import { AppText } from '@/ui/text/AppText';
import { chevronColor, colors } from '@/ui/tokens/colors';
import { disc } from '@/ui/tokens/shape';
import type { ReportSettings } from '../schedules/automation';
import { RestoringSheetScroll, type ScrollMemory } from '../sheet/parts/RestoringSheetScroll';
import { themeSlides, type ThemeSlide } from './reportThemes';
import { ThemeSlideImage, ThemeSlideViewer } from './ThemeSlideImage';

/**
 * The scroll memory matters to the landscape list only; the portrait pager isn't given it and
 * starts at its first slide on each mount.
 */
type Props = ScrollMemory & { settings: ReportSettings; customTheme?: ReportTheme };

/** Sample slides in the chosen theme and orientation. */
export function ReportDesignPreview({ settings, customTheme, ...scroll }: Props) {
  // customTheme counts only when the settings hold a themeId; otherwise the slides come from the
  // preset.
  const slides = themeSlides(settings, settings.orientation, customTheme);
  return settings.orientation === 'landscape' ? (
    <SlideList slides={slides} {...scroll} />
  ) : (
    <SlidePager slides={slides} />
  );
}

/**
 * Each slide is a button that opens it in the viewer. The index serves as key because a ThemeSlide
 * has no id of its own.
 */
function SlideList({ slides, ...scroll }: ScrollMemory & { slides: ThemeSlide[] }) {
  const t = useT();
  // Holds the slide itself, not its index, so the open viewer keeps its picture even if the list
  // changes. Null means closed, and the viewer is then unmounted.
  const [zoomed, setZoomed] = useState<ThemeSlide | null>(null);
  return (
    <>
      <RestoringSheetScroll {...scroll} contentContainerStyle={styles.list}>
        {slides.map((slide, index) => (
          <Pressable
            key={index}
            role="button"
            aria-label={t('notif.storyPage', { current: index + 1, total: slides.length })}
            onPress={() => setZoomed(slide)}
          >
            <ThemeSlideImage slide={slide} style={styles.wide} />
          </Pressable>
        ))}
      </RestoringSheetScroll>
      {zoomed && <ThemeSlideViewer slide={zoomed} onClose={() => setZoomed(null)} />}
    </>
  );
}

/**
 * Pages are exactly as wide as the measured view, which is what lets a page index and a scroll
 * offset be turned into each other.
 */
function SlidePager({ slides }: { slides: ThemeSlide[] }) {
  const t = useT();
  const pager = useRef<ScrollViewHandle>(null);
  // Zero until the first onLayout, so the first render has pages without size.
  const [view, setView] = useState({ width: 0, height: 0 });
  const [current, setCurrent] = useState(0);
  // The largest 9:16 picture that leaves 86 of the height for the rest of the column and 40 of the
  // width for margins. A view of 390 by 700 gives min(614, 622.2) = 614, and so a width of about
  // 345. Before layout both terms are negative, and the outer max turns them into 0.
  const height = Math.max(0, Math.min(view.height - 86, ((view.width - 40) * 16) / 9));

  // Sets the index itself and doesn't wait for onMomentumScrollEnd, which answers swipes. The
  // swipe handler divides the offset by the page width and rounds, so an offset of 781 on 390-wide
  // pages still gives index 2.
  function show(index: number) {
    setCurrent(index);
    // Page 2 of a 390-wide view starts at x = 780. The jump isn't animated, so the dots and the
    // page change together.
    pager.current?.scrollTo({ x: index * view.width, animated: false });
  }

  return (
    <View style={styles.pager} onLayout={({ nativeEvent }) => setView(nativeEvent.layout)}>
      <FullScrollView
        ref={pager}
        horizontal
        pagingEnabled
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        onMomentumScrollEnd={({ nativeEvent }) =>
          setCurrent(Math.round(nativeEvent.contentOffset.x / view.width))
        }
      >
        {slides.map((slide, index) => (
          <View key={index} style={[styles.centred, { width: view.width, height }]}>
            <ThemeSlideImage
              slide={slide}
              style={{ height, width: (height * 9) / 16, borderRadius: 14 }}
            />
          </View>
        ))}
      </FullScrollView>
      <View role="tablist" style={styles.dots}>
        {slides.map((_, index) => (
          <Pressable
            key={index}
            role="tab"
            aria-selected={index === current}
            aria-label={t('notif.storyPage', { current: index + 1, total: slides.length })}
            onPress={() => show(index)}
            style={[styles.centred, disc(44)]}
          >
            <View style={[styles.dot, index === current && styles.currentDot]} />
          </Pressable>
        ))}
      </View>
      <AppText
        variant="caption"
        tabular
        style={styles.counter}
      >{`${current + 1} / ${slides.length}`}</AppText>
    </View>
  );
}

/**
 * The list's pictures take the full width and get their height from the ratio: in a 390-wide list,
 * the padding of 20 on both sides leaves 350, hence a height of about 197.
 */
const styles = StyleSheet.create({
  list: { gap: 12, padding: 20, paddingTop: 8, paddingBottom: 48 },
  wide: { aspectRatio: 16 / 9 },
  pager: { flex: 1, paddingTop: 4, paddingBottom: 22 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  dot: { ...disc(6), backgroundColor: chevronColor },
  currentDot: { width: 20, backgroundColor: colors.brand },
  counter: { textAlign: 'center' },
});
