export type ShareOutcome = 'shared' | 'copied' | 'copyFailed' | 'dismissed';

/** Offers a text to other apps. Where that can't be done it is copied, and the caller says so. */
export type ShareText = (text: string) => Promise<ShareOutcome>;
