import type { TextProps } from 'react-native';

/** Offsets into the plain text, the end not included. */
export type TextRange = { start: number; end: number };

export type SelectionEvent = { nativeEvent: { selection: TextRange } };

/** Extra actions for the system's text selection menu. */
export type SelectionMenu = {
  copyTitle: string;
  askTitle: string;
  onAsk: (event: { nativeEvent: TextRange }) => void;
};

/** Selectable text. It reports selections only when given a listener. */
export type SelectableTextViewProps = Omit<TextProps, 'selectable'> & {
  onSelectionChange?: (event: SelectionEvent) => void;
  menu?: SelectionMenu;
};
