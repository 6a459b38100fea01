/** The long job that a live activity shows, as its link names it. */
export type LiveActivityLink =
  | { kind: 'chat'; orgId: string; jobId: string }
  | { kind: 'widget' | 'dashboard'; orgId: string; dashboardId: string; jobId: string }
  | { kind: 'agent'; orgId: string; dialogId: string; jobId: string }
  | { kind: 'report'; orgId: string; previewId: string };

const FORM = /^pelmora:\/\/live\/(chat|widget|dashboard|agent|report)((?:\/[^/?#]+)+)$/;
const IDS = { chat: 2, widget: 3, dashboard: 3, agent: 3, report: 2 } as const;

/** Null for any other address, and for one whose ids would not stay ids. */
export function parseLiveActivityUrl(url: string): LiveActivityLink | null {
  const [, kind, rest = ''] = FORM.exec(url) ?? [];
  const ids = rest.split('/').slice(1).map(decodeId);
  if (!kind || ids.length !== IDS[kind as keyof typeof IDS] || ids.includes(null)) return null;
  const [orgId = '', second = '', third = ''] = ids as string[];
  switch (kind as LiveActivityLink['kind']) {
    case 'chat':
      return { kind: 'chat', orgId, jobId: second };
    case 'report':
      return { kind: 'report', orgId, previewId: second };
    case 'agent':
      return { kind: 'agent', orgId, dialogId: second, jobId: third };
    default:
      return { kind: kind as 'widget' | 'dashboard', orgId, dashboardId: second, jobId: third };
  }
}

function decodeId(segment: string): string | null {
  try {
    const id = decodeURIComponent(segment);
    return /[/\\?#]/.test(id) || id === '.' || id === '..' ? null : id;
  } catch {
    return null;
  }
}
