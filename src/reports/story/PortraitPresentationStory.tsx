/*
 * Plays a deck's HTML story full screen in a web view, with native controls on top. The playback
 * hook holds the state: messages from the page go into it, and the current slide, readiness and
 * end come out and decide which layers are drawn. Until the page is ready a loading or error layer
 * stands in for the gesture layer. Going to the editor is driven by a shared progress, which
 * shrinks the page and fades the controls while the host's overlay receives the same values.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { inertProps } from '@/platform/accessibility/inertProps';
import { ownColors } from '@/platform/display/ownColors';
import { GestureRoot } from '@/platform/input/gestureRoot';
import { DocumentView } from '@/platform/webView/documentView';
import { ToastHost } from '@/ui/feedback/ToastHost';
import { colors, STORY_INK } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import type { ViewedDeck } from '../deck';
import { reportSlideAspectRatio, useEditorTransition } from '../viewer/reportPresentationMotion';
import { ViewerModal, type ViewerPresentation } from '../viewer/ViewerModal';
import { ViewerStatusBar } from '../viewer/ViewerStatusBar';
import { StoryCanvas } from './StoryCanvas';
import { StoryControls } from './StoryControls';
import { StoryEditCue } from './StoryEditCue';
import { StoryGestureLayer } from './StoryGestureLayer';
import { STORY_BACKGROUND, StoryLoading } from './StoryLoading';
import type { StoryPlayerProps } from './storyProps';
import { useStoryPlayback } from './useStoryPlayback';

type Props<Deck extends ViewedDeck> = Omit<StoryPlayerProps<Deck>, 'attachment'> & {
  visible: boolean;
  /**
   * May be missing while visible is already true; nothing is played until it is there.
   */
  attachment: Deck | null | undefined;
  presentation?: ViewerPresentation;
};

/** Plays a deck's story page full screen. Each showing, and each other deck, starts at the first slide. */
export function PortraitPresentationStory<Deck extends ViewedDeck>(props: Props<Deck>) {
  const { visible, attachment, presentation = 'modal', ...rest } = props;
  // Hiding unmounts the player and the key separates decks, so no slide, timer or message state
  // outlives a showing. A new attachment object with the same id does not restart the story.
  const player =
    visible && attachment ? (
      <StoryPlayer key={attachment.id} attachment={attachment} {...rest} />
    ) : null;
  // The modal is rendered even when there is no player, with null as its child; as a screen there
  // is nothing at all.
  return presentation === 'screen' ? (
    player
  ) : (
    <ViewerModal onBack={rest.onClose}>{player}</ViewerModal>
  );
}

function StoryPlayer<Deck extends ViewedDeck>(props: StoryPlayerProps<Deck>) {
  // While suspended, the page and the controls are inert, gestures are off and the footer is gone,
  // but the player stays mounted and keeps its slide.
  const { attachment, suspended = false, editing = false, overlay, onEdit } = props;
  const t = useT();
  const title = props.title || t('notif.storyTitle');
  // The slide, its count and the end all come from here, so gestures, progress bars, footer and
  // overlay agree on the position.
  const { view, page, ready, slide, count, ended, ...story } = useStoryPlayback(props, title);
  const transition = useEditorTransition({
    editing,
    landscape: attachment.orientation === 'landscape',
    fade: false,
  });
  const { progress } = transition;
  // Controls and edit cue share this style: they are fully visible at progress 0 and gone at 1.
  const fading = useAnimatedStyle(() => ({ opacity: 1 - progress.get() }));
  const insets = useSafeAreaInsets();
  const inert = suspended ? inertProps : null;
  // Before the page is ready, and after the end, something other than the page lies under the
  // controls, so its tone does not count then. The result picks the ink of the controls, the edit
  // cue and the status bar.
  const tone = ready && !ended ? page.tone : 'dark';
  // The background the page reports comes first. Without one, a light page gets the card colour
  // and any other the story's dark background. Only the footer uses it, to blend in with the page.
  const surfaceColor = page.background ?? (page.tone === 'light' ? colors.card : STORY_BACKGROUND);

  // The way into the editor by a drag. It gives its own haptic tap and hands over the slide on
  // show; the gesture layer gets it only when the host can edit.
  function editByDrag() {
    tap();
    onEdit?.(slide);
  }

  return (
    <View testID="portrait-presentation-story" style={styles.root}>
      <GestureRoot>
        <ViewerStatusBar ink={tone === 'light' && !suspended ? 'dark' : 'light'} />
        {story.html !== undefined && (
          <StoryCanvas
            transition={transition}
            aspectRatio={reportSlideAspectRatio(attachment.orientation)}
            bottom={props.footerBand ?? 0}
            hidden={suspended}
          >
            <DocumentView
              ref={view}
              testID="story-webview"
              title={title}
              html={story.html}
              autoplay
              focusable={false}
              scriptAfterContent={story.installer}
              onMessage={story.onStoryMessage}
              onProcessGone={story.onCrash}
              onRemoved={story.onCrash}
            />
          </StoryCanvas>
        )}
        {ready ? (
          <StoryGestureLayer
            slide={slide}
            count={count}
            enabled={!suspended && !ended && !story.held}
            nativeDismiss={props.nativeDismiss ?? false}
            transition={transition}
            onTouch={story.setTouched}
            onStep={story.goTo}
            onClose={story.close}
            onEdit={onEdit && editByDrag}
          />
        ) : (
          <StoryLoading failed={story.failed} onViewText={props.onViewText} />
        )}
        <Animated.View style={[styles.top, { top: insets.top + 8 }, fading]} {...inert}>
          <StoryControls
            title={title}
            tone={tone}
            slide={slide}
            count={count}
            timer={story.timer}
            soundOn={page.sound && story.soundOn}
            busy={props.busy ?? false}
            onToggleSound={story.toggleSound}
            onViewText={props.onViewText}
            onDownload={props.onDownload}
            onClose={story.close}
          />
        </Animated.View>
        {ready && onEdit && (
          <Animated.View style={[styles.bottom, { bottom: insets.bottom + 3 }, fading]} {...inert}>
            <StoryEditCue
              ink={STORY_INK[tone]}
              paused={story.halted}
              onPress={() => onEdit(slide)}
            />
          </Animated.View>
        )}
        {ready &&
          !ended &&
          !suspended &&
          props.footer?.({
            slide,
            surface: { color: surfaceColor, tone: page.tone },
            hold: story.setHeld,
          })}
        {typeof overlay === 'function'
          ? overlay({ ...transition, activeIndex: slide, onSelect: story.setSlide })
          : overlay}
        {ended && props.endOverlay?.({ top: story.top, replay: story.replay })}
        <ToastHost testID="story-toast" />
      </GestureRoot>
    </View>
  );
}

/**
 * The root has the same background as the loading layer and clips what the shrinking page leaves
 * outside.
 */
const styles = StyleSheet.create({
  root: { ...ownColors, flex: 1, overflow: 'hidden', backgroundColor: STORY_BACKGROUND },
  top: { position: 'absolute', left: 18, right: 18 },
  bottom: { position: 'absolute', left: 24, right: 24 },
});
