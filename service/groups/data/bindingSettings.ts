/*
 * Reads and changes an existing binding: its settings, the tabs of its spreadsheet and the state
 * of its schema. Each route finds the binding through the sourceBindings store, and the writing
 * ones change that object in place. fieldsOf is the one description of which settings a binding
 * has: reading sends it, and saving walks through it to decide which of the sent values to take. A
 * new setting therefore has to appear there before it can be saved.
 */
import type {
  BindingSchema,
  connections,
  SettingsField,
} from '../../../src/api/data/connections.ts';
import { Fields } from '../../http/fields.ts';
import { route, type Reply } from '../../http/routes.ts';
import { say, type Language, type Phrase } from '../../language.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import { placeOf } from '../../world/places.ts';
import type { Organisation } from '../../world/records.ts';
import type { Binding } from './binding.ts';
import { checkAccess } from './checkAccess.ts';
import { sourceBindings } from './sourceBindings.ts';

const BINDING = '/orgs/:org/connections/:plugin/bindings/:binding';

/** A binding's settings, a spreadsheet's tabs and a database's schema. */
export const bindingSettings: Group = ({ world, stateOf }) => {
  const bindings = stateOf(sourceBindings);
  return [
    route(`GET ${BINDING}/settings`, (call) => {
      const fields = fieldsOf(bindings.named(call), membershipOf(world, call).org, call.language);
      return { fields } satisfies Reply<typeof connections.settings>;
    }),

    route(`PUT ${BINDING}/settings`, (call) => {
      const binding = bindings.named(call);
      const [credentials, config] = [call.body.record('credentials'), call.body.record('config')];
      // Both records are checked before anything is written, so a refused value leaves the binding
      // as it was.
      checkAccess(binding.system, credentials);
      checkAccess(binding.system, config);
      // Walks through the known fields, not the sent ones, so a key that fieldsOf doesn't list is
      // ignored.
      for (const { key, kind, secure, editable } of fieldsOf(
        binding,
        membershipOf(world, call).org,
        call.language,
      )) {
        const value = (kind === 'credential' ? credentials : config).optional(key);
        // A null value leaves the old one in place, and read-only fields such as city or tables
        // are skipped even when sent.
        if (value === null || !editable) continue;
        // A secret is never put into the values. Since it has passed checkAccess by now, sending
        // one clears the problem of the binding instead.
        if (secure) binding.problem = null;
        else binding.values.set(key, value);
      }
    }),

    route(`GET ${BINDING}/sheet-tabs`, (call) => {
      const { system, tables } = bindings.named(call);
      return { editable: system.custom === 'gsheets', tables } satisfies Reply<
        typeof connections.sheetTabs
      >;
    }),

    route(`PUT ${BINDING}/sheet-tabs`, (call) => {
      const binding = bindings.named(call);
      // The sent list replaces the old one entirely, so a tab that isn't sent is dropped.
      binding.tables = call.body.list('tables').map((sent) => {
        const table = new Fields(sent);
        const name = table.text('name');
        // Without a header row in the request, the tab of the same name keeps its old one; a new
        // name has none to take over. The old list is still readable here, because the assignment
        // happens after the whole map is done.
        const header_row = table.has('header_row')
          ? table.number('header_row')
          : binding.tables.find((old) => old.name === name)?.header_row;
        return { name, header_row, description: table.filled('description') };
      });
    }),

    route(
      'GET /orgs/:org/connections/:binding/schema',
      (call) => bindings.named(call).schema satisfies BindingSchema,
    ),

    route('POST /orgs/:org/connections/:binding/schema/resolve', (call) => {
      const binding = bindings.named(call);
      const keeps = call.body.oneOf('action', ['accept_additive', 'keep_pinned']) === 'keep_pinned';
      // Pinning keeps the listed changes and only marks the schema; accepting empties the list.
      binding.schema = keeps
        ? { ...binding.schema, state: 'pinned' }
        : { state: 'current', changes: [] };
      return binding.schema satisfies BindingSchema;
    }),
  ];
};

function fieldsOf(
  { system, values, tables, pointId }: Binding,
  org: Organisation,
  language: Language,
): SettingsField[] {
  // The own settings come last and override the defaults, the value included. Secrets aren't in
  // the values, so a secure field goes out with a null value, and has_value tells that one exists.
  const field = (key: string, label: Phrase, own: Partial<SettingsField> = {}): SettingsField => ({
    key,
    label: say(label, language),
    kind: 'text',
    secure: false,
    editable: true,
    required: true,
    value: values.get(key) ?? null,
    has_value: true,
    ...own,
  });
  // These systems have a single read-only field, the city of the binding's point, so saving
  // settings stores nothing for them. An unknown point or city gives a null value.
  if (system.geo) {
    const place = placeOf(org.points.find(({ id }) => id === pointId)?.city_id ?? null);
    return [
      field(
        'city',
        { ru: 'Город', kk: 'Қала', ky: 'Шаар', uz: 'Shahar', en: 'City', tr: 'Şehir' },
        { editable: false, value: place ? say(place.name, language) : null },
      ),
    ];
  }
  const fields = [
    field(
      'title',
      { ru: 'Название', kk: 'Атауы', ky: 'Аталышы', uz: 'Nomi', en: 'Name', tr: 'Ad' },
      { required: false },
    ),
    ...(system.credentials ?? []).map(({ key, label, secure = false }) =>
      field(key, label, { kind: 'credential', secure }),
    ),
  ];
  // Its kind stays text, so saving reads it from config and not from credentials.
  if (system.link) fields.push(field(system.link.key, system.link.label));
  if (system.custom !== 'gsheets') return fields;
  // Both extra fields are for display: the tabs Plan and Budget show as "Plan, Budget" and are
  // changed through the sheet-tabs route.
  return [
    ...fields,
    field(
      'url',
      { ru: 'Ссылка', kk: 'Сілтеме', ky: 'Шилтеме', uz: 'Havola', en: 'Link', tr: 'Bağlantı' },
      { editable: false },
    ),
    field(
      'tables',
      {
        ru: 'Вкладки',
        kk: 'Қойындылар',
        ky: 'Өтмөктөр',
        uz: 'Varaqlar',
        en: 'Tabs',
        tr: 'Sekmeler',
      },
      { editable: false, value: tables.map(({ name }) => name).join(', ') },
    ),
  ];
}
