/** Joins one widget's page to the comments that people pin to it. */
export type WidgetCommentPort = {
  /** Takes what runs a script in the page, until the returned function is called. */
  attach: (inject: (script: string) => void) => () => void;
  /** The page is a new one, without anything that was put into the last. */
  pageLoaded: () => void;
  /** Whether a message of the page was meant for the comments. */
  handle: (message: unknown) => boolean;
};
