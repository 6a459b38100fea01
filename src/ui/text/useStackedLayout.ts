import { useWindowDimensions } from 'react-native';

/** In px at the text's usual size. The narrowest phones have more. */
const NARROW = 300;

/** Whether large text, or a zoomed page, leaves so few letters to a line that what is side by side has to stack. */
export function useStackedLayout(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < NARROW;
}
