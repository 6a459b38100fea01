/*
 * Shows nothing and answers false, which leaves the dialog to the caller.
 */
import type { ShowSystemDialog } from './dialog.types';

export const showSystemDialog: ShowSystemDialog = () => false;
