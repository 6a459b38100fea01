import fs from 'node:fs';
import { LAYERS } from '../layers.ts';

/** `ui`, `looks` and the layers below `session` hold no data of a user. */
const FEATURES = LAYERS.slice(LAYERS.indexOf('session')).filter(
  (folder) => !['ui', 'looks'].includes(folder),
);

const sources = FEATURES.flatMap((folder) => fs.globSync(`src/${folder}/**/*.{ts,tsx}`))
  .filter((path) => !/\.test\.|testing|\/bundled\//.test(path))
  .map((path) => ({ path, text: fs.readFileSync(path, 'utf8') }));

/** A module-level variable, store or empty collection. */
const STATE =
  /^(?:export )?(?:let (\w+)|const (\w+)(?::.*)? =\s+(?:createStore[<(]|new (?:Map|Set)(?:<.*>)?\(\)|\[\];|\{\};))/gm;
/** Constants, and subscriptions, which their owners remove. */
const NOT_DATA = /^[A-Z_]+$|[lL]isteners$/;

test('module-level state is reset at logout, or says why not ("Survives logout: …")', () => {
  const undeclared = sources
    .filter(
      ({ text }) => !/onSessionReset\(|onHomescreenWidgetDataCleared\(|Survives logout:/.test(text),
    )
    .flatMap(({ path, text }) =>
      [...text.matchAll(STATE)]
        .map(([, variable, constant]) => variable ?? constant ?? '')
        .filter((name) => !NOT_DATA.test(name))
        .map((name) => `${path}: ${name}`),
    );
  expect(undeclared).toEqual([]);
});

test('features store values through `createPersisted`, which makes them choose a lifetime', () => {
  const raw = sources.filter(({ text }) => /storage\/(keyValue|choice)Store/.test(text));
  // These keep formats that installed clients have written, and each deals with a change of user itself.
  expect(raw.map(({ path }) => path.split('/').pop()).sort()).toEqual([
    'homescreenPins.ts',
    'lastDashboard.ts',
    'pushToken.ts',
    'savedOrg.ts',
  ]);
});
