/*
 * Turns the table of names into the demo's recipients, with the key as both the id and the start
 * of the email. The list follows the order of the keys, and the demo automations pick people by
 * position, so a name inserted early changes who receives them.
 */
import type { PulseRecipient } from '../schedules/recipients';

const NAMES = {
  aliya: 'Алия',
  marat: 'Марат',
  dina: 'Дина',
  timur: 'Тимур',
  saule: 'Сауле',
  arman: 'Арман',
  olga: 'Ольга',
  nurlan: 'Нурлан',
  madina: 'Мадина',
  sergey: 'Сергей',
  zhanna: 'Жанна',
  ruslan: 'Руслан',
  kamila: 'Камила',
  erlan: 'Ерлан',
  irina: 'Ирина',
  aziz: 'Азиз',
  dana: 'Дана',
  pavel: 'Павел',
  asel: 'Асель',
  bolat: 'Болат',
  nigora: 'Нигора',
  denis: 'Денис',
  emre: 'Emre',
  leyla: 'Leyla',
};

export const PULSE_RECIPIENTS: readonly PulseRecipient[] = Object.entries(NAMES).map(
  ([id, name]) => ({ id, name, email: `${id}@example.com`, isYou: false }),
);
