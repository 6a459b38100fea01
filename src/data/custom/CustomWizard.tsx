/*
 * Picks the wizard for a plugin and supplies the question asked before leaving one. Both the
 * screen and the sheet use the pair, so they behave alike.
 */
import { t } from '@/i18n/translate';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import type { CustomPlugin } from './customPlugins';
import { PgWizard } from './PgWizard';
import { SheetsWizard } from './SheetsWizard';
import type { WizardProps } from './useSourceWizard';

export function CustomWizard({ plugin, ...props }: WizardProps & { plugin: CustomPlugin }) {
  return plugin === 'pgext' ? <PgWizard {...props} /> : <SheetsWizard {...props} />;
}

/**
 * Returns nothing to wait for: `leave` is passed on as the action's handler and isn't called here.
 */
export function confirmLeaveWizard(leave: () => void) {
  confirmSheet({
    title: t('csrc.leaveTitle'),
    actions: [{ label: t('csrc.leave'), destructive: true, onPress: leave }],
  });
}
