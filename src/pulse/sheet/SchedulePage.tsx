/*
 * Draws the current page of the schedule form and the footer that belongs to it. The page name
 * selects the body, and edits flow back through the form's change functions into the shared draft
 * as they are made. The footer therefore has nothing to commit on most subpages and just returns
 * to the root, while on the root it saves or starts a build. Scroll positions go into a map owned
 * by the parent, so a page can reopen where it was left.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { ReportAvatarEditor } from '../avatar/ReportAvatarEditor';
import { deliveryLabel } from '../schedules/labels';
import { TextButton } from '../TextButton';
import { customThemeAction } from '../themes/customThemeAction';
import { ReportCustomTheme } from '../themes/ReportCustomTheme';
import { ReportDesignPreview } from '../themes/ReportDesignPreview';
import type { CustomThemeState } from '../themes/useCustomReportTheme';
import { PointsPage } from './pages/PointsPage';
import { RecipientsPage } from './pages/RecipientsPage';
import { RootPage } from './pages/RootPage';
import type { SheetPage } from './pages/sheetPage';
import { TimePage } from './pages/TimePage';
import { FormFooter } from './parts/FormFooter';
import { RestoringSheetScroll } from './parts/RestoringSheetScroll';
import type { ScheduleSheetProps } from './sheetProps';
import type { ReportOpening } from './useReportOpening';
import type { ScheduleForm } from './useScheduleForm';

type Props = {
  page: SheetPage;
  sheet: ScheduleSheetProps;
  form: ScheduleForm;
  custom: CustomThemeState;
  opening: ReportOpening;
  /** How far each page was scrolled when it was left. */
  offsets: Map<SheetPage, number>;
  /**
   * False holds back the Done button of the avatar page; other pages' footers don't read it.
   */
  avatarValid: boolean;
  onAvatarValidity: (valid: boolean) => void;
  onNavigate: (page: SheetPage) => void;
};

/** One page of the schedule sheet, with its footer. */
export function SchedulePage(props: Props) {
  const { page, sheet, form, custom, opening, offsets, onNavigate } = props;
  const { draft, change } = form;
  // Passed to whichever component scrolls the page. A page that hasn't been scrolled yet has no
  // entry, so its initial offset is undefined.
  const scroll = {
    initialScrollY: offsets.get(page),
    // The map is mutated without setting state, so frequent scroll events don't render the sheet.
    // The void drops the map that set returns.
    onScrollY: (y: number) => void offsets.set(page, y),
  };
  // The example does its own scrolling, so it takes the scroll props directly and must stay
  // outside the shared scroll view. Returning here also leaves out the footer and the access
  // warning; the sheet's own back control leads to the root.
  if (page === 'example')
    return (
      <ReportDesignPreview settings={draft.report} customTheme={custom.selectedTheme} {...scroll} />
    );

  return (
    <>
      <RestoringSheetScroll {...scroll} contentContainerStyle={styles.content}>
        {page === 'root' && (
          <RootPage
            sheet={sheet}
            form={form}
            custom={custom}
            opening={opening}
            onNavigate={onNavigate}
          />
        )}
        {page === 'data' && (
          <PointsPage
            points={sheet.points ?? []}
            chosen={draft.pointIds}
            onChange={(pointIds) => change({ pointIds })}
          />
        )}
        {page === 'time' && <TimePage report={draft.report} onChange={form.changeReport} />}
        {page === 'recipients' && (
          <RecipientsPage
            recipients={sheet.recipients}
            eligible={form.eligible}
            chosen={draft.recipientIds}
            onChange={(recipientIds) => change({ recipientIds })}
          />
        )}
        {page === 'avatar' && (
          <ReportAvatarEditor
            value={draft.avatar}
            name={draft.name}
            onChange={(avatar) => change({ avatar })}
            onValidityChange={props.onAvatarValidity}
          />
        )}
        {page === 'theme' && (
          <ReportCustomTheme custom={custom} enabled={sheet.visible && !form.busy} />
        )}
        <View style={styles.checking}>
          {form.eligibilityStatus === 'loading' && <RainbowSpinner size={20} />}
        </View>
      </RestoringSheetScroll>
      <EligibilityProblem form={form} />
      <Footer {...props} />
    </>
  );
}

/** Says why the form can't be sent. It stays above the footer, as the end of the page is usually out of sight. */
function EligibilityProblem({ form }: { form: ScheduleForm }) {
  const t = useT();
  const failed = form.eligibilityStatus === 'error';
  // A failed check comes first: it offers a retry even if access is also reported missing. While
  // the check is loading, a spinner at the end of the page stands for it, and this shows only if
  // access is reported missing.
  if (!failed && !form.missingAccess) return null;
  return (
    <View role="alert" aria-live="polite" style={styles.problem}>
      {failed ? (
        <TextButton label={t('pulse.retryRecipientAccess')} onPress={form.retryEligibility} />
      ) : (
        <AppText style={styles.missing}>{t('pulse.recipientMissingAccess')}</AppText>
      )}
    </View>
  );
}

/**
 * Chooses the main button by page first and by mode second, so the saving and creating buttons
 * can't appear on a subpage.
 */
function Footer({ page, sheet, form, custom, avatarValid, onNavigate }: Props) {
  const t = useT();
  const { busy, valid, draft } = form;
  const done = () => onNavigate('root');

  function chooseTheme(themeId: string) {
    // A report uses either a custom theme or a preset, so setting one clears the other in the same
    // change. The root page does the reverse when a preset is picked.
    form.changeReport({ themeId, themePreset: null });
    done();
  }

  if (page === 'theme') {
    // The helper decides what the button does from the custom theme's state and the id now in the
    // draft. It returns a text key as label, which is translated after the spread so that the
    // translation wins.
    const action = customThemeAction(custom, draft.report.themeId, chooseTheme, done);
    return <FormFooter {...action} label={t(action.label)} />;
  }
  // Done only navigates, as the page has already written its edits to the draft. It waits while
  // the form is busy, and on the avatar page also while the avatar is invalid.
  if (page !== 'root')
    return (
      <FormFooter
        label={t('common.done')}
        disabled={busy || (page === 'avatar' && !avatarValid)}
        onPress={done}
      />
    );
  // Editing needs a real change before it can save, so an untouched valid schedule keeps the
  // button disabled. Creating needs validity alone, since accepting the initial values is a
  // legitimate choice, and it starts a build instead of saving directly.
  return sheet.mode === 'edit' ? (
    <FormFooter
      label={t('schedule.save')}
      caption={t('schedule.future')}
      haptic={false}
      disabled={busy || !valid || !form.changed}
      onPress={() => void form.save()}
    />
  ) : (
    <FormFooter
      label={t('schedule.create')}
      caption={deliveryLabel(t, draft.report)}
      haptic={sheet.onPreview !== undefined}
      disabled={busy || !valid}
      onPress={form.startBuild}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingTop: 8, paddingBottom: 8 },
  checking: { alignItems: 'center', justifyContent: 'center', minHeight: 40 },
  problem: { alignItems: 'center', paddingTop: 8, paddingHorizontal: 20 },
  missing: { fontSize: 13, textAlign: 'center', color: colors.bad },
});
