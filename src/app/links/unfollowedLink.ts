import { tabStorage } from '@/platform/storage/tabStorage';

const KEY = 'pelmora.link';

/**
 * The link, or the invitation's token, that the user has yet to get something from. It outlives a reload and the
 * app's process: phones end them while one looks for the sign-in code.
 */
export const unfollowedLink = {
  get: () => tabStorage.get(KEY),
  set: (link: string | null) => tabStorage.set(KEY, link),
};
