/*
 * Translates assignments into the plain records that the island page draws, and loads the pictures
 * for their icons. A record carries just an icon key, an 'i' followed by the catalogue number; the
 * loader turns such keys back into a sheet and a cell. Sheets are cached as promises, so agents
 * whose icons share a sheet share one load.
 */
import type { Assignment } from '@/api/agent/assignment';
import type { IslandAgent, IslandIconCell } from '@/lib/pages/islandProtocol';
import { avatarIconNumber } from '@/looks/catalogue/agentIcons';
import { colorGradient } from '@/looks/color/palette';
import { AGENT_ICON_SHEETS } from '@/looks/sprites/sheets';
import { AGENT_ICON_SHEET_GRID } from '@/looks/sprites/spritePlace';
import { assetDataUri } from '@/platform/files/assetDataUri';
import { assignmentAvatarState, assignmentColor, assignmentIcon } from '../kit/assignmentLook';
import { assignmentShortTitle } from '../labels/assignmentLabels';

const CELLS_PER_SHEET = AGENT_ICON_SHEET_GRID ** 2;

export function islandAgent(assignment: Assignment): IslandAgent {
  const { id, title, wake, unread, status, next_run_at, attachments, recipients, card } =
    assignment;
  const isEvent = wake.kind === 'event';
  const state = assignmentAvatarState(assignment, { unread: Boolean(unread) });
  // Both deck formats count as one, so an assignment with the two of them still yields a single
  // 'deck' output.
  const hasDeck = attachments.includes('deck_vertical') || attachments.includes('deck_horizontal');
  // A missing or unreadable next run parses to NaN, which becomes null, as for a paused
  // assignment. An empty recipient list counts as one person.
  return {
    id,
    name: title,
    short: assignmentShortTitle(assignment),
    color: colorGradient(assignmentColor(assignment)),
    icon: `i${avatarIconNumber(assignmentIcon(assignment))}`,
    kind: isEvent ? 'event' : 'schedule',
    state: state ?? (isEvent ? 'watch' : 'wait'),
    unread: Number(unread),
    nextAt: status === 'paused' ? null : Date.parse(next_run_at ?? '') || null,
    outputs: [...(attachments.includes('widgets') ? ['chart'] : []), ...(hasDeck ? ['deck'] : [])],
    people: recipients.length || 1,
    what: card.what,
    wake: wake.text,
    broken: assignment.broken_reason ?? '',
  };
}

// Survives logout: pictures of the icon catalogue.
const sheets = new Map<number, Promise<string | null>>();

function sheetUri(index: number): Promise<string | null> {
  const source = AGENT_ICON_SHEETS[index]?.();
  if (!source) return Promise.resolve(null);
  // The promise is stored before it settles, so calls that come during a load join it.
  const uri =
    sheets.get(index) ??
    assetDataUri(source, 'image/webp').catch(() => {
      // A failure is forgotten, so a later call tries the sheet again instead of getting the
      // cached null.
      sheets.delete(index);
      return null;
    });
  sheets.set(index, uri);
  return uri;
}

/** The cells of agents' icon keys, as data URIs: the page can load nothing itself. Failed ones are left out. */
export async function loadIslandIcons(
  keys: readonly string[],
): Promise<Record<string, IslandIconCell>> {
  const cells = keys.map(async (key): Promise<[string, IslandIconCell][]> => {
    const n = Number(key.slice(1));
    // Cells are numbered on through the sheets: if a sheet had 16 cells, 'i37' would be cell 5 of
    // sheet 2, both counted from zero.
    const src = await sheetUri(Math.floor(n / CELLS_PER_SHEET));
    const grid = { cols: AGENT_ICON_SHEET_GRID, rows: AGENT_ICON_SHEET_GRID };
    return src ? [[key, { src, ...grid, cell: n % CELLS_PER_SHEET }]] : [];
  });
  return Object.fromEntries((await Promise.all(cells)).flat());
}
