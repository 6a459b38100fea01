import {
  prepareAttachmentFile,
  presentAttachmentFile,
  shareAttachmentFile,
  type FileSource,
} from '@/composer/files/attachmentFiles';
import { useFileOpener } from '@/composer/files/useFileOpener';

/** Viewing and sharing one file; each can run while the other does. Without a source both do nothing. */
export function useFileActions(source: FileSource | null, name: string, mime: string) {
  const [viewer, sharer] = [useFileOpener(), useFileOpener()];
  const run = (opener: typeof viewer, present: typeof shareAttachmentFile) => () => {
    if (!source) return;
    void opener.open(
      () => prepareAttachmentFile(source, name, mime),
      (uri, isCurrent) => present(uri, name, mime, isCurrent),
    );
  };
  return {
    view: run(viewer, presentAttachmentFile),
    share: run(sharer, shareAttachmentFile),
    viewing: viewer.loading,
    sharing: sharer.loading,
  };
}
