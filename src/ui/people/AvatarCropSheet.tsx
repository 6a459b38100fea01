/*
 * Shows a photo behind a square window, lets the user drag and pinch it, and hands on the chosen
 * part as a cropped picture. Both gestures update one shared view of zoom and offset, and each new
 * view passes through `covering`, so no gap opens at the edges of the square. The animated style
 * draws from that same view. On "Done", `cropRect` turns it into pixels of the photo, `cropPhoto`
 * cuts them out, and `onCropped` gets the resulting URI.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  GestureDetector,
  GestureHandlerRootView,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { cropPhoto } from '@/platform/files/cropPhoto';
import { PRIVATE_VIEW_PROPS } from '../feedback/Private';
import { saveWithFeedback } from '../feedback/saveFeedback';
import { Sheet } from '../sheet/Sheet';
import { SheetFooter } from '../sheet/SheetFooter';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { covering, cropRect, type CropPhoto, type CropView } from './avatarCrop';

const AVATAR_PIXELS = 512;
const AVATAR_QUALITY = 0.82;

type Props = {
  /** Null hides the sheet. */
  photo: CropPhoto | null;
  onClose: () => void;
  /** Gets the URI of a temporary JPEG; "Done" shows a spinner until a returned promise settles. */
  onCropped: (uri: string) => unknown;
};

/** Lets the user choose the square of a photo that becomes an avatar. */
export function AvatarCropSheet({ photo, onClose, onCropped }: Props) {
  const t = useT();
  // The cropper is keyed by the photo's URI, so another photo starts centred at zoom 1 instead of
  // inheriting the last one's view.
  return (
    <Sheet
      card
      visible={photo !== null}
      title={t('profile.cropTitle')}
      contentPanning={false}
      onClose={onClose}
    >
      {photo && <Cropper key={photo.uri} photo={photo} onCropped={onCropped} />}
    </Sheet>
  );
}

function Cropper({ photo, onCropped }: { photo: CropPhoto; onCropped: Props['onCropped'] }) {
  const t = useT();
  const [saving, setSaving] = useState(false);
  // 28 points stay free on each side, up to a square of 320: a window 360 wide gives 304, one 400
  // wide gives 320.
  const side = Math.min(useWindowDimensions().width - 56, 320);
  // Scales the shorter edge to the square: 2000 by 1000 with a side of 300 gives 0.3, so the photo
  // lies 600 by 300 at zoom 1. The inner 1 avoids dividing by zero when a dimension is 0.
  const fit = side / Math.max(1, Math.min(photo.width, photo.height));
  const width = photo.width * fit;
  const height = photo.height * fit;
  const view = useSharedValue<CropView>({ zoom: 1, x: 0, y: 0 });

  const pan = usePanGesture({
    averageTouches: true,
    // The changes are counted from the previous event, so they are added to the current offset,
    // not to the one at the start of the drag.
    onUpdate: ({ changeX, changeY }) => {
      'worklet';
      const { zoom, x, y } = view.get();
      view.set(covering({ zoom, x: x + changeX, y: y + changeY }, width, height, side));
    },
  });
  const pinch = usePinchGesture({
    onUpdate: ({ scaleChange }) => {
      'worklet';
      const { zoom, x, y } = view.get();
      // Only the limited zoom is taken from this first call, because the offset has to grow by
      // what the zoom really gained. At zoom 4 a change of 1.5 stops at 5, so `grown` is 1.25 and
      // an `x` of 40 becomes 50, which keeps the same spot of the photo in the middle.
      const next = covering({ zoom: zoom * scaleChange, x, y }, width, height, side).zoom;
      const grown = next / zoom;
      // Limited again, since zooming out leaves less room to shift and the scaled offset could
      // uncover an edge.
      view.set(covering({ zoom: next, x: x * grown, y: y * grown }, width, height, side));
    },
  });
  const gesture = useSimultaneousGestures(pan, pinch);
  // The shifts come before the scale, so they stay in screen points and aren't multiplied by the
  // zoom, as `covering` and `cropRect` expect.
  const placed = useAnimatedStyle(() => {
    const { zoom, x, y } = view.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale: zoom }] };
  });

  async function save() {
    setSaving(true);
    // Read before the first await, so a gesture during the save doesn't change what is cut out.
    const square = cropRect(photo, view.get(), side);
    await saveWithFeedback(
      async () => onCropped(await cropPhoto(photo.uri, square, AVATAR_PIXELS, AVATAR_QUALITY)),
      { failed: t('profile.photoChangeError'), placement: 'bar' },
    );
    setSaving(false);
  }

  return (
    <>
      <GestureHandlerRootView style={styles.stage}>
        <GestureDetector gesture={gesture}>
          <View
            testID="avatar-crop"
            {...PRIVATE_VIEW_PROPS}
            style={[styles.square, { width: side, height: side }]}
          >
            <Animated.Image
              source={{ uri: photo.uri }}
              style={[styles.photo, { width, height }, placed]}
            />
          </View>
        </GestureDetector>
        <AppText style={styles.hint}>{t('profile.cropHint')}</AppText>
      </GestureHandlerRootView>
      <SheetFooter label={t('common.done')} loading={saving} onPress={() => void save()} />
    </>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 18 },
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 28,
    backgroundColor: colors.line,
  },
  photo: { flexShrink: 0, pointerEvents: 'none' },
  hint: { marginHorizontal: 28, fontSize: 14, textAlign: 'center', color: colors.textTertiary },
});
