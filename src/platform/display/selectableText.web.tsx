import { useEffect, useEffectEvent, useRef, type ComponentRef } from 'react';
import { Text } from 'react-native';
import type { SelectableTextViewProps, TextRange } from './selectableText.types';

export function SelectableTextView(props: SelectableTextViewProps) {
  const { onSelectionChange, menu: _noMenu, ...text } = props;
  const view = useRef<ComponentRef<typeof Text>>(null);
  const listens = onSelectionChange !== undefined;
  const report = useEffectEvent((selection: TextRange) =>
    onSelectionChange?.({ nativeEvent: { selection } }),
  );

  useEffect(() => {
    const element: unknown = view.current;
    if (!listens || !(element instanceof Element)) return;
    return followSelection(element, report);
  }, [listens]);

  return <Text {...text} ref={view} selectable />;
}

type Report = (selection: TextRange) => void;

const reports = new Map<Element, Report>();
let selected: Element | null = null;

/** The browser has one selection for the whole page, so one listener serves all texts. */
function followSelection(element: Element, report: Report): () => void {
  if (reports.size === 0) document.addEventListener('selectionchange', reportSelection);
  reports.set(element, report);
  return () => {
    reports.delete(element);
    if (selected === element) selected = null;
    if (reports.size === 0) document.removeEventListener('selectionchange', reportSelection);
  };
}

function reportSelection() {
  const selection = document.getSelection();
  const range = selection?.rangeCount ? selection.getRangeAt(0) : null;
  const now = range
    ? ([...reports.keys()].find((text) => range.intersectsNode(text)) ?? null)
    : null;
  // The text that lost the selection reports first, or it would clear what the next one has just reported.
  if (selected && selected !== now) reports.get(selected)?.({ start: 0, end: 0 });
  selected = now;
  if (range && now) reports.get(now)?.(offsetsIn(now, range));
}

/** The part of a range inside an element, as offsets into its text. */
function offsetsIn(element: Element, range: Range): TextRange {
  const whole = document.createRange();
  whole.selectNodeContents(element);
  const length = whole.toString().length;
  const before = whole.cloneRange();
  const startsInside = element.contains(range.startContainer);
  if (startsInside) before.setEnd(range.startContainer, range.startOffset);
  const upTo = whole.cloneRange();
  const endsInside = element.contains(range.endContainer);
  if (endsInside) upTo.setEnd(range.endContainer, range.endOffset);
  return {
    start: startsInside ? before.toString().length : 0,
    end: endsInside ? upTo.toString().length : length,
  };
}
