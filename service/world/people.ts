import { randomUUID } from 'node:crypto';
import type { Person, World } from './records.ts';

export function createPerson(person: Partial<Person> & { created_at: string }): Person {
  return {
    id: randomUUID(),
    name: '',
    email: '',
    avatar: null,
    locale: null,
    is_support_team: false,
    agent_enabled: false,
    telegram: null,
    ...person,
  };
}

/** The account of an address; the first sign-in makes one. */
export function personByEmail(world: World, email: string, now: string): Person {
  const known = world.people.find((person) => person.email === email);
  if (known) return known;
  const person = createPerson({ email, created_at: now });
  world.people.push(person);
  return person;
}

export function hasOrganisations(world: World, person: Person): boolean {
  return world.organisations.some(({ members }) =>
    members.some(({ personId }) => personId === person.id),
  );
}

/** Where the client loads a person's photo, below the API base. */
export function avatarAddress(person: Person | undefined): string | null {
  return person?.avatar ? `/people/${person.id}/avatar?v=${person.avatar.bytes.length}` : null;
}
