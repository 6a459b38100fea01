/*
 * Checks the mobile and the desktop layout against the map of block ids to metric roles, and
 * throws at the first rule that fails. The form of both layouts is checked before the visibility
 * of metrics, so a malformed desktop layout is reported ahead of a hero that mobile hides.
 */
import { check, isRecord } from '../core/check';

const AREAS: unknown[] = ['compact', 'detail', 'both'];

type Place = { id: string; area: unknown };

/** Each layout places every block once, and may hide only detail blocks. */
export function checkLayouts(spec: Record<string, unknown>, roles: Map<string, unknown[]>): void {
  const layouts = ['mobile', 'desktop'].map((target) => {
    const name = `${target}Layout`;
    return { name, places: placesOf(spec[name], name, target, roles) };
  });
  for (const { name, places } of layouts) {
    for (const { id, area } of places) {
      // A block without metrics has no roles left here, so it may be detail only. Roles `detail`
      // and `hero` leave `hero`, which has to be seen in compact.
      const kept = roles.get(id)?.filter((role) => role !== 'detail') ?? [];
      check(
        area !== 'detail' || kept.length === 0,
        `${name} размещает ${kept.join('/')} metric block «${id}» только в detail; hero/supporting обязаны быть видны в compact`,
      );
    }
  }
}

function placesOf(
  layout: unknown,
  name: string,
  target: string,
  blocks: Map<string, unknown>,
): Place[] {
  check(
    isRecord(layout) && layout.version === 1 && layout.target === target,
    `${name} имеет неверную version/target`,
  );
  const { items } = layout;
  check(
    Array.isArray(items) && items.length >= 1 && items.length <= 32,
    `${name} должен содержать 1–32 items`,
  );
  // Each item takes its id out of this set. A second `delete` of the same id returns false, which
  // reveals a duplicate, and whatever remains at the end was never placed.
  const missing = new Set(blocks.keys());
  const places = items.map((item: unknown): Place => {
    const { blockId, area, span }: Record<string, unknown> = isRecord(item) ? item : {};
    const id = String(blockId);
    check(blocks.has(id), `${name} ссылается на unknown block «${id}»`);
    check(missing.delete(id), `${name} дублирует block «${id}»`);
    check(AREAS.includes(area), `block «${id}» имеет неизвестную area`);
    check(
      span == null || (Number.isInteger(span) && Number(span) >= 1 && Number(span) <= 12),
      `span block «${id}» должен быть 1–12`,
    );
    return { id, area };
  });
  check(missing.size === 0, `${name} не размещает blocks: ${[...missing].join(', ')}`);
  return places;
}
