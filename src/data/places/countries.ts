/*
 * Helps to show and search countries: it checks codes, builds flags, filters by text and finds the
 * country to preselect. Codes may come in either case for checks and flags, but preselection needs
 * upper-case codes in the list.
 */
import type { GeoCountry } from '@/api/organisation/geo';
import { searched } from '@/lib/searchText';

const FLAG_LETTER_A = 0x1f1e6;

export function isCountryCode(code: unknown): code is string {
  return typeof code === 'string' && /^[a-z]{2}$/i.test(code);
}

/**
 * Shifts each letter into the Unicode block of flag letters: 'fr' gives offsets 5 and 17, so
 * U+1F1EB and U+1F1F7. Anything but two Latin letters gives an empty text.
 */
export function flagEmoji(code: string): string {
  if (!isCountryCode(code)) return '';
  const letters = [...code.toUpperCase()].map((letter) => letter.charCodeAt(0) - 'A'.charCodeAt(0));
  return String.fromCodePoint(...letters.map((letter) => FLAG_LETTER_A + letter));
}

/** Those that start with the query or have it as their code, then those that contain it. */
export function filterCountries(countries: GeoCountry[], query: string): GeoCountry[] {
  const wanted = comparable(query);
  if (!wanted) return countries;
  const leads = ({ code, name }: GeoCountry) =>
    comparable(name).startsWith(wanted) || code.toLowerCase() === wanted;
  // Leaves out the leading ones, so that no country appears twice.
  const others = countries.filter(
    (country) => !leads(country) && comparable(country.name).includes(wanted),
  );
  return [...countries.filter(leads), ...others];
}

/** The first candidate that is in the list. */
export function pickInitialCountry(
  countries: GeoCountry[],
  candidates: (string | null | undefined)[],
): string | null {
  // Only the candidates are upper-cased. A missing one stays undefined and matches no country.
  const codes = candidates.map((candidate) => candidate?.toUpperCase());
  return codes.find((candidate) => countries.some(({ code }) => code === candidate)) ?? null;
}

function comparable(text: string): string {
  return searched(text.trim()).replaceAll('ё', 'е');
}
