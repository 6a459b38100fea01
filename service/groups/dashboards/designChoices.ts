import { randomUUID } from 'node:crypto';
import type { Design } from '../../widgets/designs.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Dashboard, PlacedWidget } from '../../world/records.ts';

type Variant = { version_id: string; design: Design; is_previous: boolean };

type Choice = { kind: 'create' | 'edit'; pending: boolean; variants: Variant[] };

const ALL_DESIGNS: Design[] = ['classic', 'contrast', 'breakdown'];

/** How each widget is drawn, and the designs that it can still be switched to. */
export function designChoices() {
  const byId = new Map<string, { design: Design; choice: Choice | null }>();

  function states(widget: PlacedWidget) {
    const state = byId.get(widget.id) ?? { design: 'classic', choice: null };
    byId.set(widget.id, state);
    // Any other edit of the widget gives it a new version, which ends its choice.
    if (!state.choice?.variants.some((one) => one.version_id === widget.version_id))
      state.choice = null;
    return state;
  }

  /** Opens a choice. After an edit, the design that the widget has now is offered as the previous one. */
  function offer(widget: PlacedWidget, kind: Choice['kind'] = 'create', pending = true) {
    const state = states(widget);
    const variants = ALL_DESIGNS.map((design) => ({
      design,
      version_id: design === state.design ? widget.version_id : randomUUID(),
      is_previous: kind === 'edit' && design === state.design,
    }));
    state.choice = { kind, pending, variants };
  }

  // The sample has one card that waits for a choice.
  const seed = perRecord(({ id, widgets }: Dashboard) => {
    if (id === 'almaty')
      widgets.filter(({ name }) => name === 'hours').forEach((one) => offer(one));
  });

  return {
    offer,
    of(dashboard: Dashboard, widget: PlacedWidget) {
      seed(dashboard);
      return states(widget);
    },
  };
}
