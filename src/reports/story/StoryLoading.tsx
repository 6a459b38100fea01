/*
 * Fills its parent with an opaque dark cover that shows a spinner while the story loads. Once
 * `failed` is set, an error message and a button take the spinner's place. The component keeps no
 * state, so the caller decides when the cover appears and when it goes.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { ViewerButton } from '../viewer/ViewerButton';
import { viewerColors } from '../viewer/viewerColors';

/**
 * Equals rgb(16, 17, 19).
 */
export const STORY_BACKGROUND = '#101113';

/** Covers the page until it says that it is ready. */
export function StoryLoading({ failed, onViewText }: { failed: boolean; onViewText: () => void }) {
  const t = useT();
  // The failed state offers no retry here; `onViewText` is the one way on, so the caller must lead
  // somewhere useful from it.
  return (
    <View testID="story-loading" style={styles.cover}>
      {failed ? (
        <>
          <AppText style={styles.message}>{t('notif.storyLoadError')}</AppText>
          <ViewerButton haptic={false} onPress={onViewText}>
            <AppText variant="bodyMedium" style={styles.action}>
              {t('notif.storyDetails')}
            </AppText>
          </ViewerButton>
        </>
      ) : (
        <RainbowSpinner size={20} tone="light" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    backgroundColor: STORY_BACKGROUND,
  },
  message: { marginHorizontal: 20, textAlign: 'center', color: colors.card },
  action: { color: viewerColors.accent },
});
