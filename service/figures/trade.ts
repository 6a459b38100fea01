import type { Phrase } from '../language.ts';

/** The inputs of one organisation's sample figures: menu, venues and traffic. Money is in tenge. */

export type Good = {
  name: Phrase;
  group: string;
  price: number;
  cost: number;
  /** How often it is ordered, against the others. */
  weight: number;
};

export type Venue = {
  pointId: string;
  name: string;
  /** Checks on an average day. */
  checks: number;
  opens: number;
  closes: number;
  delivery: number;
  pickup: number;
  rating: number;
  rentADay: number;
  staff: string[];
};

export type StockItem = {
  name: Phrase;
  unit: Phrase;
  aDay: number;
  /** Delivered by a contract, so it never runs low. */
  onContract?: true;
};

export type Quote = { stars: number; author: string; text: Phrase };

export type Trade = {
  /** The word for its customers. */
  guests: Phrase;
  groups: { id: string; name: Phrase }[];
  goods: Good[];
  venues: Venue[];
  /** From Monday to Sunday, around 1. */
  weekdays: number[];
  /** How busy each hour from midnight is on working days and at the weekend. */
  hours: { working: number[]; weekend: number[] };
  itemsPerCheck: number;
  guestsPerCheck: number;
  stock: StockItem[];
  quotes: Quote[];
};
