/*
 * Serves the choice of countries and towns from the shared place data, without storing anything.
 * The two lookup routes take their language from the `lang` query, while `/cities/` turns a chosen
 * candidate into an id and a name in the language of the call.
 */
import type { CityRecord } from '../../../src/api/organisation/cities.ts';
import type { GeoCountry, geo } from '../../../src/api/organisation/geo.ts';
import { notFound } from '../../http/failure.ts';
import { route, type Reply } from '../../http/routes.ts';
import { requestLanguage, say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { countriesIn, findPlaces, placeOf } from '../../world/places.ts';

/** Countries and towns to choose from. */
export const places: Group = () => [
  route(
    'GET /geo/countries',
    ({ query }) => countriesIn(requestLanguage(query.get('lang') ?? '')) satisfies GeoCountry[],
  ),

  route('GET /geo/places', ({ query }) => {
    const language = requestLanguage(query.get('lang') ?? '');
    const found = findPlaces(query.get('country') ?? '', query.get('q') ?? '', language);
    // With 120 matches and a limit of 50, offset 50 ends at 100 and gives `next_offset` 100. The
    // next page would end at 150, so `slice` stops at the last match and `next_offset` is null,
    // which tells the client to stop.
    const offset = Number(query.get('offset') ?? 0);
    const end = offset + Number(query.get('limit') ?? 50);
    return {
      items: found.slice(offset, end),
      next_offset: end < found.length ? end : null,
    } satisfies Reply<typeof geo.places>;
  }),

  route('POST /cities/', ({ body, language }) => {
    const place = placeOf(body.text('candidate_id'));
    if (!place) throw notFound('CITY_NOT_FOUND');
    return { id: place.id, name: say(place.name, language) } satisfies CityRecord;
  }),
];
