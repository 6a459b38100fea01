import { createContext, use, useCallback, useEffect, useId, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

type ReportHeight = (footer: string, height: number | null) => void;

/** Carries the report to the footers in a sheet; outside of one nobody listens. */
export const SheetFooterSpaceContext = createContext<ReportHeight>(() => {});

/** The room that a sheet's tallest footer takes; its toasts stand above it. */
export function useSheetFooterSpace() {
  const [heights, setHeights] = useState<Record<string, number>>({});

  // Were it another one each time, footers would take their heights back after every drawing.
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
