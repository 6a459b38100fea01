/*
 * Supplies the people whom the sample organisations share and turns them into memberships.
 * createScene makes the people once, changes the one who signs in, and then hands them to the
 * organisation builders, which call memberOf; the changes must come first because memberOf copies
 * the id and the joining date.
 */
import type { Clock } from './clock.ts';
import { createPerson } from './people.ts';
import type { Member, Person, Role } from './records.ts';

export type SamplePeople = ReturnType<typeof samplePeople>;

/** The people of the sample organisations; each can sign in and sees what their role allows. */
export function samplePeople(clock: Clock) {
  // The extra fields are spread last and so win over the defaults. The email is built from the id
  // argument, so an id given in `more` would not alter it.
  const person = (id: string, name: string, days: number, more: Partial<Person> = {}) =>
    createPerson({
      id,
      name,
      email: `${id}@mindal.example`,
      created_at: clock.ago({ hours: days * 24 }),
      ...more,
    });
  // The keys are what the organisation builders destructure, and their order becomes the order of
  // people in the world.
  return {
    aigerim: person('aigerim', 'Aigerim Sadykova', 412, {
      telegram: 'aigerim_s',
      agent_enabled: true,
    }),
    daniyar: person('daniyar', 'Daniyar Omarov', 405, { agent_enabled: true }),
    elena: person('elena', 'Elena Kim', 288, { agent_enabled: true }),
    azamat: person('azamat', 'Azamat Bekov', 131),
    nilufar: person('nilufar', 'Nilufar Karimova', 96),
    sofia: person('sofia', 'Sofia Petrenko', 40),
    marina: person('marina', 'Marina Volkova', 500, { is_support_team: true, agent_enabled: true }),
    serik: person('serik', 'Serik Abenov', 220),
    zhanna: person('zhanna', 'Zhanna Lee', 210),
  };
}

/** A membership, last seen so many hours ago. */
export function memberOf(person: Person, role: Role, hours: number, clock: Clock): Member {
  return {
    personId: person.id,
    role,
    name: null,
    joined_at: person.created_at,
    last_seen_at: clock.ago({ hours }),
  };
}
