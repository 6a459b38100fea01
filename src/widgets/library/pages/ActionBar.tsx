/*
 * Chooses the footer for a previewed item: remove, ask a manager, connect or add. The checks run
 * in that order and the first match wins, so an added widget can be removed even while one of its
 * sources is missing. Adding and removing both go through `actions`, whose `busy` flag holds back
 * either button.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { canManageOperationalData } from '@/lib/roles';
import { useCurrentOrgObject } from '@/session/currentOrg';
import { SheetFooter, SheetFooterBar } from '@/ui/sheet/SheetFooter';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { isAvailable, type LibraryItem } from '../libraryItem';
import type { useLibraryActions } from '../useLibraryActions';

type Props = {
  item: LibraryItem;
  actions: ReturnType<typeof useLibraryActions>;
  onConnect: () => void;
};

/** The one thing that can be done with the previewed item. */
export function ActionBar({ item, actions, onConnect }: Props) {
  const t = useT();
  // Read before the early returns, because hooks must run in the same order on each render.
  const canConnect = canManageOperationalData(useCurrentOrgObject()?.role);
  const { busy } = actions;
  if (actions.added.has(item.key)) {
    return (
      <SheetFooter
        variant="ghost"
        haptic={false}
        label={t('editor.removeFromDashboard')}
        loading={busy}
        onPress={() => actions.remove(item)}
      />
    );
  }
  if (!isAvailable(item) && !canConnect) {
    return (
      <SheetFooterBar>
        <AppText style={styles.note}>{t('mng.src.askManager')}</AppText>
      </SheetFooterBar>
    );
  }
  // A user who may not connect sources has already been answered above.
  if (!isAvailable(item)) {
    return <SheetFooter haptic={false} label={t('dashEditor.lib.connect')} onPress={onConnect} />;
  }
  // A hidden item belongs to the dashboard being edited, so it is restored rather than added,
  // through the same call.
  const label = item.hidden
    ? t(busy ? 'editor.restoringToDashboard' : 'editor.restoreToDashboard')
    : t(busy ? 'editor.addingToDashboard' : 'editor.addToDashboard');
  return (
    <SheetFooter haptic={false} label={label} disabled={busy} onPress={() => actions.add(item)} />
  );
}

const styles = StyleSheet.create({
  note: { textAlign: 'center', lineHeight: 21, color: colors.textSecondary },
});
