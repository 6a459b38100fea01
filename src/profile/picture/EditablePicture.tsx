/*
 * Wraps a picture in a button that leads to the photo library, directly when there is no picture
 * yet and through a menu otherwise. The chosen image goes to the parent through onPick; saving is
 * the parent's work too, and comes back as busy. The only data kept here is the open menu. An
 * upload chosen in that menu goes through the picker follow-up, which also hears when the sheet
 * has been dismissed.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { pickImages } from '@/platform/files/pickers';
import type { PickedImage } from '@/platform/files/pickers.types';
import { TapTarget } from '@/ui/controls/TapTarget';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { CameraIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { usePickerFollowUp } from '@/ui/sheet/pickerFollowUp';
import { ReportActionSheet, type ActionSheetMenu } from '@/ui/sheet/ReportActionSheet';
import { colors } from '@/ui/tokens/colors';
import { disc } from '@/ui/tokens/shape';

type Props = {
  /** The button's label, and the title of its menu. */
  label: string;
  uploadLabel: string;
  removeLabel: string;
  /** Shown when the photo library doesn't open. */
  failed: string;
  /** Without a picture there is nothing to remove, and a press opens the library at once. */
  hasPicture: boolean;
  /** A change is being saved. */
  busy: boolean;
  onPick: (image: PickedImage) => void;
  onRemove: () => void;
  children: ReactNode;
};

/** A picture that a press replaces or removes. */
export function EditablePicture(props: Props) {
  const { label, uploadLabel, removeLabel, failed, hasPicture, busy, onPick, onRemove, children } =
    props;
  const t = useT();
  const [menu, setMenu] = useState<ActionSheetMenu | null>(null);
  const picker = usePickerFollowUp();

  // A result without a first image calls nothing. The failure handler is the second argument of
  // then, so it answers a rejected pickImages but not an error thrown inside onPick.
  function pick() {
    pickImages({ limit: 1 }).then(
      (images) => images?.[0] && onPick(images[0]),
      () => notifyFailed(failed),
    );
  }

  function press() {
    if (!hasPicture) return pick();
    setMenu({
      title: label,
      cancel: t('common.cancel'),
      actions: [
        { label: uploadLabel, onPress: () => picker.choose(pick) },
        { label: removeLabel, destructive: true, onPress: onRemove },
      ],
    });
  }

  // While busy the button is disabled, so a press can't start a second change before the first is
  // saved, and the spinner takes the camera's place.
  return (
    <>
      <TapTarget
        aria-label={label}
        aria-busy={busy}
        disabled={busy}
        onPress={press}
        style={styles.button}
      >
        {children}
        <View style={styles.badge}>
          {busy ? <RainbowSpinner size={16} /> : <CameraIcon size={17} color={colors.brand} />}
        </View>
      </TapTarget>
      <ReportActionSheet menu={menu} onClose={() => setMenu(null)} onDismissed={picker.closed} />
    </>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center' },
  badge: {
    ...disc(34),
    position: 'absolute',
    right: -4,
    bottom: -4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.card,
  },
});
