import type { NotificationAttachment } from '@/api/assistant/reports';
import { privateApiDownloadUrl } from '@/composer/files/privateDownload';
import { createPrivateFileCache } from '@/composer/files/privateFileCache';
import { createSessionMap, sessionGuard } from '@/lib/state/sessionReset';
import { attachmentCacheVersion, pdfUrl, type ViewedDeck } from '../deck';
import { createSlotQueue } from './slotQueue';

const pdfs = createPrivateFileCache('report-pdf-v1');
const images = createPrivateFileCache('presentation-v3');
const stories = createPrivateFileCache('presentation-story-motion-v7-fullscreen');

/** A feed asks for many slides at once; on a weak connection the first ones must not wait for the rest. */
const withImageSlot = createSlotQueue(2);
const imageLoads = createSessionMap<string, Promise<string>>();
const storyLoads = createSessionMap<string, Promise<string>>();

export type LoadImage = (url: string, cacheKey: string) => Promise<string>;

/** The local URI of an attachment's file. */
export async function loadPresentationPdf(attachment: NotificationAttachment): Promise<string> {
  const key = [attachment.id, `v${attachmentCacheVersion(attachment)}`];
  return pdfs.load(key, attachment.filename, privateApiDownloadUrl(pdfUrl(attachment)));
}

/** Fetches the PDF ahead, so that sharing is instant, once all that the viewer shows has loaded. */
export async function prefetchPresentationPdf(attachment: NotificationAttachment): Promise<void> {
  const isSameSession = sessionGuard();
  // What opens together with it is asked for a moment later.
  await Promise.resolve();
  while (storyLoads.size + imageLoads.size > 0) {
    await Promise.allSettled([...storyLoads.values(), ...imageLoads.values()]);
  }
  if (isSameSession()) await loadPresentationPdf(attachment).catch(() => {});
}

/** The local URI of the slide picture at a relative API path. */
export const loadPresentationImage: LoadImage = async (url, cacheKey) => {
  const shared = imageLoads.get(cacheKey);
  if (shared) return shared;

  const address = privateApiDownloadUrl(url);
  const isSameSession = sessionGuard();
  const loading = withImageSlot(() => {
    // It would be fetched with the next user's token.
    if (!isSameSession()) throw new Error('file session changed');
    return images.load([], `${encodeURIComponent(cacheKey)}.png`, address);
  }).finally(() => {
    if (imageLoads.get(cacheKey) === loading) imageLoads.delete(cacheKey);
  });
  imageLoads.set(cacheKey, loading);
  return loading;
};

export function defaultLoadSlide(deck: NotificationAttachment, index: number): Promise<string> {
  const cacheKey = `${deck.id}-v${attachmentCacheVersion(deck)}-${index + 1}`;
  return loadPresentationImage(deck.slide_urls[index] ?? '', cacheKey);
}

/** The local URI of a deck's story page. */
export async function defaultLoadStory(deck: ViewedDeck): Promise<string> {
  if (!deck.story_url) throw new Error('presentation story is unavailable');
  const name = `v${attachmentCacheVersion(deck)}.html`;
  const loading = stories.load([deck.id], name, privateApiDownloadUrl(deck.story_url));
  storyLoads.set(deck.id, loading);
  return loading.finally(() => {
    if (storyLoads.get(deck.id) === loading) storyLoads.delete(deck.id);
  });
}
