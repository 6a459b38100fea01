import { createSessionStore } from '../lib/state/sessionReset';

/** How often each picture was replaced in this session, by its address. */
const replacements = createSessionStore<Readonly<Record<string, number>>>({});

/** Call when a new picture has been uploaded: its address may be that of the old one, which is cached. */
export function pictureReplaced(address: string | null | undefined): void {
  if (!address) return;
  const all = replacements.get();
  replacements.set({ ...all, [address]: (all[address] ?? 0) + 1 });
}

/** 0 while the cached picture is still good; a new number asks for a new download. */
export function usePictureReplacements(address: string | null | undefined): number {
  return replacements.useSelector((all) => (address && all[address]) || 0);
}
