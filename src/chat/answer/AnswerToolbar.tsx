/*
 * Shows a row of icon buttons for an answer: copy, thumbs up, thumbs down and share. Copying is
 * done here and ends in a toast or a failure notice, while rating and sharing are passed to the
 * caller. The current rating comes in as a prop and colours its icon, so the row keeps no state of
 * its own.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { t as translate, useT } from '@/i18n/translate';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { clipboard } from '@/platform/system/clipboard';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { showToast } from '@/ui/feedback/toast';
import { LinePath } from '@/ui/icons/lineIcon';
import { colors } from '@/ui/tokens/colors';
import type { Rating } from '../feedback/reasons';

export const ANSWER_TOOLBAR_PATHS = {
  copy: 'M11 8.5h7a2.5 2.5 0 0 1 2.5 2.5v7a2.5 2.5 0 0 1-2.5 2.5h-7A2.5 2.5 0 0 1 8.5 18v-7A2.5 2.5 0 0 1 11 8.5zM5.5 15.4A2.5 2.5 0 0 1 3.5 13V6A2.5 2.5 0 0 1 6 3.5h7a2.5 2.5 0 0 1 2.4 2',
  up: 'M7.5 10.5v10H5a2 2 0 0 1-2-2v-6a2 2 0 0 1 2-2zl3.8-7.3c1.9 0 3 1.4 2.6 3.2l-.6 3h5.2c1.5 0 2.6 1.4 2.3 2.9l-1.3 6.3a2.4 2.4 0 0 1-2.3 1.9H7.5',
  down: 'M16.5 13.5v-10H19a2 2 0 0 1 2 2v6a2 2 0 0 1-2 2zl-3.8 7.3c-1.9 0-3-1.4-2.6-3.2l.6-3H5.5c-1.5 0-2.6-1.4-2.3-2.9l1.3-6.3a2.4 2.4 0 0 1 2.3-1.9h9.7',
  share:
    'M12 15V3.5M7.8 7.6 12 3.5l4.2 4.1M4.5 12.5V18A2.5 2.5 0 0 0 7 20.5h10a2.5 2.5 0 0 0 2.5-2.5v-5.5',
} as const;

/**
 * Derived from the icon paths, so a new action starts with a path there. `LABELS` then needs the
 * same key, or looking up its label no longer compiles.
 */
type Action = keyof typeof ANSWER_TOOLBAR_PATHS;

/**
 * The default set, in display order. A caller's `actions` replaces it and sets its own order.
 */
const ALL_ACTIONS = ['copy', 'up', 'down', 'share'] as const;

const LABELS = {
  copy: 'chat.copyAnswer',
  up: 'chat.likeTitle',
  down: 'chat.dislikeTitle',
  share: 'chat.shareAnswer',
} as const;

type Props = {
  copyText: string;
  rating?: Rating | null;
  actions?: readonly Action[];
  onFeedback: (rating: Rating) => void;
  onShare?: () => void;
  /** Runs before every action, for a haptic. */
  onPress?: () => void;
};

export function AnswerToolbar(props: Props) {
  const { copyText, rating, actions = ALL_ACTIONS, onFeedback, onShare, onPress } = props;
  const t = useT();

  // After copy and share are ruled out, only `up` and `down` are left, and these go to
  // `onFeedback` as ratings. Share does nothing when no `onShare` is given.
  function run(action: Action) {
    onPress?.();
    if (action === 'copy') void copy(copyText);
    else if (action === 'share') onShare?.();
    else onFeedback(action);
  }

  return (
    <View style={styles.row}>
      {actions.map((action) => (
        <Pressable
          key={action}
          role="button"
          aria-label={t(LABELS[action])}
          {...selectedProps(action === rating)}
          onPress={() => run(action)}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <LinePath
            path={ANSWER_TOOLBAR_PATHS[action]}
            size={18}
            strokeWidth={1.6}
            color={action === rating ? colors.brand : colors.textTertiary}
          />
        </Pressable>
      ))}
    </View>
  );
}

/**
 * Runs outside rendering, where hooks can't be called, hence the plain `translate` instead of
 * `useT`.
 */
async function copy(text: string) {
  if (await clipboard.write(text)) showToast(translate('common.copied'));
  else notifyFailed(translate('common.copyFailed'), 'bar');
}

/**
 * A button of 42 around an icon of 18 leaves 12 on each side, and the left margin of -12 takes
 * this back so that the first icon lines up with the answer's edge. The vertical -8 reduces the
 * row's height in the layout from 42 to 26 without shrinking the buttons.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginLeft: -12, marginVertical: -8 },
  button: { width: 42, height: 42, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
