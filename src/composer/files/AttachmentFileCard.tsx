import { mimeFor, UNKNOWN_MIME } from '../attachments/fileTypes';
import { prepareAttachmentFile, presentAttachmentFile, type FileSource } from './attachmentFiles';
import type { FileCardProps } from './FileCard';
import { OpenableFileCard } from './OpenableFileCard';

type Props = FileCardProps & { mime?: string | null; source: FileSource };

/** A file card that opens its file in the system's viewer, downloading it first if it is remote. */
export function AttachmentFileCard({ mime, source, ...card }: Props) {
  const { name } = card;
  const type = mimeFor(name, mime === UNKNOWN_MIME ? undefined : mime);
  return (
    <OpenableFileCard
      {...card}
      prepare={() => prepareAttachmentFile(source, name, type)}
      present={(uri, isCurrent) => presentAttachmentFile(uri, name, type, isCurrent)}
    />
  );
}
