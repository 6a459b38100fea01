import { randomUUID } from 'node:crypto';
import type { WidgetSurface } from '../../../src/api/dashboards/period.ts';
import type { WidgetVersion } from '../../../src/api/dashboards/widgetVersions.ts';
import { notFound } from '../../http/failure.ts';
import { route } from '../../http/routes.ts';
import { say, type Phrase } from '../../language.ts';
import type { Group, Service } from '../../service.ts';
import { dashboardOf } from '../../world/access.ts';
import type { PlacedWidget, WidgetEdit } from '../../world/records.ts';
import { widgetOf } from '../dashboards/widgets.ts';

type Request = { text: string; personId: string; at: string; surfaces: WidgetSurface[] };

type Version = { id: string; at: string; edit?: WidgetEdit; summary: Phrase; request?: Request };

const FIRST = {
  ru: 'Первая версия',
  kk: 'Бірінші нұсқа',
  ky: 'Биринчи версия',
  uz: 'Birinchi versiya',
  en: 'First version',
  tr: 'İlk sürüm',
};
const FROM_EDITOR = {
  ru: 'Изменён в редакторе дашборда',
  kk: 'Дашборд редакторында өзгертілді',
  ky: 'Дашборд редакторунда өзгөртүлдү',
  uz: 'Dashbord muharririda oʻzgartirildi',
  en: 'Changed in the dashboard editor',
  tr: 'Pano düzenleyicisinde değiştirildi',
};
const SUGGESTIONS = [
  {
    ru: 'Сделай карточку тёмной',
    kk: 'Карточканы күңгірт ет',
    ky: 'Карточканы күңүрт кыл',
    uz: 'Kartochkani toʻq qil',
    en: 'Make it dark',
    tr: 'Kartı koyu yap',
  },
  {
    ru: 'Сделай карточку светлой',
    kk: 'Карточканы ашық түсті ет',
    ky: 'Карточканы ачык түстүү кыл',
    uz: 'Kartochkani och rangli qil',
    en: 'Make it light',
    tr: 'Kartı açık renk yap',
  },
  {
    ru: 'Назови «Главное за день»',
    kk: '«Күннің бастысы» деп ата',
    ky: '«Күндүн башкысы» деп ата',
    uz: '«Kunning asosiysi» deb nomla',
    en: 'Call it “Today at a glance”',
    tr: 'Adını “Günün özeti” yap',
  },
];

/** Each widget's versions, oldest first. Edits made by other groups are noticed by their `version_id`. */
export function versionLog({ clock }: Service) {
  const byWidget = new Map<string, Version[]>();

  function of({ id, version_id, edit }: PlacedWidget): Version[] {
    const versions = byWidget.get(id) ?? [];
    byWidget.set(id, versions);
    if (!versions.some((version) => version.id === version_id))
      versions.push({
        id: version_id,
        at: clock.iso(),
        edit,
        summary: versions.length > 0 ? FROM_EDITOR : FIRST,
      });
    return versions;
  }

  /** Applies the edit as a new version; without one the widget is new. */
  function save(widget: PlacedWidget, summary: Phrase, request: Request, edit?: WidgetEdit) {
    const earlier = edit ? of(widget) : [];
    widget.version_id = randomUUID();
    widget.edit = { ...widget.edit, ...edit };
    byWidget.set(widget.id, [
      ...earlier,
      { id: widget.version_id, at: clock.iso(), edit: widget.edit, summary, request },
    ]);
  }

  return { of, save };
}

const PATH = '/orgs/:org/dashboards/:dash/widgets/:widget/versions';

export const widgetVersions: Group = ({ world, stateOf }) => [
  route(`GET ${PATH}`, (call) => {
    const { dashboard } = dashboardOf(world, call, 'regular');
    const widget = widgetOf(dashboard, call.param('widget'));
    return stateOf(versionLog)
      .of(widget)
      .toReversed()
      .map(({ id, at, summary, request }) => ({
        id,
        is_current: id === widget.version_id,
        change_summary: say(summary, call.language),
        source: request ? 'agent' : 'editor',
        created_at: at,
        author_name: world.people.find(
          (person) => person.id === (request?.personId ?? dashboard.created_by),
        )?.name,
        affected_surfaces: request?.surfaces,
        request_text: request?.text,
        request_created_at: request?.at,
        duration_ms: request && Date.parse(at) - Date.parse(request.at),
        edit_suggestions: SUGGESTIONS.map((phrase) => say(phrase, call.language)),
      })) satisfies WidgetVersion[];
  }),

  route(`POST ${PATH}/:version/rollback`, (call) => {
    const widget = widgetOf(dashboardOf(world, call, 'regular').dashboard, call.param('widget'));
    const version = stateOf(versionLog)
      .of(widget)
      .find(({ id }) => id === call.param('version'));
    if (!version) throw notFound('WIDGET_VERSION_NOT_FOUND');
    widget.version_id = version.id;
    widget.edit = version.edit;
  }),
];
