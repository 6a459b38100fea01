/*
 * Lists a deck's slides in a vertical feed and opens a pressed one in the zoomable viewer. A
 * selection from the parent scrolls the list, and scrolling reports the first visible slide back
 * through onSelect. Meanwhile the measured top of the list and its scroll offset go into shared
 * values, from which the parent can tell where each slide stands on screen. Every entry has the
 * same computed height, so offsets are known before the slides are rendered.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type FlatList } from 'react-native';
import Animated, { useAnimatedScrollHandler, type SharedValue } from 'react-native-reanimated';
import type { NotificationAttachment } from '@/api/assistant/reports';
import { ImageViewer } from '@/composer/images/ImageViewer';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { clamp } from '@/lib/clamp';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { defaultLoadSlide } from '../files/presentationFiles';
import { viewerColors } from '../viewer/viewerColors';
import { feedGeometry } from './feedGeometry';
import { GalleryPage } from './GalleryPage';

export type GalleryProps = {
  attachment: NotificationAttachment;
  /** Every new record scrolls the feed to its slide, even for the same index. */
  selection?: { index: number };
  /** Gets the first visible slide. */
  onSelect?: (index: number) => void;
  loadSlide?: (attachment: NotificationAttachment, index: number) => Promise<string>;
  onZoomChange?: (zoomed: boolean) => void;
};

type Props = GalleryProps & {
  /** Written here, for the slides that fly to the editor. */
  scrollOffset?: SharedValue<number>;
  /**
   * Receives the distance from the top of the gallery's parent to the top of the list.
   */
  feedTop?: SharedValue<number>;
  onReady?: (index: number, uri: string) => void;
  enabled?: boolean;
  bottomPadding?: number;
};

/**
 * Kept outside the component so that its identity never changes, as a FlatList does not accept a
 * new viewability config once it is mounted.
 */
const VIEWABILITY = { itemVisiblePercentThreshold: 50 };

/** A vertical feed of 16:9 slides, each of which opens in the zoomable viewer. */
export function LandscapePresentationGallery(props: Props) {
  const { attachment, selection, scrollOffset, feedTop, enabled = true, bottomPadding = 8 } = props;
  const { loadSlide = defaultLoadSlide } = props;
  const { id, revision, slide_urls: urls } = attachment;
  const t = useT();
  const { entryHeight } = feedGeometry(useWindowDimensions().width);
  const list = useRef<FlatList<string>>(null);
  const [zoomed, setZoomed] = useState<string | null>(null);

  // The two layout events arrive separately and each gives a position within its own parent, so
  // both parts are kept and added up.
  const [tops, setTops] = useState({ gallery: 0, list: 0 });
  useEffect(() => feedTop?.set(tops.gallery + tops.list), [feedTop, tops]);
  // Builds on the previous state, so that one view's measurement does not overwrite the other's.
  const noteTop = (view: keyof typeof tops, y: number) => setTops((old) => ({ ...old, [view]: y }));

  const [listHeight, setListHeight] = useState(0);
  const target = clamp(selection?.index ?? 0, 0, urls.length - 1);
  // Near its end the list stops short of the slide, and sends no event when it is there already.
  const lastOffset = Math.max(0, urls.length * entryHeight + bottomPadding - listHeight);
  const jump = useStableCallback(() => {
    // With a window 352 wide an entry is 218 high. Seven slides and a padding of 8 make 1534, so a
    // list 600 high ends at 934, and slide index 5, which would start at 1090, stops there.
    const offset = Math.min(target * entryHeight, lastOffset);
    // Set by hand because a jump that moves nothing sends no scroll event, and the shared offset
    // would keep its old value.
    scrollOffset?.set(offset);
    list.current?.scrollToOffset({ offset, animated: false });
  });
  // The selection is compared as a record, which is why a new one with the same index jumps again.
  // A new entry height, as after a rotation, or a new revision also puts the target slide back in
  // place.
  useEffect(jump, [jump, selection, target, entryHeight, revision]);

  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    // An overscroll at the top can give a negative offset, which is stored as 0.
    scrollOffset?.set(Math.max(0, contentOffset.y));
  });

  // A FlatList also refuses a changed onViewableItemsChanged handler, so the current onSelect is
  // looked up at the time of the call.
  const onViewable = useStableCallback(
    ({ viewableItems }: { viewableItems: { index?: number | null }[] }) => {
      // The list may be empty, for instance when no slide is half visible; nothing is reported
      // then. The type check lets index 0 through.
      const first = viewableItems[0]?.index;
      if (typeof first === 'number') props.onSelect?.(first);
    },
  );

  // Opening and closing both pass through here, so that the parent's onZoomChange stays in step
  // with the viewer.
  function zoom(uri: string | null) {
    setZoomed(uri);
    props.onZoomChange?.(uri !== null);
  }

  return (
    <View
      style={styles.fill}
      onLayout={({ nativeEvent }) => noteTop('gallery', nativeEvent.layout.y)}
    >
      <AppText style={styles.hint}>{t('notif.presentationZoomHint')}</AppText>
      <Private
        style={styles.fill}
        onLayout={({ nativeEvent: { layout } }) => {
          noteTop('list', layout.y);
          setListHeight(layout.height);
        }}
      >
        <Animated.FlatList
          ref={list}
          data={urls}
          keyExtractor={(url) => url}
          renderItem={({ item, index }) => (
            <GalleryPage
              index={index}
              total={urls.length}
              pictureKey={`${id} ${revision} ${item}`}
              load={() => loadSlide(attachment, index)}
              onReady={props.onReady}
              onZoom={zoom}
            />
          )}
          getItemLayout={(_, index) => ({
            length: entryHeight,
            offset: index * entryHeight,
            index,
          })}
          initialNumToRender={4}
          maxToRenderPerBatch={3}
          windowSize={5}
          bounces={false}
          overScrollMode="never"
          scrollEnabled={enabled}
          scrollEventThrottle={16}
          onScroll={onScroll}
          viewabilityConfig={VIEWABILITY}
          onViewableItemsChanged={onViewable}
          contentContainerStyle={{ paddingBottom: bottomPadding }}
        />
      </Private>
      <ImageViewer uri={zoomed} visible={zoomed !== null} onClose={() => zoom(null)} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  hint: {
    paddingHorizontal: 16,
    paddingBottom: 16,
    fontSize: 12,
    textAlign: 'center',
    color: viewerColors.muted,
  },
});
