/*
 * Defines a remembered entry and supplies the samples with which one organisation's memory starts.
 * The samples are dated back from the clock and built anew on each call, so a caller may change
 * the list it gets.
 */
import type { UploadedFile } from '../../http/routes.ts';
import type { Clock } from '../../world/clock.ts';
import type { Name } from '../../world/names.ts';

export type StoredMemory = {
  id: string;
  text: Name;
  created_at: string;
  /** Absent on what the agent remembered by itself. */
  authorId?: string;
  /**
   * Its bytes are what the file route sends; replies about the entry carry just the name, size and
   * type.
   */
  file?: UploadedFile;
};

const PRICES = 'item,unit,price\nlamb,kg,3900\nbeef,kg,3400\nrice,kg,780\nflour,kg,260\n';

export function sampleMemory(clock: Clock): StoredMemory[] {
  // Takes fractions as well: 0.01 days is 0.24 hours, or about 14 minutes.
  const daysAgo = (days: number) => clock.ago({ hours: 24 * days });
  // Newest first, the order that remember continues by adding at the front; nothing sorts the list
  // later. The first entry has no author, so its reply names none.
  return [
    {
      id: 'banquets',
      created_at: daysAgo(0.01),
      text: {
        ru: 'Банкеты от 20 гостей не учитываем в среднем чеке: они его сильно искажают.',
        en: 'Banquets of 20 guests or more are left out of the average bill: they distort it.',
      },
    },
    {
      id: 'purchasing',
      created_at: daysAgo(1),
      authorId: 'daniyar',
      text: {
        ru: 'Закупками в Алматы на самом деле занимается Елена, хотя в кассе указан управляющий.',
        en: 'Elena really does the purchasing in Almaty, although the register names the manager.',
      },
    },
    {
      id: 'prices',
      created_at: daysAgo(5),
      authorId: 'elena',
      text: {
        ru: 'С поставщиком мяса и круп цены зафиксированы на полгода.',
        en: 'Prices with the meat and grain supplier are fixed for six months.',
      },
      file: { name: 'prices.csv', type: 'text/csv', bytes: Buffer.from(PRICES) },
    },
    {
      id: 'cleaning',
      created_at: daysAgo(44),
      authorId: 'aigerim',
      text: {
        ru: 'В первый понедельник месяца рестораны открываются в 14:00: санитарный день.',
        en: 'On the first Monday of the month the restaurants open at 14:00, after a deep clean.',
      },
    },
  ];
}
