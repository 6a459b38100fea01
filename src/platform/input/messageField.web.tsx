import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { TextInput } from 'react-native';
import { clipboardFiles } from '../files/dataTransfer';
import type { MessageFieldHandle, MessageFieldProps } from './messageField.types';

export function MessageField(props: MessageFieldProps) {
  const { ref, minHeight, maxHeight, onEnter, onPasteFiles, ...input } = props;
  const { value } = input;
  const field = useRef<MessageFieldHandle>(null);
  useImperativeHandle<MessageFieldHandle | null, MessageFieldHandle | null>(
    ref,
    () => field.current,
    [],
  );

  useLayoutEffect(
    () => fitToContent(field.current, minHeight, maxHeight),
    [value, minHeight, maxHeight],
  );

  const paste = useEffectEvent((event: ClipboardEvent) => {
    const files = clipboardFiles(event.clipboardData);
    if (!onPasteFiles || files.length === 0) return;
    event.preventDefault();
    onPasteFiles(files);
  });

  const keyDown = useEffectEvent((event: KeyboardEvent) => {
    if (!onEnter || event.key !== 'Enter' || event.shiftKey || event.isComposing) return;
    if (!matchMedia('(hover: hover) and (pointer: fine)').matches) return;
    event.preventDefault();
    onEnter();
  });

  const refit = useEffectEvent(() => fitToContent(field.current, minHeight, maxHeight));

  useEffect(() => {
    const area: unknown = field.current;
    if (!(area instanceof HTMLTextAreaElement)) return undefined;
    // Setting a text moves the caret behind it. It stands before one that the field is mounted with.
    const mountedWith = area.value;
    area.value = '';
    area.value = mountedWith;
    const listeners = new AbortController();
    area.addEventListener('paste', (event) => paste(event), { signal: listeners.signal });
    area.addEventListener('keydown', (event) => keyDown(event), { signal: listeners.signal });
    // Lines break elsewhere once the font has loaded.
    document.fonts.addEventListener('loadingdone', () => refit(), { signal: listeners.signal });
    return () => listeners.abort();
  }, []);

  return (
    <TextInput
      {...input}
      ref={field}
      multiline
      onLayout={() => fitToContent(field.current, minHeight, maxHeight)}
    />
  );
}

function fitToContent(area: unknown, minHeight: number, maxHeight: number) {
  if (!(area instanceof HTMLTextAreaElement)) return;
  // `scrollHeight` is never less than the height, so the field has to shrink before it is measured.
  Object.assign(area.style, { height: `${minHeight}px`, overflowY: 'hidden', outline: 'none' });
  // The field's own text: a layout event may arrive with the props of an earlier render.
  const content = area.value === '' ? minHeight : area.scrollHeight;
  area.style.height = `${Math.max(minHeight, Math.min(maxHeight, content))}px`;
  if (content > maxHeight) area.style.overflowY = 'auto';
}
