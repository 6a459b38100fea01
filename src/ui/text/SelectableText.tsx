/*
 * Turns a selection's offsets into the selected string and hands it to the caller. Where the
 * system menu can carry an ask action and the caller wants one, the fragment is sent when that
 * action is chosen; otherwise it is sent with each change of the selection.
 */
import { useT } from '@/i18n/translate';
import { SelectableTextView } from '@/platform/display/selectableText';
import type {
  SelectableTextViewProps,
  SelectionEvent,
  TextRange,
} from '@/platform/display/selectableText.types';
import { supportsTextSelectionMenu } from '@/platform/system/nativeWidgets';
import { renderedText } from './renderedText';

/**
 * In characters, counted from the start of the selection.
 */
const LONGEST_FRAGMENT = 2000;

export type SelectableTextProps = Omit<SelectableTextViewProps, 'menu'> & {
  /** Called with every selection (empty when cleared), where the system menu has no ask action. */
  onSelectFragment?: (fragment: string) => void;
  /** Called with the selection when the system menu's ask action is chosen. */
  onAskFragment?: (fragment: string) => void;
};

export function SelectableText(props: SelectableTextProps) {
  const { onSelectFragment, onAskFragment, onSelectionChange, ...text } = props;
  const t = useT();

  function fragment({ start, end }: TextRange) {
    // The offsets count through nested texts, so they are applied to the flattened children. A
    // selection from 10 to 5000 gives characters 10 to 2010.
    return renderedText(text.children).slice(start, Math.min(end, start + LONGEST_FRAGMENT));
  }

  // On this path `onSelectFragment` is not called, even if given.
  if (onAskFragment && supportsTextSelectionMenu()) {
    const menu = {
      copyTitle: t('chat.copySelection'),
      askTitle: t('chat.quote'),
      onAsk: ({ nativeEvent }: { nativeEvent: TextRange }) => {
        const asked = fragment(nativeEvent);
        // An empty selection asks nothing.
        if (asked) onAskFragment(asked);
      },
    };
    return <SelectableTextView {...text} menu={menu} onSelectionChange={onSelectionChange} />;
  }

  // Stays undefined without `onSelectFragment`, so that the caller's `onSelectionChange` is then
  // attached directly; otherwise the wrapper calls both.
  const reportFragment =
    onSelectFragment &&
    ((event: SelectionEvent) => {
      onSelectFragment(fragment(event.nativeEvent.selection));
      onSelectionChange?.(event);
    });
  return <SelectableTextView {...text} onSelectionChange={reportFragment ?? onSelectionChange} />;
}
