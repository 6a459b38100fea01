import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import type { DetailEditor } from './detailEditor';

/** Attaches the inline editor to one widget's detail; without either there is no port and no layer. */
export function useDetailEditor(
  editor: DetailEditor | undefined,
  widgetId: string | undefined,
  title: string,
) {
  const shift = useSharedValue(0);
  const shiftStyle = useAnimatedStyle(() => ({ transform: [{ translateY: shift.get() }] }));
  if (!editor || !widgetId) return { port: undefined, shiftStyle, layer: null };
  return {
    port: editor.port(widgetId),
    shiftStyle,
    layer: <editor.Layer widgetId={widgetId} title={title} shift={shift} />,
  };
}
