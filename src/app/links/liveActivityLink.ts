import type { Destination } from '../destinations/destination';

const FORM = /^pelmora:\/\/live\/(chat|widget|dashboard|agent|report)((?:\/[^/?#]+)+)$/;
const IDS = { chat: 2, widget: 3, dashboard: 3, agent: 3, report: 2 } as const;

/**
 * Where the long job that a live activity shows leads. Null for any other address, and for one whose ids would not
 * stay ids.
 */
export function parseLiveActivityUrl(url: string): Destination | null {
  const [, kind, rest = ''] = FORM.exec(url) ?? [];
  const ids = rest.split('/').slice(1).map(decodeId);
  if (!kind || ids.length !== IDS[kind as keyof typeof IDS] || ids.includes(null)) return null;
  const [orgId = '', id = '', jobId = ''] = ids as string[];
  switch (kind as keyof typeof IDS) {
    case 'chat':
      return { opens: 'chatJob', orgId, jobId: id };
    case 'widget':
      return { opens: 'widgetJob', orgId, dashboardId: id, jobId };
    case 'dashboard':
      return { opens: 'dashboardEditor', orgId, id };
    case 'agent': {
      const thread = { dialogId: id, assignmentId: null, messageId: null };
      return { opens: 'agentThread', orgId, thread };
    }
    case 'report':
      return { opens: 'reportPreview', orgId, previewId: id, notificationId: null };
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
