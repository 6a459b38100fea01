/*
 * Shows a landscape deck full screen as a slide feed, and carries its slides over to an editor
 * that the host draws as an overlay. The feed reports its position and the files it has loaded;
 * the reader keeps both and gives them to the flying copies. A single transition progress fades
 * the feed out and moves the copies, while the overlay receives the same motion object. The layers
 * are stacked as feed, overlay, flying slides and toasts. A deck without slide pictures gets a
 * file card instead of the feed.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { inertProps } from '@/platform/accessibility/inertProps';
import { ownColors } from '@/platform/display/ownColors';
import { GestureRoot } from '@/platform/input/gestureRoot';
import { Private, PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { ToastHost } from '@/ui/feedback/ToastHost';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { AppText } from '@/ui/text/AppText';
import { withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { absoluteFill } from '@/ui/tokens/shape';
import { PresentationAttachmentCard } from '../files/PresentationAttachmentCard';
import { PresentationShareButton } from '../files/PresentationShareButton';
import {
  EDITOR_CARDS_TOP,
  startTransition,
  useEditorTransition,
  type PresentationMotion,
} from '../viewer/reportPresentationMotion';
import { ViewerButton } from '../viewer/ViewerButton';
import { viewerColors } from '../viewer/viewerColors';
import { ViewerHeader } from '../viewer/ViewerHeader';
import { ViewerModal, type ViewerPresentation } from '../viewer/ViewerModal';
import { ViewerStatusBar } from '../viewer/ViewerStatusBar';
import { LandscapePageTransition } from './LandscapePageTransition';
import { LandscapePresentationGallery, type GalleryProps } from './LandscapePresentationGallery';

type Props = GalleryProps & {
  title: string;
  presentation?: ViewerPresentation;
  /** The deck's PDF is being opened or shared. */
  busy?: boolean;
  /**
   * While set, the feed is inert, cannot be scrolled and no longer reports its visible slide.
   */
  editing?: boolean;
  onClose: () => void;
  onShare: () => void;
  /**
   * Used by the file card of a deck without slides, which falls back to onShare.
   */
  onOpenPdf?: () => void;
  /**
   * Without it there is no edit button, and no slides fly.
   */
  onEdit?: () => void;
  /**
   * Is called on every render, also when not editing, and gets the active slide along with the
   * transition.
   */
  overlay?: (motion: PresentationMotion) => ReactNode;
};

/** Shows a landscape deck as a feed of slides, full screen. */
export function LandscapePresentationReader(props: Props) {
  const reader = <Reader {...props} />;
  // Any value but "screen", including none, puts the reader in a modal of its own, whose back
  // action closes it.
  return props.presentation === 'screen' ? (
    reader
  ) : (
    <ViewerModal onBack={props.onClose}>{reader}</ViewerModal>
  );
}

