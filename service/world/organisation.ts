import type { Organisation } from './records.ts';

type Given = Pick<Organisation, 'id' | 'name' | 'country' | 'industry' | 'members'>;

/** An organisation with what is given, and nothing else in it yet. */
export function createOrganisation(given: Given & Partial<Organisation>): Organisation {
  return {
    about: null,
    logo: null,
    points: [],
    dashboards: [],
    folders: [],
    trade: null,
    ...given,
  };
}
