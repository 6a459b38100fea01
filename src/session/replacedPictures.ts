import { createSessionMap, createSessionStore } from '@/lib/state/sessionReset';

/** How often each picture was replaced in this session, by its address. */
const replacements = createSessionStore<Readonly<Record<string, number>>>({});

/** The addresses whose cached picture is still the old one. */
const outdated = createSessionMap<string, true>();

/** Call when a new picture has been uploaded: its address may be that of the old one, which is cached. */
export function pictureReplaced(address: string | null | undefined): void {
  if (!address) return;
  outdated.set(address, true);
  const all = replacements.get();
  replacements.set({ ...all, [address]: (all[address] ?? 0) + 1 });
}

/** Call when the picture has loaded: from now on its cached copy is good. */
export const pictureLoaded = (address: string) => void outdated.delete(address);

export const isCachedPictureOld = (address: string) => outdated.has(address);

/** Changes each time the picture is replaced, and has to be loaded anew. */
export function usePictureReplacements(address: string | null | undefined): number {
  return replacements.useSelector((all) => (address && all[address]) || 0);
}
