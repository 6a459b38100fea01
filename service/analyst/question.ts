/*
 * Reads a question by matching word stems, without regard to case or to which language the asker
 * uses. One function finds the topic, another the period, and a third tells whether a file is
 * wanted; they don't depend on one another.
 */
import { lastPeriod, requestedDays, shift, type RequestedPeriod } from '../figures/period.ts';

export const TOPICS = ['revenue', 'bestSellers', 'comparePoints', 'reviews'] as const;

export type Topic = (typeof TOPICS)[number];

/** Word stems in all six languages, the narrowest topic first. */
const STEMS: [Topic, RegExp][] = [
  ['reviews', /review|rating|отзыв|рейтинг|пікір|пикир|sharh|yorum/i],
  [
    'bestSellers',
    /best|dish|\btop\b|блюд|прода[её]тся|берут|топ|жақсы сат|жакшы сат|көп алын|ko.p (sot|ol)|çok sat/i,
  ],
  [
    'comparePoints',
    /location|points|точк|точек|кто сколько|нүкте|түйүн|объект|nuqta|lokasyon|şube/i,
  ],
  [
    'revenue',
    /revenue|sales|bill|check|выручк|продаж|чек|түсім|түшкөн|киреше|tushum|chek|ciro|fiş|adisyon/i,
  ],
];

/**
 * The first match wins, so "Which location has the best rating?" is about reviews, although it
 * also fits two later topics.
 */
export function topicOf(question: string): Topic | null {
  return STEMS.find(([, stems]) => stems.test(question))?.[0] ?? null;
}

/** The day or month that a question names; otherwise the last seven full days. */
export function periodOf(question: string, now: number): RequestedPeriod {
  const current = { target: null, start: null, end: null };
  const yesterday = lastPeriod('day', now);
  // Tested before today, so a question that mentions both days gets yesterday.
  if (/yesterday|вчера|кеше|кечээ|kecha|dün/i.test(question)) return yesterday;
  if (/today|сегодня|бүгін|бүгүн|bugun|bugün/i.test(question))
    return requestedDays('day', current, now);
  if (/month|месяц|айда|oyda|bu ay/i.test(question)) return requestedDays('month', current, now);
  // Both ends count: from the 14th to the 20th, six days apart, makes seven days.
  return { type: 'custom', start: shift(yesterday.end, -6), end: yesterday.end };
}

export const asksForFile = (question: string) =>
  /file|csv|excel|файл|таблиц|fayl|dosya/i.test(question);
