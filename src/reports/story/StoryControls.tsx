/*
 * Draws the top of a story: one progress bar per slide, then a row with the title, sound, share
 * and close buttons. It keeps no state; position, timer and sound come in as props and presses go
 * out through callbacks. One ink, chosen by the tone, colours it all, so that it stays legible on
 * light and dark pages.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { CloseIcon, SoundIcon } from '@/ui/icons/icons';
import { PelmoraLogoMark } from '@/ui/icons/PelmoraLogoMark';
import { AppText } from '@/ui/text/AppText';
import { STORY_INK } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { PresentationShareButton } from '../files/PresentationShareButton';
import { ViewerButton } from '../viewer/ViewerButton';
import type { StoryTone } from './storyPage';
import { StoryProgress } from './StoryProgress';
import type { SlideTimer } from './useSlideTimer';

type Props = {
  title: string;
  /** The tone of what lies under the controls. */
  tone: StoryTone;
  /**
   * Counted from 0, as the bars compare it with their own index.
   */
  slide: number;
  /**
   * With 0, as before the page has reported its slides, no bars are drawn.
   */
  count: number;
  /**
   * Shared by all the bars; each gets its own index and the active one to tell whether it is past,
   * running or still to come.
   */
  timer: SlideTimer;
  /** Null for a silent story, which has no sound button. */
  soundOn: boolean | null;
  /**
   * Goes to the share button only; the other buttons stay usable.
   */
  busy: boolean;
  onToggleSound: () => void;
  /**
   * Called by a press on the logo or the title, which form one button.
   */
  onViewText: () => void;
  /**
   * Called by the share button.
   */
  onDownload: () => void;
  onClose: () => void;
};

/** The progress bars, the title and the buttons at the top of a story. */
export function StoryControls(props: Props) {
  // The sound value has three states: null leaves the button out, while true and false keep it and
  // name the action a press will take, so a story with sound on offers to turn it off.
  const { title, tone, slide, count, timer, soundOn } = props;
  const t = useT();
  // The share button's spinner has no ink of its own and gets a matching tone instead: brand on
  // light, light on dark.
  const ink = STORY_INK[tone];
  return (
    <View>
      <View style={styles.bars}>
        {Array.from({ length: count }, (_, index) => (
          <StoryProgress key={index} index={index} activeIndex={slide} timer={timer} ink={ink} />
        ))}
      </View>
      <View style={styles.heading}>
        <ViewerButton
          label={t('notif.storyDetails')}
          haptic={false}
          onPress={props.onViewText}
          style={styles.titleButton}
        >
          <PelmoraLogoMark size={25} />
          <Private style={styles.titleBox}>
            <AppText numberOfLines={1} style={[styles.title, { color: ink }]}>
              {title}
            </AppText>
          </Private>
        </ViewerButton>
        {soundOn !== null && (
          <ViewerButton
            testID="story-sound"
            label={t(soundOn ? 'notif.storySoundOff' : 'notif.storySoundOn')}
            onPress={props.onToggleSound}
          >
            <SoundIcon size={22} color={ink} off={!soundOn} />
          </ViewerButton>
        )}
        <PresentationShareButton
          busy={props.busy}
          onPress={props.onDownload}
          color={ink}
          spinnerTone={tone === 'light' ? 'brand' : 'light'}
        />
        <ViewerButton label={t('notif.storyClose')} onPress={props.onClose} style={styles.close}>
          <CloseIcon size={22} color={ink} />
        </ViewerButton>
      </View>
    </View>
  );
}

/**
 * The title takes the width that the buttons leave and is cut to one line. The close button's
 * negative margin lets it reach 10 past the row's right edge.
 */
const styles = StyleSheet.create({
  bars: { flexDirection: 'row', gap: 4 },
  heading: { flexDirection: 'row', alignItems: 'center', marginTop: 5 },
  titleButton: { flex: 1, flexDirection: 'row', gap: 9 },
  titleBox: { flex: 1 },
  title: { fontFamily: fonts.bodySemi, fontSize: 13 },
  close: { marginRight: -10 },
});
