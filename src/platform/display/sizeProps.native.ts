import type { UseSizeProps } from './sizeProps.types';

export const useSizeProps: UseSizeProps = (onSize) => ({
  onLayout: ({ nativeEvent }) => onSize(nativeEvent.layout),
});
