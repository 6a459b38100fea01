/*
 * Wraps react-native-web's `ScrollView` and reaches its DOM node through effects, which report
 * scroll phases, start `keepFirstVisible` and apply `contentOffset`. Snapping is made of CSS
 * scroll snap and tiny marker views, whose number follows from the content length that
 * `onContentSizeChange` stores. The effects share the `view` ref, and the caller's `ref` receives
 * the same handle.
 */
import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ComponentProps,
} from 'react';
import { ScrollView, View, type ViewStyle } from 'react-native';
import { keepFirstVisible } from './keepFirstVisible.web';
import { followScrollPhases, scrollEventOf, type ScrollPhase } from './scrollPhases.web';
import type { FullScrollViewComponent, ScrollViewHandle } from './scrollView.types';

type Props = ComponentProps<typeof ScrollView>;

export const FullScrollView: FullScrollViewComponent = function FullScrollView(props: Props) {
  const { ref, children, style, contentOffset, snapToInterval, ...rest } = props;
  const { horizontal, onContentSizeChange } = props;
  const view = useRef<ScrollViewHandle>(null);
  const [length, setLength] = useState(0);
  useImperativeHandle<ScrollViewHandle | null, ScrollViewHandle | null>(
    ref,
    () => view.current,
    [],
  );

  // Reads the handlers of the latest render, so the effect below can attach its listeners once.
  const report = useEffectEvent((phase: ScrollPhase, element: HTMLElement) =>
    props[phase]?.(scrollEventOf(element)),
  );
  useEffect(() => {
    const element = elementOf(view.current);
    return element ? followScrollPhases(element, (phase) => report(phase, element)) : undefined;
  }, []);

  // Only the boolean is a dependency, so a new but equal config object doesn't restart the effect.
  const keepsVisible = Boolean(props.maintainVisibleContentPosition);
  useEffect(() => {
    const element = elementOf(view.current);
    return element && keepsVisible ? keepFirstVisible(element) : undefined;
  }, [keepsVisible]);

  // Compared as numbers: a new object with the same offset must not scroll the user back.
  const [x, y] = [contentOffset?.x, contentOffset?.y];
  useLayoutEffect(() => {
    if (x !== undefined || y !== undefined) view.current?.scrollTo({ x, y, animated: false });
  }, [x, y]);

  // Snapping waits for its markers: with only some of them the browser would leave `contentOffset`.
  const snaps = snapToInterval ? Math.ceil(length / snapToInterval) : 0;
  const snapping = { scrollSnapType: `${horizontal ? 'x' : 'y'} mandatory` } as ViewStyle;
  // One marker stands at each multiple of the interval: a length of 1000 and an interval of 300
  // give 4, at 0, 300, 600 and 900.
  const marker = {
    position: 'absolute',
    width: 1,
    height: 1,
    top: 0,
    left: 0,
    scrollSnapAlign: 'start',
    scrollSnapStop: props.disableIntervalMomentum ? 'always' : 'normal',
  } as ViewStyle;

  return (
    <ScrollView
      {...rest}
      ref={view}
      style={[style, snaps > 0 && snapping]}
      onContentSizeChange={(width, height) => {
        // This handler replaces the one in `rest`, so the caller's has to be called here.
        if (snapToInterval) setLength(horizontal ? width : height);
        onContentSizeChange?.(width, height);
      }}
    >
      {children}
      {Array.from({ length: snaps }, (_, index) => (
        <View
          key={index}
          style={[marker, { [horizontal ? 'left' : 'top']: index * (snapToInterval ?? 0) }]}
        />
      ))}
    </ScrollView>
  );
};

function elementOf(view: ScrollViewHandle | null): HTMLElement | null {
  const element: unknown = view?.getScrollableNode();
  return element instanceof HTMLElement ? element : null;
}
