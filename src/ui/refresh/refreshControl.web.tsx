import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GlidingView } from '@/platform/motion/glidingView';
import { RainbowSpinner } from '../motion/RainbowSpinner';
import { SceneActiveProvider } from '../motion/sceneActivity';
import { colors } from '../tokens/colors';
import { followPull } from './pullGesture';
import type { RefreshControlType } from './refreshControl.types';

const BADGE = 40;
/** The pull distance that triggers a refresh, and where the badge waits during it. */
const TRIGGER = 64;
const REST = 20;

/** Browsers offer no pull-to-refresh inside a page: fingers, wheels and trackpads pull this badge down. */
export const RefreshControl: RefreshControlType = (props) => {
  const { enabled = true, refreshing, onRefresh, style, children } = props;
  const area = useRef<HTMLDivElement>(null);
  const [pulled, setPulled] = useState(0);

  useEffect(() => {
    if (!area.current || refreshing || !enabled) return undefined;
    return followPull(area.current, {
      onPull: (distance) => setPulled(Math.min(distance / 2, TRIGGER * 1.25)),
      onRelease(distance) {
        setPulled(0);
        if (distance / 2 >= TRIGGER) onRefresh?.();
      },
    });
  }, [enabled, refreshing, onRefresh]);

  const top = refreshing ? REST : pulled - BADGE - 8;
  return (
    <View style={[style, styles.frame]}>
      <div ref={area} style={{ display: 'contents' }}>
        {children}
      </div>
      <GlidingView
        pointerEvents="none"
        // Follows the finger directly, and animates on release.
        ms={pulled === 0 ? 200 : 0}
        style={[
          styles.badge,
          { transform: [{ translateY: top }], opacity: refreshing ? 1 : pulled / TRIGGER },
        ]}
      >
        {/* Paused while hidden, or the browser would keep painting. */}
        <SceneActiveProvider active={refreshing || pulled > 0}>
          <RainbowSpinner size={20} />
        </SceneActiveProvider>
      </GlidingView>
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  badge: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.card,
    boxShadow: '0 2px 10px rgba(18, 23, 43, 0.16)',
  },
});
