import { extForMime } from '@/composer/attachments/fileTypes';
import { t } from '@/i18n/translate';

/** "photo-1.png": a picked photo has no name of its own. */
export function photoUploadName(n: number, mime?: string): string {
  return `${t('chat.photoName', { n }).replace(/\.[a-z\d]+$/i, '')}.${extForMime(mime) ?? 'jpg'}`;
}
