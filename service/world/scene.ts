import { MAIN_WIDGETS } from '../widgets/catalogue.ts';
import type { Clock } from './clock.ts';
import { copyWidgets, createDashboard, placeEverywhere } from './dashboard.ts';
import type { Organisation, Person, Role, World } from './records.ts';
import { restaurantGroup } from './restaurantGroup.ts';
import { samplePeople } from './samplePeople.ts';
import { shopChain } from './shopChain.ts';

const ORGANISATIONS = { restaurants: restaurantGroup, shops: shopChain };

/** The sample data a test starts with; all of it by default. */
export type Scene = {
  /** Changes to the person who signs in. */
  user?: Partial<Person>;
  /** Both by default; an empty list for somebody who has yet to join one. */
  organisations?: (keyof typeof ORGANISATIONS)[];
  /** The user's role in the first organisation. */
  role?: Role;
  /** How many dashboards the first organisation has. */
  dashboards?: number;
  /** How many widgets its first dashboard shows for each type of period. */
  widgets?: number;
};

export type SceneData = { world: World; user: Person };

export function createScene(scene: Scene, clock: Clock): SceneData {
  const people = samplePeople(clock);
  const user = Object.assign(people.aigerim, scene.user);
  const organisations = (scene.organisations ?? ['restaurants', 'shops']).map((name) =>
    ORGANISATIONS[name](people, clock),
  );
  const [first] = organisations;
  if (first) fit(first, user, scene);
  return { world: { people: Object.values(people), organisations, requiredBuild: null }, user };
}

function fit(org: Organisation, user: Person, { role, dashboards, widgets }: Scene) {
  const member = org.members.find(({ personId }) => personId === user.id);
  if (member && role) member.role = role;
  const [main] = org.dashboards;
  if (!main) return;
  if (widgets !== undefined) {
    const names = Array.from(
      { length: widgets },
      (_, index) => MAIN_WIDGETS[index % MAIN_WIDGETS.length],
    );
    main.widgets = placeEverywhere(names.filter((name) => name !== undefined));
  }
  while (org.dashboards.length < (dashboards ?? 0)) {
    const number = org.dashboards.length + 1;
    const { created_at, created_by, point_ids, grants } = main;
    const given = { created_at, created_by, point_ids, grants: [...grants] };
    org.dashboards.push(
      createDashboard({
        ...given,
        id: `copy-${number}`,
        name: `Copy ${number}`,
        widgets: copyWidgets(main),
      }),
    );
  }
  org.dashboards.length = dashboards ?? org.dashboards.length;
}
