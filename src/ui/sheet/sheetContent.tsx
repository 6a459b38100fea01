/*
 * Scroll views, lists and text inputs made to work inside a sheet. The scrolling ones report each
 * scroll event to the enclosing sheet before the caller's own handler, and the input waits for the
 * sheet to open before it takes focus.
 */
import {
  use,
  useEffect,
  useImperativeHandle,
  useRef,
  type ComponentProps,
  type ComponentRef,
  type Ref,
} from 'react';
import { FlatList, ScrollView, TextInput, type FlatListProps } from 'react-native';
import { ScrollTopContext, useScrollTop } from '../lists/scrollTop';
import { useListInSheet } from './window/contentScroll';
import { SheetOpenedContext } from './window/sheetOpened';

export function SheetScroll({
  onScroll,
  ...props
}: ComponentProps<typeof ScrollView> & { ref?: Ref<ComponentRef<typeof ScrollView>> }) {
  const followScroll = useListInSheet();
  const lazyRows = useScrollTop();
  return (
    <ScrollTopContext value={lazyRows.scrollTop}>
      <ScrollView
        {...CALM}
        {...props}
        onScroll={(event) => {
          // `onScroll` is taken out of the props and called here, so a caller's handler adds to
          // the sheet's tracking and can't replace it.
          followScroll(event);
          lazyRows.followScroll(event);
          onScroll?.(event);
        }}
      />
    </ScrollTopContext>
  );
}

export function SheetFlatList<Item>({
  onScroll,
  ...props
}: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) {
  const followScroll = useListInSheet();
  return (
    <FlatList
      {...CALM}
      {...props}
      onScroll={(event) => {
        followScroll(event);
        onScroll?.(event);
      }}
    />
  );
}

/** Auto-focuses only after its sheet has opened: Android shows no keyboard for an earlier focus. */
export function SheetTextInput({
  autoFocus = false,
  ref,
  ...props
}: ComponentProps<typeof TextInput>) {
  // The component needs its own ref to focus the input, so the caller's `ref` is served separately
  // below.
  const input = useRef<Input>(null);
  const opened = use(SheetOpenedContext);
  useImperativeHandle<Input | null, Input | null>(ref, () => input.current, []);
  useEffect(() => {
    // Runs again when `opened` turns true, which is when a waiting focus happens.
    if (autoFocus && opened) input.current?.focus();
  }, [autoFocus, opened]);
  return <TextInput ref={input} {...props} />;
}

type Input = ComponentRef<typeof TextInput>;

/**
 * Spread before the caller's props, so each of these can be overridden.
 */
const CALM = {
  bounces: false,
  overScrollMode: 'never',
  scrollEventThrottle: 16,
  keyboardShouldPersistTaps: 'handled',
} as const;
