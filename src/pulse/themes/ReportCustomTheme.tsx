/*
 * Takes the user through ordering a custom theme, with the phase in custom choosing the view: the
 * form, a failure, the finished slides, or a skeleton for whatever remains. Logo, wishes and phase
 * all belong to the caller's state object, so nothing is lost when one view replaces another. The
 * links under a result or a failure both call startOver.
 */
import { Image, ScrollView, StyleSheet } from 'react-native';
import type { ReportTheme } from '@/api/assistant/reportThemes';
import { useT } from '@/i18n/translate';
import { FullScrollView } from '@/platform/input/scrollView';
import { Private } from '@/ui/feedback/Private';
import { notifyFailed, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { ChevronRightIcon, PlusIcon } from '@/ui/icons/icons';
import { GroupFooter, GroupLabel, InsetGroup } from '@/ui/lists/InsetGroup';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { chevronColor } from '@/ui/tokens/colors';
import { emptyStateStyles } from '@/ui/tokens/textStyles';
import { Field } from '../sheet/parts/Field';
import { PressableRow } from '../sheet/parts/PressableRow';
import { TextButton } from '../TextButton';
import { pickReportLogo, ReportLogoTooLargeError } from './reportLogo';
import { customThemeSlides } from './reportThemes';
import { ThemeSlideImage } from './ThemeSlideImage';
import type { CustomThemeState } from './useCustomReportTheme';

/**
 * Shared by skeletons and real slides, so the strip keeps its size when the previews replace the
 * placeholders.
 */
const SLIDE = { width: 180, height: 320, borderRadius: 14 };
const GAP = 12;

type Props = { custom: CustomThemeState; enabled: boolean };

/** Orders a theme from a logo and a few wishes, and shows what came of it. */
export function ReportCustomTheme({ custom, enabled }: Props) {
  const t = useT();
  const { phase, shown, startOver } = custom;
  if (phase === 'form') return <ThemeForm custom={custom} enabled={enabled} />;
  // Without a theme to go back to, shown && leaves the link out and the general error text is
  // used. The || also replaces an empty error message, which ?? would let through.
  if (phase === 'failed') {
    return (
      <Outcome
        title={t('schedule.themeFailed')}
        text={shown?.error_message || t('common.unexpectedError')}
        link={shown && t('schedule.themeEdit')}
        onLink={startOver}
      />
    );
  }
  // A ready phase that has no theme yet falls through to the skeleton below.
  if (phase === 'ready' && shown) {
    return (
      <>
        <Previews theme={shown} />
        <Outcome
          title={shown.name || t('schedule.customTheme')}
          text={shown.note}
          link={t('schedule.themeNew')}
          onLink={startOver}
        />
      </>
    );
  }
  // Four placeholders in a strip that can't be scrolled. The explanation beneath them appears only
  // while building, so in other phases the skeleton stands alone.
  return (
    <>
      <ScrollView
        testID="report-theme-skeleton"
        horizontal
        scrollEnabled={false}
        style={styles.strip}
        contentContainerStyle={styles.slides}
      >
        {[0, 1, 2, 3].map((index) => (
          <Skeleton key={index} {...SLIDE} />
        ))}
      </ScrollView>
      {phase === 'building' && (
        <Outcome title={t('schedule.themeBuilding')} text={t('schedule.themeBuildingHint')} />
      )}
    </>
  );
}

/**
 * While submitting, both inputs are locked so that they keep matching what was sent. The enabled
 * flag locks only the logo row.
 */
function ThemeForm({ custom: { logo, setLogo, request, setRequest, submitting }, enabled }: Props) {
  const t = useT();

  function pickLogo() {
    // An empty result leaves the present logo as it is. A logo that is too large gets its own
    // message, and other errors go through the general save failure.
    pickReportLogo().then(
      (picked) => picked && setLogo(picked),
      (error: unknown) =>
        error instanceof ReportLogoTooLargeError
          ? notifyFailed(t('schedule.themeLogoTooLarge'))
          : notifySaveFailed(error),
    );
  }

  return (
    <>
      <GroupLabel>{t('schedule.themeLogo')}</GroupLabel>
      <InsetGroup variant="card">
        <PressableRow
          label={t(logo ? 'schedule.themeLogoReplace' : 'schedule.themeLogoPick')}
          caption={t('schedule.themeLogoHint')}
          leading={
            <Private style={[styles.logoFrame, !logo && styles.dashed]}>
              {logo ? (
                <Image
                  testID="report-theme-logo"
                  source={{ uri: logo.uri }}
                  resizeMode="contain"
                  style={styles.logo}
                />
              ) : (
                <PlusIcon />
              )}
            </Private>
          }
          control={{ disabled: submitting || !enabled }}
          onPress={pickLogo}
        >
          <ChevronRightIcon size={16} color={chevronColor} />
        </PressableRow>
      </InsetGroup>
      <GroupLabel>{t('schedule.themeRequest')}</GroupLabel>
      <Field
        multiline
        label={t('schedule.themeRequest')}
        placeholder={t('schedule.themeRequestPlaceholder')}
        maxLength={600}
        readOnly={submitting}
        value={request}
        onChangeText={setRequest}
        style={styles.request}
      />
      <GroupFooter>{t('schedule.themeRequestHint')}</GroupFooter>
    </>
  );
}

function Previews({ theme }: { theme: ReportTheme }) {
  const t = useT();
  // The strip asks for portrait slides, in line with the upright 180 by 320 frame. Its snap
  // interval is slide width plus gap, 180 + 12 = 192, so each stop brings the next slide to the
  // same place; without the gap, every stop would be off by another 12.
  const slides = customThemeSlides(theme.id, 'portrait', theme);
  return (
    <Private>
      <FullScrollView
        testID="report-theme-previews"
        horizontal
        snapToInterval={SLIDE.width + GAP}
        tabIndex={0}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.slides}
      >
        {slides.map((slide, index) => (
          <ThemeSlideImage
            key={index}
            accessible
            role="img"
            aria-label={t('notif.storyPage', { current: index + 1, total: slides.length })}
            slide={slide}
            style={SLIDE}
          />
        ))}
      </FullScrollView>
    </Private>
  );
}

/**
 * Heading, text and link shared by the building, ready and failed views. Empty text renders
 * nothing, and the link needs both a label and a handler, so the building view simply passes
 * neither.
 */
function Outcome({
  title,
  text,
  link,
  onLink,
}: {
  title: string;
  text?: string | null;
  link?: string;
  onLink?: () => void;
}) {
  return (
    <Private style={styles.outcome}>
      <AppText role="heading" style={emptyStateStyles.title}>
        {title}
      </AppText>
      {text ? <AppText style={emptyStateStyles.subtitle}>{text}</AppText> : null}
      {link && onLink && <TextButton label={link} onPress={onLink} />}
    </Private>
  );
}

/**
 * The strip's margin of -20 stretches it past its container on both sides, and the padding of 20
 * inside moves the first slide back in line. Change the two together, or the slides no longer line
 * up with the content around them.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -20 },
  slides: { gap: GAP, paddingHorizontal: 20 },
  outcome: { alignItems: 'center', gap: 8, marginTop: 28 },
  logoFrame: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
  dashed: { borderWidth: 1, borderStyle: 'dashed', borderColor: chevronColor },
  logo: { width: 40, height: 40 },
  request: { minHeight: 120, lineHeight: 22 },
});
