import { say, type Language, type Phrase } from '../../language.ts';

export const TEXTS = {
  whichToAdd: {
    ru: 'Какой виджет добавить?',
    kk: 'Қай виджетті қосайын?',
    ky: 'Кайсы виджетти кошоюн?',
    uz: 'Qaysi vidjetni qo‘shay?',
    en: 'Which widget should I add?',
    tr: 'Hangi widget’ı ekleyeyim?',
  },
  whichToChange: {
    ru: 'Какой виджет изменить?',
    kk: 'Қай виджетті өзгертейін?',
    ky: 'Кайсы виджетти өзгөртөйүн?',
    uz: 'Qaysi vidjetni o‘zgartiray?',
    en: 'Which widget should I change?',
    tr: 'Hangi widget’ı değiştireyim?',
  },
  published: { ru: 'Изменения опубликованы', en: 'The changes are published' },
  unchanged: {
    ru: 'Не нашёл такого виджета, дашборд остался прежним.',
    en: 'I found no such widget, so the dashboard is unchanged.',
  },
  stopped: { ru: 'Задача остановлена', en: 'The task was stopped' },
  baseline: { ru: 'Исходное состояние', en: 'Initial state' },
  manual: { ru: 'Изменено вручную', en: 'Changed by hand' },
  rollback: { ru: 'Восстановлена прежняя версия', en: 'An earlier version was restored' },
  created: { ru: 'Виджет добавлен на дашборд', en: 'The widget was added to the dashboard' },
  archived: { ru: 'Виджет убран с дашборда', en: 'The widget was removed from the dashboard' },
  restored: { ru: 'Виджет возвращён на дашборд', en: 'The widget is back on the dashboard' },
  updated: { ru: 'Виджет обновлён', en: 'The widget was updated' },
  renamed: { ru: 'Изменён заголовок', en: 'The title was changed' },
  restyled: {
    ru: 'Изменены фон и цвета карточки',
    en: 'The card’s background and colours were changed',
  },
  conflict: {
    ru: 'Дашборд уже изменился. Откройте историю заново.',
    en: 'The dashboard has changed meanwhile. Open the history again.',
  },
} satisfies Record<string, Phrase>;

/** The client reads the stage from the first words. */
export const PLANNING_LINES: Phrase[] = [
  { ru: 'Разбираю запрос', en: 'Understanding the request', tr: 'Soruyu anlıyorum' },
  { ru: 'Определяю виджеты', en: 'Working out the widgets', tr: 'Hangi widget’lar gerekli' },
  { ru: 'Сверяю цифры', en: 'Checking the numbers', tr: 'Sayıları doğruluyorum' },
];

/** The answer to any question about a dashboard. */
export function dashboardAnswer(titles: string[], points: number, language: Language): string {
  const list = titles
    .slice(0, 5)
    .map((title) => `- ${title}`)
    .join('\n');
  return say(
    {
      ru: `Цифры считаются по **закрытым чекам** за выбранный период, без возвратов. Точек в расчёте: ${points}. Так устроены:\n\n${list}`,
      en: `The numbers come from **closed receipts** of the selected period, without refunds. Locations included: ${points}. This holds for:\n\n${list}`,
    },
    language,
  );
}
