import { createContext, use, useCallback, useEffect, useId, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { createStore } from '@/lib/state/store';
import { useScreenFocused } from '../navigation/screenFocus';

type Heights = Record<string, number>;
type ReportHeight = (footer: string, height: number | null) => void;

/** The footers of the screen in front. */
const screenFooters = createStore<Heights>({});

/** Lets footers report their height to their sheet, and those outside one to the app. */
export const SheetFooterSpaceContext = createContext<ReportHeight>((footer, height) =>
  screenFooters.set(withFooter(screenFooters.get(), footer, height)),
);

/** The height of a sheet's tallest footer; its toasts sit above it. */
export function useSheetFooterSpace() {
  const [heights, setHeights] = useState<Heights>({});

  // Must be stable, or footers would unregister their heights after every render.
  const report = useCallback<ReportHeight>((footer, height) => {
    setHeights((old) => withFooter(old, footer, height));
  }, []);

  return { space: tallest(heights), report };
}

/** The same for the screen in front. */
export const useScreenFooterSpace = () => screenFooters.useSelector(tallest);

/** The layout handler of a footer that toasts are to keep clear of. */
export function useReportFooterSpace() {
  const report = use(SheetFooterSpaceContext);
  const focused = useScreenFocused();
  const footer = useId();
  const [height, setHeight] = useState<number | null>(null);
  useEffect(() => {
    if (!focused) return undefined;
    report(footer, height);
    return () => report(footer, null);
  }, [report, footer, focused, height]);
  return ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
}

function withFooter(heights: Heights, footer: string, height: number | null): Heights {
  const { [footer]: _replaced, ...others } = heights;
  return height === null ? others : { ...others, [footer]: height };
}

const tallest = (heights: Heights) => Math.max(0, ...Object.values(heights));
