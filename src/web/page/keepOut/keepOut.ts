/*
 * Measures what lies in the zone and, in apply mode, moves the rows concerned until nothing is
 * found or the passes run out. Each pass groups the collisions by row, tries to pad a row on the
 * right, and pushes it down if the padding doesn't hold. It then measures again, since one move
 * can shift other rows. The report and the records of moved rows outlive a run, so later runs
 * build on earlier moves.
 */
import { reportedScale } from '../zoom';
import { findCollisions, labelOf, type Collision } from './collisions';
import { pushDown, squeeze } from './moveRow';
import { rowOf } from './row';
import { zoneOf, type Zone } from './zone';

/** Moves what lies under the close button of an opened widget out of its way. */

type Report = {
  mode: string;
  zone: Zone | null;
  /** What lay under the button at first, what was moved by how much, and what still lies there. */
  raw: string[] | null;
  moved: string[];
  leftover: string[];
};

declare global {
  interface Window {
    __pelmoraKeepOut?: { report: Report; run: () => Report };
  }
}

const GAP = 8;
const PASSES = 5;
const MAX_PUSH = 160;

const report: Report = { mode: '', zone: null, raw: null, moved: [], leftover: [] };
const padded = new Set<HTMLElement>();
/** Rows that padding would break, with how far they were pushed down instead. */
const pushed = new Map<HTMLElement, number>();

function run(): Report {
  const zone = zoneOf();
  if (!zone) return report;
  report.mode = document.documentElement.getAttribute('data-pelmora-keep-out') ?? '';
  report.zone = zone;
  let collisions = findCollisions(zone);
  // Only the first finding that isn't empty is kept, so later runs don't replace it with what is
  // left after moving.
  if (collisions.length > 0) report.raw ??= labelsOf(collisions);
  if (report.mode === 'apply') {
    const scale = contentScale();
    for (let pass = 0; pass < PASSES && collisions.length > 0; pass += 1) {
      for (const [row, found] of byRow(collisions, zone)) moveAway(row, found, zone, scale);
      collisions = findCollisions(zone);
    }
  }
  report.leftover = labelsOf(collisions);
  return report;
}

function moveAway(row: HTMLElement, collisions: Collision[], zone: Zone, scale: number) {
  if (!pushed.has(row)) {
    const right = Math.max(contentRight(row, scale), ...collisions.map((found) => found.right));
    // Boxes are in window pixels and padding is in the row's own, hence the division. Content
    // ending at 380 with the zone starting at 300 gives 88 at scale 1 and 168 at scale 0.5. The
    // gap is added only the first time.
    const by = Math.ceil((right - zone.left) / scale) + (padded.has(row) ? 0 : GAP);
    if (squeeze(row, by, zone)) {
      padded.add(row);
      report.moved.push(`${labelOf(row)} +${by}`);
      return;
    }
  }
  const before = pushed.get(row) ?? 0;
  const top = Math.min(...collisions.map((found) => found.top));
  // The limit holds for all pushes of a row together: after 120, a further need of 60 is cut to
  // 40.
  const by = Math.min(Math.ceil((zone.bottom + GAP - top) / scale), MAX_PUSH - before);
  // Recorded even when nothing is added, so that a row which padding failed isn't tried with
  // padding again.
  pushed.set(row, before + Math.max(0, by));
  if (by <= 0) return;
  pushDown(row, by);
  report.moved.push(`${labelOf(row)} ↓${by}`);
}

function byRow(collisions: Collision[], zone: Zone): Map<HTMLElement, Collision[]> {
  const rows = new Map<HTMLElement, Collision[]>();
  for (const collision of collisions) {
    const row = rowOf(collision.element, zone);
    if (row) rows.set(row, [...(rows.get(row) ?? []), collision]);
  }
  return rows;
}

function contentRight(row: HTMLElement, scale: number): number {
  const { paddingRight, borderRightWidth } = getComputedStyle(row);
  const frame = (Number.parseFloat(paddingRight) || 0) + (Number.parseFloat(borderRightWidth) || 0);
  return row.getBoundingClientRect().right - frame * scale;
}

function contentScale(): number {
  // A scale outside the range, or one that isn't a number, fails the comparison and counts as 1.
  const scale = reportedScale(document.querySelector('.content') ?? document.body);
  return scale >= 0.5 && scale <= 3 ? scale : 1;
}

const labelsOf = (collisions: Collision[]) => collisions.map(({ element }) => labelOf(element));

// A second load of the script keeps the first one's records and adds no further timers or
// listeners.
if (!window.__pelmoraKeepOut) {
  window.__pelmoraKeepOut = { report, run };
  const runLater = () => setTimeout(run, 120);
  setTimeout(run, 300);
  setTimeout(run, 1200);
  let resized: ReturnType<typeof runLater>;
  window.addEventListener('resize', () => {
    clearTimeout(resized);
    resized = runLater();
  });
  void document.fonts?.ready.then(runLater);
}
