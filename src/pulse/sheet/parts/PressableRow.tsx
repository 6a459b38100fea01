/*
 * Makes a group row pressable, with a haptic tap unless the caller turns it off.
 */
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, type PressableProps } from 'react-native';
import { GroupRow } from '@/ui/lists/InsetGroup';
import { pressedFill } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';

type Props = ComponentProps<typeof GroupRow> & {
  onPress: () => void;
  haptic?: boolean;
  /** The role, state and label of the pressable area. */
  control?: PressableProps;
};

/**
 * Control is spread after the default role, so a caller can turn the button into a checkbox, but
 * before onPress and style, which it therefore can't replace.
 */
export function PressableRow({ onPress, haptic = true, control, ...row }: Props) {
  return (
    <Pressable
      role="button"
      {...control}
      onPress={() => {
        if (haptic) tap();
        onPress();
      }}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <GroupRow {...row} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { backgroundColor: pressedFill } });
