import { createContext, use, useCallback, useEffect, useId, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

type ReportHeight = (footer: string, height: number | null) => void;

/** Lets footers report their height to their sheet; a no-op outside one. */
export const SheetFooterSpaceContext = createContext<ReportHeight>(() => {});

/** The height of a sheet's tallest footer; its toasts sit above it. */
export function useSheetFooterSpace() {
  const [heights, setHeights] = useState<Record<string, number>>({});

  // Must be stable, or footers would unregister their heights after every render.
  const report = useCallback((footer: string, height: number | null) => {
    setHeights(({ [footer]: _replaced, ...others }) =>
      height === null ? others : { ...others, [footer]: height },
    );
  }, []);

  return { space: Math.max(0, ...Object.values(heights)), report };
}

/** The layout handler of a footer that toasts are to keep clear of. */
export function useReportFooterSpace() {
  const report = use(SheetFooterSpaceContext);
  const footer = useId();
  useEffect(() => () => report(footer, null), [report, footer]);
  return ({ nativeEvent }: LayoutChangeEvent) => report(footer, nativeEvent.layout.height);
}
