import type { ComponentProps, ComponentRef, Ref } from 'react';
import type { TextInput } from 'react-native';

export type MessageFieldHandle = ComponentRef<typeof TextInput>;

/** A multi-line text input that grows with its content up to `maxHeight` and scrolls from there on. */
export type MessageFieldProps = Omit<ComponentProps<typeof TextInput>, 'ref'> & {
  ref: Ref<MessageFieldHandle | null>;
  value: string;
  minHeight: number;
  maxHeight: number;
  /** Enter without Shift in a desktop browser. On a touch screen the return key adds a line. */
  onEnter?: () => void;
  /** Browser only. */
  onPasteFiles?: (files: File[]) => void;
};
