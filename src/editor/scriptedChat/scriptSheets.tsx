/*
 * Contains the three sheets of the scripted editor: the versions with rollback, the two documents
 * of the last change one above the other, and the dashboards a widget is on. They keep no state;
 * the parent decides which is visible and supplies the data. The first entry of a list is treated
 * as the current one, so the order in which versions and dashboards arrive matters.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { LockIcon } from '@/ui/icons/icons';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { groupLabelText } from '@/ui/tokens/textStyles';
import { WidgetIsland } from '@/widgets/host/WidgetIsland';
import type { WidgetPlacements } from '../demo/demoDashboard';
import { confirmRollback } from '../widgetChat/VersionsSheet';
import { currentVersion, type ScriptedWidget, type ScriptVersion } from './script';

/**
 * Both are passed on to the Sheet through the rest props, so each sheet names only its own data.
 */
type Shown = { visible: boolean; onClose: () => void };

export function ScriptVersionsSheet({
  versions,
  onRollback,
  ...sheet
}: Shown & { versions: readonly ScriptVersion[]; onRollback: (v: number) => void }) {
  const t = useT();
  // Pressing a row only asks. The rollback and the closing of the sheet both sit in the callback
  // handed to confirmRollback, with the rollback first.
  function choose({ v, label }: ScriptVersion) {
    confirmRollback(v, label, () => {
      onRollback(v);
      sheet.onClose();
    });
  }
  // The first row is the current version, so pressing it just closes the sheet. Version numbers
  // can be keys because each new one is one higher than the last.
  return (
    <Sheet card title={t('editor.historyTitle')} {...sheet}>
      <SheetScroll contentContainerStyle={styles.page}>
        {versions.map((version, index) => (
          <SheetRow
            key={version.v}
            masked
            label={`v${version.v} · ${version.label}`}
            sub={index === 0 ? `${version.date} · ${t('editor.currentVersion')}` : version.date}
            selected={index === 0}
            onPress={index === 0 ? sheet.onClose : () => choose(version)}
          />
        ))}
        <AppText variant="caption" style={styles.label}>
          {t('editor.versionHintNote')}
        </AppText>
      </SheetScroll>
    </Sheet>
  );
}

export function ComparisonSheet({
  widget: { versions, html, beforeHtml, height },
  ...sheet
}: Shown & { widget: ScriptedWidget }) {
  const t = useT();
  // Numbers rise by one, so at version 4 the headings name 3 and 4. After a rollback the "before"
  // document is likewise the one shown just before it. With either document missing, the sheet has
  // a title but no content.
  const v = currentVersion(versions);
  return (
    <Sheet card title={t('editor.compareTitle')} {...sheet}>
      {html !== null && beforeHtml !== null && (
        <SheetScroll contentContainerStyle={styles.page}>
          <AppText style={[groupLabelText, styles.label]}>
            {t('editor.beforeVersion', { v: v - 1 })}
          </AppText>
          <WidgetIsland html={beforeHtml} height={height} />
          <AppText style={[groupLabelText, styles.label]}>
            {t('editor.afterVersion', { v })}
          </AppText>
          <WidgetIsland html={html} height={height} />
        </SheetScroll>
      )}
    </Sheet>
  );
}

export function PlacementsSheet({
  placements: { dashboards, restricted = 0 },
  ...sheet
}: Shown & { placements: WidgetPlacements }) {
  // The rows are for reading only: pressing any of them closes the sheet. They are keyed by
  // position, so two dashboards with the same name do not clash.
  const t = useT();
  return (
    <Sheet title={t('editor.wherePublished')} {...sheet}>
      {dashboards.map((name, index) => (
        <SheetRow
          key={index}
          masked
          label={name}
          sub={index === 0 ? t('editor.thisDashboard') : undefined}
          selected={index === 0}
          onPress={sheet.onClose}
        />
      ))}
      {restricted > 0 && (
        <View style={[styles.restricted, styles.label]}>
          <LockIcon size={13} color={colors.textTertiary} />
          <AppText variant="caption" style={styles.fill}>
            {t('editor.morePlacements', { n: restricted }) + t('editor.tailNoAccessApply')}
          </AppText>
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 20, paddingBottom: 40 },
  label: { marginTop: 16, marginBottom: 8 },
  restricted: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
});
