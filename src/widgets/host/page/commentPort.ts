/** Connects one widget's page to the comment pins. */
export type WidgetCommentPort = {
  /** Registers the page's script injector; returns the unregister function. */
  attach: (inject: (script: string) => void) => () => void;
  /** The page has reloaded and lost everything injected earlier. */
  pageLoaded: () => void;
  /** Whether a message of the page was meant for the comments. */
  handle: (message: unknown) => boolean;
};
