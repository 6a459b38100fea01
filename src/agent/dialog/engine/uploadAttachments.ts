import { agent } from '@/api/agent/agent';
import type { DialogFile } from '@/api/agent/dialog';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { previewFileName } from '@/composer/files/attachmentFiles';
import { createSessionMap } from '@/lib/state/sessionReset';
import { photoUploadName } from '../../labels/photoUploadName';
import type { DialogCore } from './dialogCore';

/** By dialog, the files that have arrived for a question whose other files haven't: the next try sends only those. */
const arrivedFiles = createSessionMap<string, Map<string, DialogFile>>();

/** Uploads a question's files to its dialog while it is wanted, and resolves with their workspace paths. */
export async function uploadAttachments(
  core: DialogCore,
  dialogId: string,
  attachments: readonly ComposerAttachment[],
  isWanted: () => boolean,
): Promise<string[]> {
  const isSameDialog = core.guard();
  const arrived = arrivedFiles.get(dialogId) ?? new Map<string, DialogFile>();
  arrivedFiles.set(dialogId, arrived);
  const paths: string[] = [];
  let photos = 0;
  for (const one of attachments) {
    // After a sign-out the rest would be sent in the name of whoever signed in next.
    if (!isWanted()) return paths;
    const name =
      one.kind === 'image'
        ? photoUploadName(++photos, one.mime)
        : previewFileName(one.name, one.mime);
    const file =
      arrived.get(one.uri) ??
      (await agent.uploadFile(core.tenant.orgId, dialogId, { uri: one.uri, name }));
    arrived.set(one.uri, file);
    paths.push(file.path);
    if (isSameDialog())
      core.patch({ fileIds: { ...core.store.get().fileIds, [file.path]: file.id } });
  }
  arrivedFiles.delete(dialogId);
  return paths;
}
