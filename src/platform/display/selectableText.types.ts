import type { TextProps } from 'react-native';

/** Offsets into the plain text, the end not included. */
export type TextRange = { start: number; end: number };

export type SelectionEvent = { nativeEvent: { selection: TextRange } };

/** What the system's menu over a selection offers besides its own actions. */
export type SelectionMenu = {
  copyTitle: string;
  askTitle: string;
  onAsk: (event: { nativeEvent: TextRange }) => void;
};

/** A text whose passages can be selected. It tells of selections only when somebody listens. */
export type SelectableTextViewProps = Omit<TextProps, 'selectable'> & {
  onSelectionChange?: (event: SelectionEvent) => void;
  menu?: SelectionMenu;
};
