import {
  Children,
  startTransition,
  use,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  type ComponentRef,
  type ReactNode,
} from 'react';
import { Dimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { ScrollTopContext } from './scrollTop';

/** A screenful of low rows. */
const FIRST_BATCH = 16;
/** About as many as a slow phone mounts within a frame. */
const BATCH = 4;
const AHEAD_PX = 3000;
const USUAL_ROW_HEIGHT = 60;
/**
 * A browser then holds on to what stands below the rows. After a jump to the end their real heights would otherwise
 * push buttons away under a finger.
 */
const NO_ANCHOR = { overflowAnchor: 'none' } as ViewStyle;

type Props = {
  /** Between the rows. */
  gap?: number;
  /** How many rows to mount at once, for a far one that is to be scrolled to. */
  atLeast?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * The rows of a list that may be long. More than a screenful mount bit by bit, and those far below the view
 * once the scroll view comes near them; until then the list keeps their room, so that nothing below it jumps.
 */
export function LazyRows({ gap = 0, atLeast = 0, style, children }: Props) {
  // By hand: with new elements every batch would render all rows again.
  const rows = useMemo(() => Children.toArray(children), [children]);
  const total = rows.length;
  const scrollTop = use(ScrollTopContext);
  const view = useRef<ComponentRef<typeof View>>(null);
  const [{ count, rowHeight, overtaken }, setMounted] = useState({
    count: FIRST_BATCH,
    rowHeight: 0,
    /** The view is below the mounted rows. */
    overtaken: false,
  });
  const waiting = Math.max(0, total - count);
  const room = waiting * rowHeight;

  // A search that is cleared would otherwise bring all rows back at once.
  const kept = Math.max(FIRST_BATCH, total + BATCH);
  if (count > kept) setMounted({ count: kept, rowHeight, overtaken });
  else if (count < Math.min(atLeast, total)) setMounted({ count: atLeast, rowHeight, overtaken });

  function grow() {
    if (waiting === 0) {
      if (overtaken) setMounted({ count, rowHeight, overtaken: false });
      return;
    }
    const { top = 0, height = 0 } = view.current?.getBoundingClientRect() ?? {};
    // Nothing has a height while the screen is hidden.
    const measured = height > 0 ? (height - room + gap) / count : rowHeight || USUAL_ROW_HEIGHT;
    const end = top + count * measured;
    const bottom = Dimensions.get('window').height;
    if (scrollTop && end > bottom + AHEAD_PX) return;
    const isBehind = end < bottom;
    // Rows that the view has overtaken can come faster: it shows none that could be pressed meanwhile.
    const batch = isBehind ? FIRST_BATCH : BATCH;
    startTransition(() =>
      setMounted({ count: count + batch, rowHeight: measured, overtaken: isBehind }),
    );
  }

  const isLong = waiting > 0;
  // Before the first paint: a scroll view that returns to its old position needs the full height.
  useLayoutEffect(() => {
    const { height = 0 } = (isLong && view.current?.getBoundingClientRect()) || {};
    if (height > 0)
      setMounted((old) => (old.rowHeight > 0 ? old : { ...old, rowHeight: height / old.count }));
  }, [isLong]);

  const onGrow = useEffectEvent(grow);
  useEffect(() => {
    const frame = requestAnimationFrame(() => onGrow());
    return () => cancelAnimationFrame(frame);
  }, [count, total]);
  useEffect(() => scrollTop?.subscribe(() => onGrow()), [scrollTop]);

  return (
    <View ref={view} style={[style, { gap, paddingBottom: room }, overtaken && NO_ANCHOR]}>
      {isLong ? rows.slice(0, count) : rows}
    </View>
  );
}
