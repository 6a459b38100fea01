/*
 * Converts a notification's raw sources into the items that the digest page shows, dropping those
 * it can't explain. A null or missing list gives an empty array.
 */
import type { NotificationSource } from '@/api/assistant/reports';
import {
  asSourceReason,
  validRights,
  type MissingRight,
  type SourceReason,
} from '@/data/status/problems';

export type DigestItem = {
  bindingId: string;
  pointId: string;
  pointName: string;
  plugin: string;
  pluginTitle: string;
  reason: SourceReason;
  rights: MissingRight[];
  login?: string;
};

/** The sources of a "source_health" notification, without those whose reason this client doesn't know. */
export function parseDigestItems(sources: NotificationSource[] | null | undefined): DigestItem[] {
  return (sources ?? []).flatMap((source) => {
    // Returning an empty array makes `flatMap` skip the source, so three sources with one unknown
    // reason give two items.
    const reason = asSourceReason(source.reason);
    if (!reason) return [];
    // Rights are kept only for the "permission" reason, so other rows don't mention any. An empty
    // login becomes undefined.
    return {
      bindingId: source.binding_id,
      pointId: source.point_id,
      pointName: source.point_name,
      plugin: source.plugin,
      pluginTitle: source.plugin_title,
      reason,
      rights: reason === 'permission' ? validRights(source.missing_rights) : [],
      login: source.login || undefined,
    };
  });
}
