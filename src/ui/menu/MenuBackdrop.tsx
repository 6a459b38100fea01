import { Pressable } from 'react-native';
import { useT } from '@/i18n/translate';
import { expectNextTap } from '@/platform/input/tapGuard';
import { absoluteFill } from '../tokens/shape';

/** Closes a menu by a press beside it. */
export function MenuBackdrop({ onPress, testID }: { onPress: () => void; testID?: string }) {
  const t = useT();
  return (
    <Pressable
      testID={testID}
      role="button"
      aria-label={t('common.close')}
      // The keyboard has Escape for it.
      tabIndex={-1}
      style={absoluteFill}
      onPress={() => {
        // Often on the button that the menu covered, which is then pressed again.
        expectNextTap();
        onPress();
      }}
    />
  );
}
