/*
 * Shows the history of a deck's versions in a modal and offers the way back to an earlier one.
 * `ChangesSheet` mounts `VersionHistory` only while a revision is selected. Inside, the pills
 * switch the shown revision locally, and everything else is derived from it: the list of changes,
 * the caption and the target of the restore button. A restore goes through a confirmation to
 * `onRestore`, and the sheet closes only if that succeeds.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View, Pressable } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ReportEditorVersion } from '@/api/assistant/reportEditor';
import type { NotificationAttachment } from '@/api/assistant/reports';
import { useT } from '@/i18n/translate';
import { ownColors } from '@/platform/display/ownColors';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { radii } from '@/ui/tokens/shape';
import { ViewerButton } from '../../viewer/ViewerButton';
import { viewerColors } from '../../viewer/viewerColors';
import { ViewerHeader } from '../../viewer/ViewerHeader';
import { ViewerModal } from '../../viewer/ViewerModal';
import { ViewerStatusBar } from '../../viewer/ViewerStatusBar';
import { ChangeLead } from './ChangeLead';
import { ChangeTexts } from './ChangeTexts';

type Props = {
  versions: ReportEditorVersion[];
  /** The revision to open at; null closes the sheet. */
  selected: number | null;
  /**
   * The revision that the deck is at now.
   */
  current: number;
  busy: boolean;
  error: string | null;
  attachment: NotificationAttachment;
  onClose: () => void;
  /**
   * Gets the revision to go back to, and whether this undoes the current version. Resolves with
   * whether it worked.
   */
  onRestore: (revision: number, undo: boolean) => Promise<boolean>;
};

/** Every version's changes, with a way back to an earlier one. */
export function ChangesSheet({ selected, ...props }: Props) {
  // The key remounts the history when another revision is selected; without it, the `useState`
  // inside would keep the earlier choice.
  return (
    <ViewerModal animation="slide" onBack={props.onClose}>
      {selected !== null && <VersionHistory key={selected} selected={selected} {...props} />}
    </ViewerModal>
  );
}

function VersionHistory(props: Props & { selected: number }) {
  const { versions, current, busy, error, attachment, onClose, onRestore } = props;
  const t = useT();
  const insets = useSafeAreaInsets();
  const [shownRevision, setShownRevision] = useState(props.selected);
  // `error` comes from outside and may be older than this sheet, so it is shown only after a
  // restore was tried here.
  const [restoreTried, setRestoreTried] = useState(false);
  // A revision without an entry in `versions` is shown as revision 1 with no changes, which brings
  // up the text for the original.
  const shown = versions.find(({ revision }) => revision === shownRevision) ?? {
    revision: 1,
    changes: [],
  };
  const isCurrent = shown.revision === current;
  // With the deck at revision 4, showing 4 offers an undo to 3, and showing 2 offers a restore of
  // 2. At revision 1 the target is 0, and the button is left out below.
  const target = isCurrent ? current - 1 : shown.revision;

  // On failure the sheet stays open, so that the error can be read above the button.
  async function restore() {
    setRestoreTried(true);
    if (await onRestore(target, isCurrent)) onClose();
  }

  // The action keeps the `target` and `isCurrent` of the render in which the button was pressed,
  // so what gets restored matches what was on show then.
  function confirmRestore() {
    confirmSheet({
      title: t('editor.restoreConfirm'),
      actions: [
        { label: t('editor.rollbackAction'), destructive: true, onPress: () => void restore() },
      ],
    });
  }

  return (
    <View
      style={[styles.root, { paddingTop: insets.top, paddingBottom: Math.max(20, insets.bottom) }]}
    >
      <ViewerStatusBar />
      <ViewerHeader
        title={t('reportEditor.changes')}
        closeLabel={t('notif.storyClose')}
        onClose={onClose}
      />
      <ScrollView
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        style={styles.pillRow}
        contentContainerStyle={styles.pills}
      >
        {versions.map(({ revision }) => {
          // Compares with `shown`, not with `shownRevision`, so the marked pill agrees with the
          // list even when the fallback above is in use.
          const isShown = revision === shown.revision;
          return (
            <Pressable
              key={revision}
              role="tab"
              aria-selected={isShown}
              onPress={() => {
                // Pressing the pill that is already shown gives no haptic.
                if (!isShown) tap();
                setShownRevision(revision);
              }}
              style={[styles.pill, isShown && styles.shownPill]}
            >
              <AppText style={[styles.pillLabel, isShown && styles.shownLabel]}>
                {t('reportEditor.version', { n: revision })}
              </AppText>
            </Pressable>
          );
        })}
      </ScrollView>
      <ScrollView contentContainerStyle={styles.list}>
        <AppText style={styles.caption}>
          {isCurrent ? t('reportEditor.current') : t('reportEditor.version', { n: shown.revision })}
        </AppText>
        {shown.changes.map((change, index) => (
          <Private key={`${shown.revision}-${index}`} style={styles.change}>
            <ChangeLead
              change={change}
              revision={shown.revision}
              attachment={attachment}
              longSide={84}
            />
            <ChangeTexts title={change.title} description={change.description} />
          </Private>
        ))}
        {shown.changes.length === 0 && (
          <AppText style={styles.original}>{t('reportEditor.original')}</AppText>
        )}
      </ScrollView>
      {restoreTried && error && <AppText style={styles.error}>{error}</AppText>}
      {target >= 1 && (
        <ViewerButton
          disabled={busy}
          onPress={confirmRestore}
          style={[styles.restore, busy && styles.disabled]}
        >
          <AppText style={styles.restoreLabel}>
            {t(isCurrent ? 'reportEditor.undo' : 'reportEditor.restore')}
          </AppText>
        </ViewerButton>
      )}
    </View>
  );
}

/**
 * `pillRow` switches growing and shrinking off because a `ScrollView` does both by default, and
 * the row of pills would otherwise share the column's height with the list.
 */
const styles = StyleSheet.create({
  root: { ...ownColors, flex: 1, backgroundColor: viewerColors.bg },
  pillRow: { flexGrow: 0, flexShrink: 0 },
  pills: { gap: 8, paddingHorizontal: 20, paddingVertical: 4 },
  pill: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: radii.pill,
    backgroundColor: viewerColors.surface,
  },
  shownPill: { backgroundColor: viewerColors.accentSoft },
  pillLabel: { fontFamily: fonts.bodyMedium, fontSize: 14, color: viewerColors.muted },
  shownLabel: { color: viewerColors.accent },
  list: { gap: 18, padding: 20 },
  caption: { fontSize: 13, color: viewerColors.muted },
  change: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  original: { color: viewerColors.text },
  error: {
    marginHorizontal: 20,
    marginBottom: 12,
    fontSize: 13,
    lineHeight: 19,
    color: viewerColors.bad,
  },
  restore: {
    minHeight: 52,
    marginHorizontal: 20,
    borderRadius: radii.button,
    backgroundColor: viewerColors.accent,
  },
  disabled: { opacity: 0.5 },
  restoreLabel: { fontFamily: fonts.bodySemi, color: viewerColors.bg },
});
