/*
 * Lists a widget's versions in a sheet and asks for a rollback to the chosen one. A press goes
 * from the row to choose, then to a confirmation sheet, and only its action calls onRollback,
 * inside the single-flight runner. The parent does the rollback and owns both the list and the
 * visibility; this component asks to be closed once the rollback has worked.
 */
import { Pressable, StyleSheet } from 'react-native';
import { t, useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import type { NumberedVersion } from '../widgetJob/widgetChatState';
import { surfacesLabel } from '../widgetJob/widgetJob';
import { formatVersionMetadata, versionSummary } from './versionTexts';

type Props = {
  visible: boolean;
  versions: readonly NumberedVersion[];
  /** Resolves with whether it worked. */
  onRollback: (version: NumberedVersion) => Promise<boolean>;
  onClose: () => void;
};

/**
 * Uses the imported t rather than the hook, because it runs from a press handler, where hooks are
 * not allowed. No onCancel is given, so dismissing the question starts no rollback.
 */
export function confirmRollback(v: number, label: string, onPress: () => void) {
  confirmSheet({
    title: t('editor.rollbackConfirmTitle', { v, label }),
    actions: [{ label: t('editor.rollbackAction'), onPress }],
  });
}

export function VersionsSheet({ visible, versions, onRollback, onClose }: Props) {
  const t = useT();
  // busy dims and disables every row, so no other version can be picked while a rollback is under
  // way.
  const [busy, run] = useSingleFlight();

  function choose(version: NumberedVersion) {
    // Going back to the current version would change nothing, so its press closes the sheet
    // without a question.
    if (version.is_current) return onClose();
    confirmRollback(
      version.v,
      versionSummary(version),
      () =>
        void run(async () => {
          // A result of false keeps the sheet open, so the user can try again or pick another
          // version.
          if (await onRollback(version)) onClose();
        }),
    );
  }

  return (
    <Sheet card title={t('editor.historyTitle')} visible={visible} onClose={onClose}>
      <SheetScroll contentContainerStyle={styles.list}>
        {versions.map((version) => (
          <VersionHistoryRow
            key={version.id}
            version={version}
            disabled={busy}
            onPress={() => choose(version)}
          />
        ))}
        {versions.length === 0 && <AppText variant="caption">{t('editor.liveNoVersions')}</AppText>}
      </SheetScroll>
    </Sheet>
  );
}

/**
 * Knows nothing of rollbacks: it gives the touch feedback and leaves the meaning of a press to
 * choose.
 */
function VersionHistoryRow({
  version,
  disabled,
  onPress,
}: {
  version: NumberedVersion;
  disabled: boolean;
  onPress: () => void;
}) {
  // useLocalized is a hook that takes the formatter and returns a function, which is then called
  // with the version. The three calls must run in every render, so none of them may move behind a
  // condition.
  const summary = useLocalized(versionSummary)(version);
  const metadata = useLocalized(formatVersionMetadata)(version);
  // A version can lack its affected surfaces; the formatter then gets an empty list.
  const surfaces = useLocalized(surfacesLabel)(version.affected_surfaces ?? []);
  // Marks the row in three ways: as selected for accessibility, with a coloured number and with a
  // check mark.
  const current = version.is_current;
  return (
    <Pressable
      role="button"
      {...selectedProps(current)}
      disabled={disabled}
      style={[styles.row, disabled && styles.dimmed]}
      onPress={() => {
        tap();
        onPress();
      }}
    >
      <Private style={styles.texts}>
        <AppText>
          <AppText style={[styles.number, current && styles.current]}>{`v${version.v} `}</AppText>
          {summary}
        </AppText>
        <AppText variant="caption">{metadata}</AppText>
        <AppText style={styles.surfaces}>{surfaces}</AppText>
      </Private>
      {current && <CheckIcon size={20} color={colors.brand} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 20, paddingTop: 8, paddingBottom: 40 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  dimmed: { opacity: 0.5 },
  texts: { flex: 1, gap: 3 },
  number: { fontFamily: fonts.bodyBold },
  current: { color: colors.brand },
  surfaces: { fontSize: 11, lineHeight: 15, color: colors.textTertiary },
});
