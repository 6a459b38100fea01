import { createContext, use } from 'react';
import { SelectableText, type SelectableTextProps } from '../text/SelectableText';

export type PassageCallbacks = Pick<SelectableTextProps, 'onSelectFragment' | 'onAskFragment'>;

/** Who is told of the passages selected in the texts inside. */
export const PassageListener = createContext<PassageCallbacks>({});

/** A text of its own in a markdown view: a selection reaches from its first letter to its last. */
export function PassageText(props: SelectableTextProps) {
  return <SelectableText {...use(PassageListener)} {...props} />;
}
