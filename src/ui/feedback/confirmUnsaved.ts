import { t } from '@/i18n/translate';
import { confirmSheet } from './confirmSheet';

/** Asks what to do with unsaved edits; without `onSave` they can only be discarded or kept. */
export function confirmUnsaved({
  onSave,
  onDiscard,
}: {
  onSave?: () => void;
  onDiscard: () => void;
}) {
  const discard = { label: t('dash.discardChanges'), destructive: true, onPress: onDiscard };
  confirmSheet({
    title: t('common.discardTitle'),
    actions: onSave ? [{ label: t('dash.saveChanges'), onPress: onSave }, discard] : [discard],
  });
}
