/** What a page posts to a phone once it has painted; no message of ours is a bare word. */
export const PAGE_PAINTED = 'page-painted';
