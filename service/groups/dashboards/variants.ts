/*
 * Lists the alternative designs of a dashboard widget, renders one as a preview and makes one the
 * widget's own. Each route resolves the dashboard, the widget and its design state through
 * subjectOf; the two that name a version go on through variantOf, which answers 404 when it is
 * unknown. The state lives in the designChoices store, which the widget list in widgets.ts reads
 * too, so a selection here changes the design drawn there.
 */
import type { VariantList, VariantRender } from '../../../src/api/dashboards/widgetVersions.ts';
import { Failure } from '../../http/failure.ts';
import { route, type Call } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { DESIGNS } from '../../widgets/designs.ts';
import { renderWidget } from '../../widgets/render.ts';
import { dashboardOf } from '../../world/access.ts';
import { designChoices } from './designChoices.ts';
import { datesOf, figuresOf, widgetOf } from './widgets.ts';

const PATH = '/orgs/:org/dashboards/:dash/widgets/:widget/variants';

const WHY = {
  ru: 'Соседние карточки похожи друг на друга. На контрастном фоне главное число находится с первого взгляда.',
  kk: 'Көрші карточкалар бір-біріне ұқсас. Контрастты фонда басты сан бірден көзге түседі.',
  ky: 'Кошуна карточкалар бири-бирине окшош. Контрасттуу фондо негизги сан дароо көзгө урунат.',
  uz: 'Qoʻshni kartochkalar bir-biriga oʻxshash. Kontrast fonda asosiy raqam darhol koʻzga tashlanadi.',
  en: 'The cards around it look alike. On a contrasting background the main figure is found at first sight.',
  tr: 'Çevresindeki kartlar birbirine benziyor. Zıt arka planda ana rakam ilk bakışta bulunur.',
};

/** A widget's alternative designs. */
export const variants: Group = ({ world, clock, stateOf }) => {
  function subjectOf(call: Call) {
    const { org, dashboard } = dashboardOf(world, call, 'regular');
    const widget = widgetOf(dashboard, call.param('widget'));
    return { org, dashboard, widget, state: stateOf(designChoices).of(dashboard, widget) };
  }

  function variantOf(call: Call) {
    const subject = subjectOf(call);
    const { choice } = subject.state;
    // With no choice at all this gives undefined, just as an unknown version does, so both cases
    // end in the same 404 below.
    const variant = choice?.variants.find(({ version_id }) => version_id === call.param('version'));
    // Testing choice as well as variant narrows its type, so callers get a choice that can't be
    // null.
    if (choice && variant) return { ...subject, choice, variant };
    throw new Failure('WIDGET_VARIANT_NOT_FOUND', 404, {
      ru: 'Этот вариант больше недоступен',
      kk: 'Бұл нұсқа енді қолжетімсіз',
      ky: 'Бул вариант эми жеткиликсиз',
      uz: 'Bu variant endi mavjud emas',
      en: 'This option is no longer available',
      tr: 'Bu seçenek artık kullanılamıyor',
    });
  }

  return [
    route(`GET ${PATH}`, (call) => {
      const { widget, state } = subjectOf(call);
      const { choice } = state;
      // Without a choice the reply has available and pending false and an empty list. The design
      // key is taken out of each variant and not sent as such; it only picks the concept text and
      // the recommendation. Ranks start at 1, so the variant at index 2 has rank 3.
      return {
        available: choice !== null,
        pending: choice?.pending ?? false,
        kind: choice?.kind,
        why: say(WHY, call.language),
        variants: (choice?.variants ?? []).map(({ design, ...variant }, index) => ({
          ...variant,
          rank: index + 1,
          concept: say(DESIGNS[design], call.language),
          recommended: design === 'contrast',
          is_current: variant.version_id === widget.version_id,
        })),
      } satisfies VariantList;
    }),

    route(`GET ${PATH}/:version/render`, (call) => {
      const { org, dashboard, widget, variant } = variantOf(call);
      const period = datesOf((name) => call.query.get(name), 'period');
      const figures = figuresOf(clock, org, dashboard, call, period);
      // Draws with the variant's design, not the one in the state, so a preview changes nothing
      // that is stored.
      const page = renderWidget(widget.name, figures, call.language, widget.edit, variant.design);
      return {
        state: 'ready',
        title: page.title,
        version_id: variant.version_id,
        body_html:
          call.query.get('surface') === 'desktop' ? page.desktop_body_html : page.body_html,
      } satisfies VariantRender;
    }),

    route(`POST ${PATH}/:version/select`, (call) => {
      const { widget, state, choice, variant } = variantOf(call);
      // The version marks the current variant in the list, while the design is what the widget
      // list draws with, so the two must change together.
      widget.version_id = variant.version_id;
      state.design = variant.design;
      // Only the pending mark goes. The variants stay in the choice, so another can still be
      // selected later.
      choice.pending = false;
    }),
  ];
};
