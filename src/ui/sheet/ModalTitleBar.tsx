/*
 * Lays out a sheet's title between two sides of buttons. The left side takes back, a leading close
 * or a cancel text, and the right side takes an action or the close button. The buttons run their
 * callbacks through one wrapper that gives haptic feedback first; the bar itself closes nothing
 * and leaves that to the caller.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { ChevronLeftIcon, CloseIcon } from '../icons/icons';
import { AppText } from '../text/AppText';
import { colors, searchFill } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';

/**
 * Includes the hairline border, as React Native counts borders within the height.
 */
export const MODAL_TITLE_BAR_HEIGHT = 56;

type TitleBarAction = { label: string; onPress: () => void; disabled?: boolean; testID?: string };

type Props = {
  title: string;
  onClose: () => void;
  /**
   * Its presence shows the back button, which wins over `leadingClose`.
   */
  onBack?: () => void;
  /**
   * When false, removes the close button from either side; `cancelLabel` still shows.
   */
  showClose?: boolean;
  /** Puts the close button where the back button would be. */
  leadingClose?: boolean;
  /** A text button that closes the sheet, where the back button would be. */
  cancelLabel?: string;
  /** Replaces the close button. */
  action?: TitleBarAction;
};

export function ModalTitleBar(props: Props) {
  const { title, onClose, onBack, showClose = true, leadingClose = false, action } = props;
  // One element for two possible places: `leadingClose` decides which side may render it, so it
  // can't appear twice. An `action` displaces it on the right but not on the left.
  const close = showClose && <CloseButton onPress={onClose} />;
  return (
    <View style={styles.bar}>
      <View style={styles.side}>
        {onBack ? <BackButton onPress={onBack} /> : leadingClose && close}
        {props.cancelLabel && <ActionButton label={props.cancelLabel} onPress={onClose} />}
      </View>
      <AppText role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </AppText>
      <View style={[styles.side, styles.end]}>
        {action ? <ActionButton {...action} /> : !leadingClose && close}
      </View>
    </View>
  );
}

function BackButton({ onPress }: { onPress: () => void }) {
  const t = useT();
  return (
    <Pressable
      role="button"
      aria-label={t('common.back')}
      style={styles.back}
      onPress={withTap(onPress)}
    >
      <ChevronLeftIcon size={22} color={colors.brand} />
    </Pressable>
  );
}

/**
 * The 44 px circle and a `hitSlop` of 4 make a touch area of 52.
 */
function CloseButton({ onPress }: { onPress: () => void }) {
  const t = useT();
  return (
    <Pressable
      role="button"
      aria-label={t('common.close')}
      hitSlop={4}
      style={styles.close}
      onPress={withTap(onPress)}
    >
      <CloseIcon size={28} strokeWidth={1.8} color={colors.textSecondary} />
    </Pressable>
  );
}

/**
 * The text has no minimum size, so `hitSlop` is what enlarges its touch area. `disabled` blocks
 * the press, and `aria-disabled` tells screen readers.
 */
function ActionButton({ label, onPress, disabled = false, testID }: TitleBarAction) {
  return (
    <Pressable
      role="button"
      testID={testID}
      disabled={disabled}
      aria-disabled={disabled}
      hitSlop={8}
      style={disabled && styles.disabled}
      onPress={withTap(onPress)}
    >
      <AppText style={styles.action}>{label}</AppText>
    </Pressable>
  );
}

/**
 * The feedback comes first, so it doesn't wait for the action's work. The action's result is
 * dropped: a promise from it is not awaited here.
 */
function withTap(action: () => void) {
  return () => {
    tap();
    action();
  };
}

/**
 * Both sides keep at least 52 px even when empty, so the title stays centred with a button on one
 * side. A longer text button widens its side and shifts the title.
 */
const styles = StyleSheet.create({
  bar: {
    height: MODAL_TITLE_BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  side: { minWidth: 52, alignItems: 'flex-start' },
  end: { alignItems: 'flex-end' },
  title: { flex: 1, textAlign: 'center', fontFamily: fonts.bodySemi, fontSize: 17 },
  back: { width: 44, height: 44, justifyContent: 'center' },
  close: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: searchFill,
  },
  disabled: { opacity: 0.5 },
  action: { fontFamily: fonts.bodySemi, fontSize: 17, color: colors.brand },
});
