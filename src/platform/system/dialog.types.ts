export type DialogAction = { label: string; destructive?: boolean; onPress: () => void };

export type Dialog = {
  title: string;
  message?: string;
  /** At most three; the system's dialog holds no more. */
  actions: DialogAction[];
  onCancel?: () => void;
};

/** Shows the system's own dialog; false where there is none and the caller has to draw one. */
export type ShowSystemDialog = (dialog: Dialog) => boolean;
