import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useStableCallback } from '@/lib/async/stableCallback';
import { MovingView } from '@/platform/motion/movingView';
import { absoluteFill } from '@/ui/tokens/shape';
import type { MenuTarget } from './menuStore';
import { FLIGHT_MS, tileFlight, tileGrid } from './tiles';

type Props = {
  /** The removed card, with its picture. */
  target: MenuTarget;
  onDone: () => void;
};

/**
 * Breaks a removed card into tiles that fly away, over the whole screen.
 *
 * @public It needs the card's picture, which only a system context menu takes; Android and browsers have none, so this
 * is mounted only in the gallery.
 */
export function WidgetDisintegration({ target, onDone }: Props) {
  const { x, y, w, h, uri } = target;
  const [tiles] = useState(() => createTiles(w, h));
  const done = useStableCallback(onDone);
  useEffect(() => {
    const timer = setTimeout(done, FLIGHT_MS + 100);
    return () => clearTimeout(timer);
  }, [done]);

  return (
    <View aria-hidden style={styles.screen}>
      <View style={[styles.card, { left: x, top: y }]}>
        {tiles.map(({ left, top, width, height, motion }) => (
          <MovingView
            key={`${left} ${top}`}
            motion={motion}
            style={[styles.tile, { left, top, width, height }]}
          >
            <Image
              source={{ uri }}
              style={[styles.picture, { left: -left, top: -top, width: w, height: h }]}
            />
          </MovingView>
        ))}
      </View>
    </View>
  );
}

function createTiles(w: number, h: number) {
  const { columns, rows, width, height } = tileGrid(w, h);
  return Array.from({ length: rows * columns }, (_, index) => {
    const column = index % columns;
    const top = Math.floor(index / columns) * height;
    const motion = tileFlight(column, Math.random);
    return { left: column * width, top, width, height, motion };
  });
}

const styles = StyleSheet.create({
  screen: { ...absoluteFill, zIndex: 50, pointerEvents: 'none' },
  card: { position: 'absolute' },
  tile: { position: 'absolute', overflow: 'hidden' },
  picture: { position: 'absolute' },
});
