/*
 * Shows the sheet in which a report schedule is created or edited, and fills it with a loading or
 * error pane, the view of a begun build, or one page of the form. The outer component picks a key
 * per opening, and the inner one holds what belongs to that opening: the current page, scroll
 * offsets, avatar validity and the closing menu. Pages and footer work on the one draft from the
 * form hook, so edits survive moving between pages. A close attempt goes through a menu that
 * saves, discards or stays.
 */
import { useState } from 'react';
import type { TextKey } from '@/i18n/dictionary';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { PageSheetTransition } from '@/ui/sheet/paging/PageSheetTransition';
import { ReportActionSheet, type ActionSheetMenu } from '@/ui/sheet/ReportActionSheet';
import { Sheet } from '@/ui/sheet/Sheet';
import { colors } from '@/ui/tokens/colors';
import { StatusPane } from '../StatusPane';
import { useCustomReportTheme } from '../themes/useCustomReportTheme';
import { BuildView } from './BuildView';
import type { SheetPage } from './pages/sheetPage';
import { SchedulePage } from './SchedulePage';
import type { ScheduleSheetProps } from './sheetProps';
import { useReportOpening } from './useReportOpening';
import { formName } from './useScheduleDraft';
import { useScheduleForm } from './useScheduleForm';

const TITLES: Record<SheetPage, TextKey> = {
  root: 'schedule.title',
  data: 'schedule.locations',
  time: 'schedule.when',
  recipients: 'pulse.recipients',
  avatar: 'pulse.scheduleAvatar',
  example: 'schedule.example',
  theme: 'schedule.customTheme',
};

/** Creates or edits a report schedule. */
export function ReportScheduleSheet(props: ScheduleSheetProps) {
  // A schedule that arrives after loading is the same opening.
  const subject = props.loadStatus ? '' : `${props.mode}:${props.initialAutomation?.id ?? 'new'}`;
  // A new key remounts the inner component, so its page, offsets, menu and form state start
  // afresh. Editing a schedule with id 7 gives the subject "edit:7"; creating without an initial
  // schedule gives "create:new".
  return <OpenedSheet key={useOpeningKey(props.visible, subject)} {...props} />;
}

function OpenedSheet(props: ScheduleSheetProps) {
  const { visible, mode, loadStatus = 'ready', onClose } = props;
  const t = useT();
  const form = useScheduleForm(props);
  const { build, draft } = form;
  const custom = useCustomReportTheme({
    formName: formName(props),
    // Opened on its build, the sheet shows no form, whose kept input has to wait on.
    visible: visible && !props.initialPreview,
    selectedId: draft.report.themeId,
    initialId: form.baseline.report.themeId,
  });
  const opening = useReportOpening(props.onOpenReport, build.preview?.notification_id);
  const [page, setPage] = useState<SheetPage>('root');
  // One map lives as long as this opening and is changed in place, so recording a scroll position
  // causes no render.
  const [offsets] = useState(() => new Map<SheetPage, number>());
  // Kept here because the avatar page reports it while the footer and the closing menu read it,
  // and the menu can open when that page is gone.
  const [avatarValid, setAvatarValid] = useState(true);
  const [menu, setMenu] = useState<ActionSheetMenu | null>(null);
  const save = useStableCallback(form.save);

  function askBeforeClosing() {
    // A running request or a menu already open swallows the attempt, so the menu is never replaced
    // under the user's finger.
    if (form.busy || menu) return;
    // The menu is a snapshot: its labels, disabled flag and handlers come from the render that
    // opened it and aren't rebuilt when the form changes.
    setMenu({
      title: t('schedule.discardTitle'),
      cancel: t('schedule.keepEditing'),
      actions: [
        {
          label: t('schedule.save'),
          disabled: !form.valid || !avatarValid,
          onPress: () => void save(),
        },
        { label: t('schedule.discard'), destructive: true, onPress: onClose },
      ],
    });
  }

  // A begun build hides the form, and from then on changes count as unsaved only while the draft
  // is unsent.
  const showsForm = loadStatus === 'ready' && !build.begun;
  // The service never took the draft, so this sheet holds its only copy.
  const unsent = build.failed && !build.preview;
  // Undefined on the root page, which has nothing to go back to. An unsent draft takes precedence
  // over this: there, going back forgets the build, which brings the form back.
  const backToRoot = showsForm && page !== 'root' ? () => setPage('root') : undefined;
  return (
    <Sheet
      card
      visible={visible}
      name="report_schedule"
      title={t(page === 'root' && mode === 'create' ? 'pulse.newReport' : TITLES[page])}
      backgroundColor={colors.bg}
      scaleApp={props.scaleApp}
      modalHost={props.reportHost}
      contentPanning={page !== 'example' && page !== 'time'}
      dirty={(showsForm || unsent) && form.changed}
      onCloseAttempt={askBeforeClosing}
      onBack={unsent ? build.forget : backToRoot}
      onClose={onClose}
      onDismissed={props.onDismissed}
    >
      {loadStatus !== 'ready' ? (
        <StatusPane
          failed={loadStatus === 'error'}
          message={t('common.unexpectedError')}
          onRetry={props.onRetryLoad ?? onClose}
        />
      ) : build.begun ? (
        <BuildView
          build={build}
          opening={opening}
          busy={form.busy}
          onRetry={form.startBuild}
          onDelete={props.onDelete}
        />
      ) : (
        <PageSheetTransition pageKey={page} direction={page === 'root' ? 'backward' : 'forward'}>
          <SchedulePage
            page={page}
            sheet={props}
            form={form}
            custom={custom}
            opening={opening}
            offsets={offsets}
            avatarValid={avatarValid}
            onAvatarValidity={setAvatarValid}
            onNavigate={setPage}
          />
        </PageSheetTransition>
      )}
      <ReportActionSheet menu={menu} onClose={() => setMenu(null)} />
    </Sheet>
  );
}
