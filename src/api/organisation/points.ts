/*
 * Lists, creates, edits and removes an organisation's points of sale. The changes all rely on
 * `list`: `create` looks there for a point already made, `update` for the fields to start from,
 * and `remove` for a point that is still there. `fieldsOf` cuts a record down to the three fields
 * that a save sends.
 */
import { changeNewest, type Send } from '../changeNewest';
import { api } from '../client';
import { deleteListed } from '../deleteListed';
import { path } from '../path';
import { id, listOf, shape, text, textOrNull } from '../reply';
import { isSameText } from '../sameText';
import { ifShown, sendOnce, type Identified } from '../sendOnce';

export type PointRecord = {
  id: string;
  name: string;
  city: string;
  city_id: string;
  city_region?: string | null;
  country?: string | null;
  currency?: string | null;
};

const readPoint = shape<PointRecord>({
  id,
  name: text,
  city: text,
  city_id: text,
  city_region: textOrNull,
  country: textOrNull,
  currency: textOrNull,
});

export type PointFields = { name: string; city_id: string | null; currency: string };

/**
 * A point without a currency is given KZT, so an edit that keeps this field also saves KZT.
 */
const fieldsOf = ({ name, city_id, currency }: PointRecord): PointFields => ({
  name,
  city_id,
  currency: currency ?? 'KZT',
});

/** An organisation's points of sale. */
export const points = {
  // `send` can be replaced so that `update` reads the list through the sender that `changeNewest`
  // hands it.
  list: (org: string, send: Send = api) => send(path`/orgs/${org}/points`).then(listOf(readPoint)),

  create: (org: string, body: PointFields, before?: Identified[]) =>
    sendOnce({
      kind: 'point',
      key: [org, body],
      before: ifShown(before),
      look: () => points.list(org),
      // With a null `city_id` in the body, the candidate's city is compared with itself, so the
      // name alone decides. Otherwise a point of the same name in another city is not a match.
      find: (added) =>
        added.find(
          ({ name, city_id }) =>
            isSameText(name, body.name) && city_id === (body.city_id ?? city_id),
        ),
      send: () => api(path`/orgs/${org}/points`, { method: 'POST', body }).then(readPoint),
    }),

  /** The service takes all fields at once. A point that is gone by now has no newest state. */
  update: (
    org: string,
    point: string,
    change: (newest: PointFields | undefined) => PointFields,
  ) => {
    const url = path`/orgs/${org}/points/${point}`;
    return changeNewest<PointFields | undefined, unknown>({
      url,
      async read(send) {
        // The newest state is picked out of the whole list; if the point is missing there,
        // `change` receives undefined and must still return all fields.
        const newest = (await points.list(org, send)).find((one) => one.id === point);
        return newest && fieldsOf(newest);
      },
      change,
      save: (body, send) => send(url, { method: 'PATCH', body }),
    });
  },

  remove: (org: string, point: string) =>
    deleteListed(path`/orgs/${org}/points/${point}`, point, () => points.list(org)),
};
