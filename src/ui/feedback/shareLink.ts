import { t } from '@/i18n/translate';
import { shareText } from '@/platform/system/share';
import { notifyFailed, notifySaved, notifySaveFailed } from './saveFeedback';

/** Offers a message with a link to other apps. A browser without a share sheet copies it, and the user is told so. */
export function shareLink(message: string) {
  shareText(message).then((outcome) => {
    if (outcome === 'copied') notifySaved(t('web.sheet.linkCopied'));
    if (outcome === 'copyFailed') notifyFailed(t('common.copyFailed'));
  }, notifySaveFailed);
}
