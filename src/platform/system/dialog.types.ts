export type DialogAction = { label: string; destructive?: boolean; onPress: () => void };

export type Dialog = {
  title: string;
  message?: string;
  /** At most three; the system's dialog holds no more. */
  actions: DialogAction[];
  onCancel?: () => void;
};

/** Shows the system dialog; false where there is none and the caller has to render its own. */
export type ShowSystemDialog = (dialog: Dialog) => boolean;
