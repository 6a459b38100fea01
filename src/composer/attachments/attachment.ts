export type ImageAttachment = {
  kind: 'image';
  uri: string;
  size?: number;
  mime?: string;
  width?: number;
  height?: number;
  base64?: string;
};

export type FileAttachment = {
  kind: 'file';
  uri: string;
  name: string;
  size?: number;
  mime?: string;
};

/** A picked photo or document that has not been sent yet. */
export type ComposerAttachment = ImageAttachment | FileAttachment;

export const MAX_ATTACHMENTS = 5;
export const MAX_ATTACHMENT_BYTES = 8 * 1024 * 1024;

export function freeSlots(list: readonly ComposerAttachment[]): number {
  return Math.max(0, MAX_ATTACHMENTS - list.length);
}

/**
 * The list with as many incoming items as there are free slots, and the limit that was hit. When those are too
 * large together none is added, and the list keeps its identity.
 */
export function addAttachments<Item extends ComposerAttachment>(
  list: Item[],
  incoming: readonly Item[],
): { list: Item[]; exceeded: 'count' | 'size' | null } {
  const taken = incoming.slice(0, freeSlots(list));
  const exceeded = taken.length < incoming.length ? 'count' : null;
  if (taken.length === 0) return { list, exceeded };
  const next = [...list, ...taken];
  const bytes = next.reduce((sum, { size = 0 }) => sum + size, 0);
  return bytes > MAX_ATTACHMENT_BYTES ? { list, exceeded: 'size' } : { list: next, exceeded };
}
