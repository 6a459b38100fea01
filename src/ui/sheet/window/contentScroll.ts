import { createContext, use, useCallback, useEffect, useId, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

type ReportScroll = (list: string, scrolled: boolean) => void;

export const SheetScrollContext = createContext<ReportScroll>(() => {});

/** Whether all lists in a sheet are scrolled to the top. Only then does dragging them move the sheet. */
export function useContentAtTop() {
  const [scrolledLists, setScrolledLists] = useState<readonly string[]>([]);
  const report = useCallback<ReportScroll>((list, scrolled) => {
    setScrolledLists((lists) => {
      if (lists.includes(list) === scrolled) return lists;
      return scrolled ? [...lists, list] : lists.filter((other) => other !== list);
    });
  }, []);
  return { atTop: scrolledLists.length === 0, report };
}

/** For a list's `onScroll`, so that dragging it at its top moves the sheet. */
export function useListInSheet() {
  const report = use(SheetScrollContext);
  const list = useId();
  const [scrolled, setScrolled] = useState(false);

  useEffect(() => {
    report(list, scrolled);
    return () => report(list, false);
  }, [report, list, scrolled]);

  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setScrolled(nativeEvent.contentOffset.y > 0);
}
