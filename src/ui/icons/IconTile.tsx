/*
 * Centres its children in a square with rounded corners. The icon inside keeps its own size, and
 * `radius` does not follow `size`, so a different size may need both.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors } from '../tokens/colors';

type Props = { children: ReactNode; tint?: string; size?: number; radius?: number };

/** The tinted square behind an icon. */
export function IconTile({ children, tint = colors.brandSoft, size = 40, radius = 13 }: Props) {
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: radius,
        backgroundColor: tint,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      {children}
    </View>
  );
}
