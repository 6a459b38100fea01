/*
 * Checks an unknown value against the rules of a widget document and narrows its type if nothing
 * throws. The envelope comes first, then each block with its render, metrics and contents, and at
 * the end the rules that span blocks: one hero metric and the two layouts. The loop over the
 * blocks collects the roles by block id, and both final checks read that map, so they have to
 * follow it.
 */
import { check, isRecord, isText } from '../core/check';
import { checkDataPath } from './dataPath';
import { scopedLocalCss } from './localCss';
import { checkLayouts } from './validateLayout';
import type { WidgetDocumentSpec } from './widgetSpec';

const RECIPES = ['pulse', 'rhythm', 'ranking', 'sales-mix', 'plan-fact', 'operations'];

type Fields = Record<string, unknown>;

/** Throws at the first broken rule. Chart specs are validated by the charts. */
export function validateWidget(spec: unknown): asserts spec is WidgetDocumentSpec {
  check(
    isRecord(spec) && spec.version === 1 && isRecord(spec.content) && spec.content.version === 1,
    'WidgetDocumentSpec version=1 обязателен',
  );
  const { title, recipe, blocks, hasDataPath } = spec.content;
  // The length counts surrounding spaces, while a title made of spaces alone is refused.
  check(isText(title, 120) && title.trim() !== '', 'content.title должен содержать 1–120 символов');
  check(
    recipe == null || (isText(recipe) && RECIPES.includes(recipe)),
    `неизвестный lab recipe «${String(recipe)}»`,
  );
  check(isList(blocks, 24), 'content.blocks должен содержать 1–24 блока');
  if (hasDataPath != null) checkDataPath(hasDataPath);

  /** The roles of each block's metrics. */
  const roles = new Map<string, unknown[]>();
  // Shared by all blocks, so a metric can't be repeated in another block either.
  const metricIds = new Set<string>();
  for (const block of blocks) {
    check(
      isRecord(block) && isText(block.id) && /^[a-z][a-z\d_-]{0,63}$/.test(block.id),
      'block id должен быть стабильным kebab/snake id',
    );
    const { id } = block;
    // The map also serves as the list of ids seen so far, because each block is entered at the end
    // of its turn.
    check(!roles.has(id), `повторяющийся block id «${id}»`);
    if (block.render != null) checkRender(id, block.render);
    // Metrics are checked before the block's contents, so a hero with both a bad metricId and a
    // wrong role is reported for the metricId.
    const metrics = metricsOf(block);
    for (const metric of metrics) checkMetric(id, metric, metricIds);
    checkContents(id, block);
    // Blocks without metrics are entered too, with an empty list: the layouts take the keys as the
    // full set of blocks to place.
    roles.set(
      id,
      metrics.map((metric) => isRecord(metric) && metric.role),
    );
  }
  // Counts metrics, not hero blocks, so a grid item with the role `hero` can be the one.
  check(
    [...roles.values()].flat().filter((role) => role === 'hero').length === 1,
    'композиция должна содержать ровно одну hero-метрику',
  );
  checkLayouts(spec, roles);
}

/**
 * A hero block is its own metric, with the fields on the block itself. A grid without an array of
 * items gives an empty list here and is refused later by `checkContents`.
 */
function metricsOf(block: Fields): unknown[] {
  if (block.type === 'hero') return [block];
  return block.type === 'metric-grid' && Array.isArray(block.items) ? block.items : [];
}

function checkRender(id: string, render: unknown): void {
  // A render that is no record turns into an empty one and fails the next check, as it has neither
  // text.
  const { css, javascript }: Fields = isRecord(render) ? render : {};
  check(isText(css) || isText(javascript), `render block «${id}» задаёт css и/или javascript`);
  check(css == null || isText(css, 16_000), `render.css block «${id}» превышает 16 KB`);
  check(
    javascript == null || isText(javascript, 24_000),
    `render.javascript block «${id}» превышает 24 KB`,
  );
  // The result is dropped: the call is made for the errors it throws, for instance on @-rules.
  if (css != null) scopedLocalCss(id, css);
}

function checkMetric(blockId: string, metric: unknown, seen: Set<string>): void {
  // Unlike a block id, a metricId may not contain a hyphen: `a_b` passes and `a-b` doesn't.
  check(
    isRecord(metric) && isText(metric.metricId) && /^[a-z][a-z\d_]{0,63}$/.test(metric.metricId),
    `некорректный metricId в block «${blockId}»`,
  );
  const { metricId, value } = metric;
  check(!seen.has(metricId), `metricId «${metricId}» показан больше одного раза`);
  seen.add(metricId);
  check(isRecord(value), `metric «${metricId}» требует value source`);
  const { path } = value;
  // The two sides must differ for exactly one to be given. A literal counts by its presence, so `{
  // path: '$', value: null }` is true on both sides and fails, while `{ value: null }` passes.
  check(
    isText(path) !== Object.hasOwn(value, 'value'),
    `metric «${metricId}» задаёт ровно одно из path или value`,
  );
  if (isText(path)) checkDataPath(path);
}

function checkContents(id: string, block: Fields): void {
  const { type, role, items, itemsBinding, chart } = block;
  if (type === 'hero') check(role === 'hero', 'hero block обязан иметь role=hero');
  if (type === 'metric-grid') check(isList(items, 8), 'metric-grid содержит 1–8 items');
  if (type === 'chart') {
    const { data, dataBinding }: Fields = isRecord(chart) ? chart : {};
    // The same either-or test: an empty `data` array without a binding passes, while neither or
    // both fail.
    check(
      Array.isArray(data) !== isRecord(dataBinding),
      `chart «${id}» задаёт ровно одно из data/dataBinding`,
    );
    if (isRecord(dataBinding)) {
      const { path, keyField, labelField, valueFields } = dataBinding;
      checkDataPath(path);
      check(
        Boolean(keyField && labelField) &&
          isRecord(valueFields) &&
          Object.keys(valueFields).length > 0,
        `chart «${id}» имеет неполный dataBinding`,
      );
    }
  }
  if (type === 'ranked-list') {
    check(
      Array.isArray(items) !== isRecord(itemsBinding),
      `ranked-list «${id}» задаёт ровно одно из items/itemsBinding`,
    );
    // The items of a binding come from the data, so only the path to them is checked here.
    if (isRecord(itemsBinding)) checkDataPath(itemsBinding.path);
  }
}

function isList(value: unknown, max: number): value is unknown[] {
  return Array.isArray(value) && value.length >= 1 && value.length <= max;
}
