import { createContext, use } from 'react';
import { SelectableText, type SelectableTextProps } from '../text/SelectableText';

export type PassageCallbacks = Pick<SelectableTextProps, 'onSelectFragment' | 'onAskFragment'>;

/** Receives the selections made in the texts inside. */
export const PassageListener = createContext<PassageCallbacks>({});

/** One selectable text of a markdown view; a selection can't extend beyond it. */
export function PassageText(props: SelectableTextProps) {
  return <SelectableText {...use(PassageListener)} {...props} />;
}
