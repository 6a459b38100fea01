/*
 * Shows how the first build of a report is going. `BuildView` picks one of four bodies from the
 * build it is given: the failure with its buttons, the finished text, a button that opens the
 * finished report, or the list of steps. It keeps no state of its own; the build, the opening of
 * the report and the button actions all come in as props.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { Markdown } from '@/ui/markdown/Markdown';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { emptyStateStyles } from '@/ui/tokens/textStyles';
import logo from '../../../assets/pelmora-logo-symbol.png';
import type { PreviewBuild } from './usePreviewBuild';
import type { ReportOpening } from './useReportOpening';

/**
 * Kept in display order, because `Progress` compares each index with the current one. `BuildView`
 * passes 0, 1 or 2, so the last step is never shown as running: success replaces the whole list.
 */
const STEPS = ['schedule.check', 'schedule.prepare', 'schedule.build', 'schedule.store'] as const;

type Props = {
  build: PreviewBuild;
  /**
   * While its `pending` isn't null, the button for the finished report shows as loading.
   */
  opening: ReportOpening;
  /**
   * Disables the delete button only; the retry button follows `starting` of the build.
   */
  busy: boolean;
  onRetry: () => void;
  /** A schedule opens here until its first version succeeds, so it must be removable from here too. */
  onDelete?: () => void;
};

/** Takes the form's place while the first version of a report is built. */
export function BuildView({ build, opening, busy, onRetry, onDelete }: Props) {
  // `failure` may be missing even when `failed` is set; a general error text then takes its place.
  const { preview, failed, failure, starting } = build;
  const t = useT();
  const ready = preview?.status === 'succeeded';
  // Holds the text only for a finished report that has no presentation and whose markdown isn't
  // empty. Where that text is empty, the button appears, as it does for a presentation.
  const text = ready && !preview.draft.presentation_enabled && preview.markdown;
  // In the last branch, no preview yet means step 0, a pending one step 1, and any other status
  // that gets this far step 2.
  return (
    <SheetScroll contentContainerStyle={styles.content}>
      <Image source={logo} style={styles.logo} />
      <AppText role="heading" aria-live="polite" style={emptyStateStyles.title}>
        {t(ready ? 'schedule.ready' : failed ? 'schedule.failed' : 'schedule.building')}
      </AppText>
      {failed ? (
        <>
          <AppText style={emptyStateStyles.subtitle}>
            {failure ?? t('common.unexpectedError')}
          </AppText>
          <Button
            label={t('reportEditor.retry')}
            loading={starting}
            style={styles.block}
            onPress={onRetry}
          />
          {onDelete && (
            <Button
              variant="ghost"
              label={t('pulse.deleteReport')}
              disabled={busy}
              onPress={onDelete}
            />
          )}
        </>
      ) : text ? (
        <Private style={styles.block}>
          <Markdown>{text}</Markdown>
        </Private>
      ) : ready ? (
        <Button
          label={t('schedule.latest')}
          loading={opening.pending !== null}
          style={styles.block}
          onPress={() => void opening.open('latest')}
        />
      ) : (
        <Progress current={!preview ? 0 : preview.status === 'pending' ? 1 : 2} />
      )}
    </SheetScroll>
  );
}

/**
 * Steps before `current` get a tick, the current one a spinner, and later ones a dot and the
 * tertiary colour. With 1, 'schedule.check' is ticked, 'schedule.prepare' spins and the other two
 * wait.
 */
function Progress({ current }: { current: number }) {
  const t = useT();
  return (
    <>
      <AppText style={emptyStateStyles.subtitle}>{t('schedule.eta')}</AppText>
      <View style={[styles.block, styles.steps]}>
        {STEPS.map((step, index) => (
          <View key={step} aria-busy={index === current} style={styles.step}>
            <View style={styles.mark}>
              {index < current && <CheckIcon size={20} color={colors.ok} />}
              {index === current && <RainbowSpinner size={20} />}
              {index > current && <AppText style={styles.later}>·</AppText>}
            </View>
            <AppText variant="bodyMedium" style={index > current && styles.later}>
              {t(step)}
            </AppText>
          </View>
        ))}
      </View>
      <AppText style={[emptyStateStyles.subtitle, styles.block]}>
        {t('schedule.background')}
      </AppText>
    </>
  );
}

/**
 * The mark's width has room for the icons of 20, and with the minimum height of a step it keeps
 * labels and rows in place when a dot turns into a spinner and then a tick.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', gap: 10, padding: 24, paddingBottom: 72 },
  logo: { width: 50, height: 50, alignSelf: 'center', marginBottom: 8, borderRadius: 12 },
  block: { marginTop: 14 },
  steps: { ...cardBase, paddingHorizontal: 18, paddingVertical: 8 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 46 },
  mark: { width: 22, alignItems: 'center' },
  later: { color: colors.textTertiary },
});
