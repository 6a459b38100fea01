import { useRef } from 'react';
import { Platform, Pressable } from 'react-native';
import { useT } from '@/i18n/translate';
import { absoluteFill } from '../tokens/shape';

/** Closes a menu by a press beside it. */
export function MenuBackdrop({ onPress, testID }: { onPress: () => void; testID?: string }) {
  const t = useT();
  // The finger that opened the menu may still be down. Browsers turn its release into a click, which differs from a
  // real backdrop press only by having no pointer-down.
  const begun = useRef(false);
  const begin = () => {
    begun.current = true;
  };
  return (
    <Pressable
      testID={testID}
      role="button"
      aria-label={t('common.close')}
      // The keyboard has Escape for it.
      tabIndex={-1}
      style={absoluteFill}
      {...(Platform.OS === 'web' ? { onPointerDown: begin } : { onPressIn: begin })}
      onPress={() => {
        if (begun.current) onPress();
      }}
    />
  );
}
