/*
 * Shows a file as a card, loads it through a private cache when the card asks for it, and then
 * presents the local copy.
 */
import { chat, type ChatFile } from '@/api/assistant/chat';
import { presentAttachmentFile } from '@/composer/files/attachmentFiles';
import { OpenableFileCard } from '@/composer/files/OpenableFileCard';
import { createPrivateFileCache } from '@/composer/files/privateFileCache';
import type { ChatTenant } from '@/session/chatTenant';

const cache = createPrivateFileCache('chat-files-v1');

/**
 * User and organisation are part of the cache key, so the same file id under another account is a
 * separate entry. Being async, a missing tenant gives a rejected promise instead of a throw at the
 * call.
 */
async function loadAgentFile({ id, filename }: ChatFile, tenant: ChatTenant | null) {
  if (!tenant) throw new Error('file owner unavailable');
  const { userId, orgId } = tenant;
  return cache.load([userId, orgId, id], filename, chat.fileUrl(orgId, id));
}

/** A file that came with an answer; a press downloads and opens it. */
export function ChatFileCard({ file, tenant }: { file: ChatFile; tenant: ChatTenant | null }) {
  return (
    <OpenableFileCard
      name={file.filename}
      size={file.size_bytes}
      prepare={() => loadAgentFile(file, tenant)}
      present={(uri, isCurrent) => presentAttachmentFile(uri, file.filename, file.mime, isCurrent)}
    />
  );
}
