/*
 * Draws the preview page: a header with the report's name and locations, then a card that shows
 * the state of the build. The build comes from the wizard, which starts it when the page is opened
 * from a step; the component only reads it, and starts it again when the retry button is pressed.
 * Without a text to show, the card falls back to the user's own prompt, marked as a sample.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { Markdown } from '@/ui/markdown/Markdown';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase, radii } from '@/ui/tokens/shape';
import { emptyStateStyles, groupLabelText, sectionTitle } from '@/ui/tokens/textStyles';
import { isBuilding } from '../schedules/reportBuildActivity';
import type { PreviewBuild } from '../sheet/usePreviewBuild';
import { TextButton } from '../TextButton';
import type { WizardState } from './useWizardForm';
import { sourceOptions } from './wizardForm';

/** The text of the report as the service would write it. */
export function WizardPreview({
  state: { form, draft, points },
  build,
}: {
  state: WizardState;
  build: PreviewBuild;
}) {
  const t = useT();
  const options = sourceOptions(t, points);
  // flatMap drops a source that has no matching option, since an empty array adds nothing, so
  // labels holds only texts that can be shown.
  const labels = form.sources.flatMap(
    (source) => options.find(({ value }) => value === source)?.label ?? [],
  );
  // One or two labels are written out, as in 'A and B' with a translated 'and'; three or more
  // become a count.
  const locations =
    labels.length < 3
      ? labels.join(` ${t('pulse.and')} `)
      : t('pulse.selectedLocationsCount', { count: labels.length });
  // The order of the tests in the card matters: a running build hides an older failure or text,
  // and a failure hides the text.
  return (
    <Private>
      <View style={styles.hero}>
        <AppText variant="caption" style={styles.light}>
          {locations}
        </AppText>
        <AppText variant="title" style={styles.light}>
          {form.name}
        </AppText>
        <AppText style={styles.light}>{t('pulse.reportPreviewLead', { locations })}</AppText>
      </View>
      <View style={styles.card}>
        {build.starting || isBuilding(build.preview) ? (
          <>
            <RainbowSpinner
              size={36}
              accessibilityLabel={t('common.loading')}
              style={styles.spinner}
            />
            <AppText style={emptyStateStyles.subtitle}>{t('pulse.reportPreviewPreparing')}</AppText>
          </>
        ) : build.failed ? (
          <>
            <AppText style={sectionTitle}>{t('notif.loadErrorTitle')}</AppText>
            <TextButton label={t('dash.retry')} onPress={() => void build.start(draft)} />
          </>
        ) : build.preview?.markdown ? (
          <Markdown>{build.preview.markdown}</Markdown>
        ) : (
          <>
            <AppText style={sectionTitle}>{t('pulse.reportPreviewSummary')}</AppText>
            <AppText>{form.report.prompt}</AppText>
            <AppText style={groupLabelText}>{t('pulse.reportPreviewSample')}</AppText>
          </>
        )}
      </View>
    </Private>
  );
}

const styles = StyleSheet.create({
  hero: { gap: 8, padding: 20, borderRadius: radii.card, backgroundColor: colors.widgetDark },
  light: { color: colors.splashInk },
  card: { ...cardBase, gap: 10, marginTop: 12, padding: 18 },
  spinner: { alignSelf: 'center' },
});
