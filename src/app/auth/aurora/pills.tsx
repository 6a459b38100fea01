/*
 * Provides the rounded controls that stand on the dark aurora: a button in two tones, and a frame
 * for a text field. Both leave their state to the parent, apart from the button's own hovering.
 * The field's frame doesn't create the input; the parent passes one in, styled with
 * pillInputStyle, and says when the frame should light up.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { FittingText } from '@/platform/display/fittingText';
import { fonts } from '@/ui/tokens/fonts';

export const ON_AURORA_WHITE = '#FFFFFF';
const INK = '#0B1230';
const white = (alpha: number) => `rgba(255, 255, 255, ${alpha})`;

type PillButtonProps = {
  label: string;
  onPress: () => void;
  tone: 'solid' | 'outline';
  /** Looks disabled but stays pressable, so that the parent can say what is missing. */
  dim: boolean;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export function PillButton({ label, onPress, tone, dim, icon, style }: PillButtonProps) {
  const [hovered, setHovered] = useState(false);
  const solid = tone === 'solid';
  // A solid pill is white and takes dark ink. Dimmed, its background is only a faint white over
  // the dark scene, where dark ink would be hard to read, so the ink becomes half-transparent
  // white.
  const ink = solid ? (dim ? white(0.5) : INK) : dim ? white(0.45) : ON_AURORA_WHITE;
  // Later styles win, so a pill that is both hovered and pressed has an opacity of 0.86, and the
  // caller's style can override the rest. Only a dimmed outline pill fades its icon; on a solid
  // one the icon keeps the look the caller gave it.
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      onHoverIn={() => setHovered(true)}
      onHoverOut={() => setHovered(false)}
      style={({ pressed }) => [
        styles.pill,
        solid ? styles.solid : styles.outline,
        dim && (solid ? styles.solidDim : styles.outlineDim),
        hovered && styles.hovered,
        pressed && styles.pressed,
        style,
      ]}
    >
      {icon != null && <View style={dim && !solid && styles.iconDim}>{icon}</View>}
      <FittingText
        minimumFontScale={0.78}
        style={[styles.label, !solid && styles.outlineLabel, { color: ink }]}
      >
        {label}
      </FittingText>
    </Pressable>
  );
}

type PillFieldProps = {
  icon: ReactNode;
  /** Focused or filled. */
  on: boolean;
  /** The input, in `pillInputStyle`. */
  children: ReactNode;
};

export function PillField({ icon, on, children }: PillFieldProps) {
  return (
    <View style={[styles.field, on && styles.fieldOn]}>
      {icon}
      {children}
    </View>
  );
}

/**
 * Exported because the parent creates the input. Its height matches that of the pill, so the two
 * should change together.
 */
export const pillInputStyle = {
  flex: 1,
  // A browser's input is otherwise at least 20 letters wide, wherever it stands.
  minWidth: 0,
  height: 60,
  paddingVertical: 0,
  fontFamily: fonts.bodySemi,
  fontSize: 17,
  color: ON_AURORA_WHITE,
  // The pill itself shows that it has the focus.
  outlineStyle: 'solid',
  outlineWidth: 0,
} as const;

/**
 * Each radius is half its height, 30 for 60 and 28 for 56, which keeps the ends round. The dim
 * styles are laid over the normal ones, so solidDim has to switch the shadow off explicitly.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 24,
  },
  solid: {
    height: 60,
    borderRadius: 30,
    backgroundColor: ON_AURORA_WHITE,
    boxShadow: `0 10px 34px ${white(0.22)}`,
  },
  solidDim: { backgroundColor: white(0.14), boxShadow: 'none' },
  outline: {
    height: 56,
    borderRadius: 28,
    borderWidth: 1.5,
    borderColor: white(0.3),
    backgroundColor: white(0.06),
  },
  outlineDim: { borderColor: white(0.14), backgroundColor: 'transparent' },
  hovered: { opacity: 0.92 },
  pressed: { opacity: 0.86 },
  iconDim: { opacity: 0.5 },
  label: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 17 },
  outlineLabel: { fontSize: 16.5 },
  field: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    borderRadius: 30,
    borderWidth: 1.5,
    borderColor: white(0.22),
    backgroundColor: white(0.12),
  },
  fieldOn: { borderColor: ON_AURORA_WHITE, backgroundColor: white(0.18) },
});
