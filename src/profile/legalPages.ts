import { unexpectedErrorMessage } from '@/api/errors';
import { getLocale } from '@/i18n/locale';
import { links } from '@/platform/system/links';
import { buildSettings } from '@/platform/version/buildSettings';
import { notifyFailed } from '@/ui/feedback/saveFeedback';

const legalBase = () =>
  buildSettings.legalBase || (buildSettings.linkHost && `https://${buildSettings.linkHost}`);

/** Without a host the address would lead a browser back to this client. */
export const hasLegalPages = () => legalBase() !== '';

/** The service's page of that name in the interface language: Turkish readers get the English text. */
export function legalPageUrl(page: string): string {
  const locale = getLocale();
  const edition = locale === 'en' || locale === 'tr' ? '/en' : '';
  return `${legalBase()}${edition}/${page}?lang=${locale}`;
}

export async function openLegalPage(page: string): Promise<void> {
  if (!(await links.open(legalPageUrl(page)))) notifyFailed(unexpectedErrorMessage(), 'bar');
}
