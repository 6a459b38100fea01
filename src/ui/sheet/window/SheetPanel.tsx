import { use } from 'react';
import {
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutChangeEvent,
} from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { useSheetPulls } from '@/platform/input/sheetPulls';
import { expectNextTap } from '@/platform/input/tapGuard';
import { useKeyboardPad } from '../../keyboard/keyboardMotion';
import { SheetFooterSpaceContext } from '../../screen/footerSpace';
import { colors } from '../../tokens/colors';
import { absoluteFill } from '../../tokens/shape';
import type { SheetProps } from '../sheetProps';
import { useSheetStatusBar } from '../stack/baseStatusBar';
import { CardInStack } from '../stack/CardInStack';
import { coversAppBehindCard, scalesAppBehindCard } from '../stack/cardStack';
import { SheetScrollContext, useContentAtTop } from './contentScroll';
import { useSheetDrag } from './sheetDrag';
import { useSheetMotion } from './sheetMotion';
import { SheetTop } from './SheetTop';

type Props = SheetProps & {
  open: boolean;
  onOpened: () => void;
  onAskToClose: () => void;
  onPressBackdrop: () => void;
};

/** The sheet and its backdrop: animation, dragging and keyboard avoidance. */
export function SheetPanel(props: Props) {
  const { open, onOpened, onClose, onAskToClose, onPressBackdrop, onCloseAttempt } = props;
  const { card = false, tall = false, dirty = false, contentPanning = true } = props;
  const { scaleApp = true, children } = props;
  const t = useT();
  const insets = useSafeAreaInsets();
  const fitted = !card && !tall;
  // The content of a fitted sheet ends with the bottom inset, which may go behind the keyboard.
  const aboveKeyboard = useKeyboardPad(fitted ? 0 : insets.bottom);
  const { motion, sliding, onLayout } = useSheetMotion({ open, onOpened, onClosed: onClose });
  const { atTop, report } = useContentAtTop();
  const reportSpace = use(SheetFooterSpaceContext);
  const window = useWindowDimensions();

  const held = { held: dirty, onPullHeld: () => onCloseAttempt?.() };
  const byTop = useSheetDrag(motion, { enabled: open, ...held });
  const pullable = open && atTop && contentPanning !== false;
  const byContent = useSheetDrag(motion, { enabled: pullable, ...held });
  const content = useSheetPulls(pullable);

  function onContentLayout({ nativeEvent }: LayoutChangeEvent) {
    const { height } = nativeEvent.layout;
    // On a low sheet toasts would cover the form, so they sit above the whole sheet.
    reportSpace('panel', fitted && height < LOW * window.height ? height : null);
  }

  const scales = scalesAppBehindCard(card, scaleApp);
  const covers = coversAppBehindCard(card, scaleApp);
  useSheetStatusBar(scales || covers);
  const shade = useAnimatedStyle(() => ({
    opacity: (covers ? 1 : SHADE) * (1 + motion.position.get()),
  }));

  return (
    <View
      style={[
        styles.window,
        fitted && { paddingTop: insets.top + 8 },
        // What is pressed now is meant for what the sheet still covers.
        !open && styles.leaving,
      ]}
    >
      {scales && <CardInStack name={props.name} position={motion.position} />}
      <Animated.View style={[styles.shade, shade]}>
        <Pressable
          role="button"
          aria-label={t('common.close')}
          // Cards have their own close button, and a dirty sheet doesn't close on a backdrop tap.
          aria-hidden={card || dirty}
          // The keyboard has Escape for it.
          tabIndex={-1}
          style={styles.backdrop}
          onPress={() => {
            // Often on what the sheet dims, which is then pressed again.
            expectNextTap();
            onPressBackdrop();
          }}
        />
      </Animated.View>
      <Animated.View
        onLayout={onLayout}
        style={[
          styles.panel,
          card && styles.card,
          tall && !card && styles.tall,
          { backgroundColor: props.backgroundColor ?? colors.card },
          sliding,
          aboveKeyboard,
        ]}
      >
        <View onLayout={onContentLayout} style={fitted ? styles.shrinking : styles.filling}>
          <GestureDetector gesture={byTop}>
            <View>
              <SheetTop {...props} onClose={onAskToClose} />
            </View>
          </GestureDetector>
          <GestureDetector gesture={byContent}>
            <View
              ref={content}
              style={[
                fitted
                  ? [styles.shrinking, styles.fitted, { paddingBottom: insets.bottom + 16 }]
                  : styles.filling,
                card && props.bodyPadded && styles.padded,
              ]}
            >
              <SheetScrollContext value={report}>{children}</SheetScrollContext>
            </View>
          </GestureDetector>
        </View>
      </Animated.View>
    </View>
  );
}

const SHADE = 0.38;
/** The share of the window's height up to which a sheet leaves room for toasts above it. */
const LOW = 0.7;

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end' },
  leaving: { pointerEvents: 'none' },
  shade: { ...absoluteFill, backgroundColor: '#000000' },
  backdrop: { flex: 1 },
  panel: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 26,
    borderTopRightRadius: 26,
  },
  tall: { height: '86%' },
  card: { height: '94%', borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  shrinking: { flexShrink: 1 },
  fitted: { paddingHorizontal: 20 },
  filling: { flex: 1 },
  padded: { paddingHorizontal: 20, paddingTop: 16 },
});
