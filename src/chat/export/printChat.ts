import { t } from '@/i18n/translate';
import { twoDigits } from '@/lib/calendar/twoDigits';
import { printHtml } from '@/platform/files/print';
import type { ExportPair } from './exportPairs';
import { PDF_ASSETS } from './pdfAssets';
import { coverTitle, pdfHtml, type PdfDocumentInfo } from './pdfHtml';

/** The PDF's URI, or null where the browser's print dialog has taken over. */
export async function printChat(
  pairs: readonly ExportPair[],
  info: Omit<PdfDocumentInfo, 'stamp'>,
) {
  const now = new Date();
  const stamp = [now.getDate(), now.getMonth() + 1, now.getFullYear()].map(twoDigits).join('.');
  const labels = {
    kicker: t('chat.pdfKicker'),
    questions: t('chat.pdfQuestions', { n: pairs.length }),
    assistant: t('chat.pdfAssistant'),
  };
  return printHtml(
    pdfHtml(pairs, { ...info, stamp }, labels, PDF_ASSETS),
    coverTitle(info.chatTitle),
  );
}
