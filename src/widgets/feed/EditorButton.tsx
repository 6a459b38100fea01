import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { GlidingView } from '@/platform/motion/glidingView';
import { Fab } from '@/ui/controls/Fab';
import { useTabBarClearance } from '@/ui/screen/layoutOffsets';
import { SPRING } from '@/ui/tokens/motion';
import { Appearing } from '../reorder/Appearing';
import type { ScrollAway } from './scrollAway';

type Props = {
  shown: boolean;
  status: 'busy' | 'attention' | null;
  scrollAway: ScrollAway;
  onPress: () => void;
};

/** Opens the AI editor. It hides while the user scrolls down. */
export function EditorButton({ shown, status, scrollAway, onPress }: Props) {
  const t = useT();
  const away = scrollAway.useAway();
  const bottom = useTabBarClearance() - 14;
  return (
    <Appearing shown={shown} inMs={260} outMs={140} style={[styles.place, { bottom }]}>
      <GlidingView
        ms={SPRING.duration}
        // The keyboard reaches it while it hides.
        onFocus={scrollAway.show}
        // A wide button's shadow would stay at the edge of the screen.
        style={{ transform: [{ translateX: away ? OFFSCREEN : 0 }], opacity: away ? 0 : 1 }}
      >
        <Fab
          label={t('dash.aiEditorFab')}
          status={status}
          hint={status === 'attention' ? t('editor.changeCardAwaitingTitle') : undefined}
          onPress={onPress}
        />
      </GlidingView>
    </Appearing>
  );
}

const OFFSCREEN = 170;

const styles = StyleSheet.create({ place: { position: 'absolute', right: 16 } });