function Reader(props: Props) {
  const { attachment, selection, busy, editing = false, onEdit } = props;
  const t = useT();
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const reducedMotion = useReducedMotionSetting();
  const transition = useEditorTransition({ editing, landscape: true, fade: reducedMotion });
  const { progress } = transition;
  // The feed is gone after the first quarter of the way, so that it does not show behind the
  // flying slides: progress 0.1 gives an opacity of 0.6. With reduced motion nothing flies, and
  // the fade takes the whole way.
  const fading = useAnimatedStyle(() => ({
    opacity: 1 - Math.min(1, progress.get() / (reducedMotion ? 1 : 0.25)),
  }));
  const scrollOffset = useSharedValue(0);
  // An estimate for the time until the gallery has measured itself and writes the real value.
  const feedTop = useSharedValue(insets.top + 94);

  // Keeps the selection record beside the index, so that a new record can be told from a render
  // with the same one.
  const [active, setActive] = useState({ selection, index: selection?.index ?? 0 });
  // Setting state during render makes React start over before it renders the children, so they do
  // not see the old index with the new selection.
  if (active.selection !== selection) setActive({ selection, index: selection?.index ?? 0 });
  // Serves both the feed and the overlay, which gets it as motion.onSelect. During editing the
  // feed is not given it, so only the overlay moves the active slide then.
  function select(index: number) {
    // Returning the old state for the same index spares a render; the host is still told.
    setActive((old) => (old.index === index ? old : { ...old, index }));
    props.onSelect?.(index);
  }
  const motion = { ...transition, activeIndex: active.index, onSelect: select };

  const version = `${attachment.id} ${attachment.revision}`;
  // Files by slide index, filled as pages report them. Only slides found here get a flying copy,
  // so one that has not loaded yet does not fly.
  const [ready, setReady] = useState({ version, uris: {} as Record<number, string> });
  // Another deck or revision may have other pictures under the same indexes, so the collected
  // files are dropped.
  if (ready.version !== version) setReady({ version, uris: {} });

  return (
    <View testID="landscape-presentation-reader" style={styles.root}>
      <GestureRoot>
        <ViewerStatusBar />
        <Animated.View
          style={[styles.fill, { paddingTop: insets.top }, fading]}
          {...(editing ? inertProps : null)}
        >
          <ViewerHeader
            title={props.title}
            closeLabel={t('notif.storyClose')}
            onClose={props.onClose}
            action={<PresentationShareButton busy={busy} onPress={props.onShare} />}
          />
          {attachment.slide_urls.length > 0 ? (
            <LandscapePresentationGallery
              attachment={attachment}
              selection={selection}
              loadSlide={props.loadSlide}
              enabled={!editing}
              onSelect={editing ? undefined : select}
              scrollOffset={scrollOffset}
              feedTop={feedTop}
              onReady={(index, uri) =>
                setReady((old) => ({ ...old, uris: { ...old.uris, [index]: uri } }))
              }
              onZoomChange={props.onZoomChange}
              bottomPadding={insets.bottom + (onEdit ? 64 : 12)}
            />
          ) : (
            <Private style={styles.fileOnly}>
              <PresentationAttachmentCard
                attachment={attachment}
                busy={busy}
                onPress={props.onOpenPdf ?? props.onShare}
              />
            </Private>
          )}
          {onEdit && (
            <>
              <LinearGradient colors={FOG} style={[styles.fog, { height: insets.bottom + 100 }]} />
              <ViewerButton
                onPress={() => {
                  // The transition is started in the press itself, before the host is told and can
                  // answer with the editing prop.
                  startTransition(transition, 1, reducedMotion);
                  onEdit();
                }}
                style={[styles.edit, { bottom: insets.bottom + 8 }]}
              >
                <AppText style={styles.editLabel}>{t('notif.storyEdit')}</AppText>
              </ViewerButton>
            </>
          )}
        </Animated.View>
        {props.overlay?.(motion)}
        {onEdit && !reducedMotion && (
          <View style={styles.flights} {...PRIVATE_VIEW_PROPS} {...inertProps}>
            {Object.entries(ready.uris).map(([index, uri]) => (
              <LandscapePageTransition
                key={`${version} ${index}`}
                uri={uri}
                index={Number(index)}
                width={width}
                feedTop={feedTop}
                scrollOffset={scrollOffset}
                editorTop={insets.top + EDITOR_CARDS_TOP}
                motion={motion}
              />
            ))}
          </View>
        )}
        <ToastHost testID="reader-toast" />
      </GestureRoot>
    </View>
  );
}

/** Dark by its middle, so that the edit control stays readable over a light slide. */
const FOG = [
  withAlpha(viewerColors.bg, 0),
  withAlpha(viewerColors.bg, 0.76),
  withAlpha(viewerColors.bg, 0.82),
] as const;

/**
 * The fog and the flying slides lie over the feed but take no touches, so the feed can still be
 * scrolled beneath them.
 */
const styles = StyleSheet.create({
  root: { ...ownColors, flex: 1, backgroundColor: viewerColors.bg },
  fill: { flex: 1 },
  fileOnly: { padding: 16 },
  fog: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  edit: { position: 'absolute', left: 16, right: 16, minHeight: 48 },
  editLabel: { fontFamily: fonts.bodySemi, color: viewerColors.accent },
  flights: { ...absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
