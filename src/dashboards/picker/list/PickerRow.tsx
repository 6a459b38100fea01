/*
 * Lays out one row of the picker: a leading tile, a label with an optional caption, a trailing
 * element and a check mark when selected. It builds the accessibility label and state and leaves
 * pressing, holding and measuring to HoldPressable. Dashboards and move targets both use it, with
 * the optional flags making the difference.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors, pressedFill } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { HoldPressable, type HoldProps } from './HoldPressable';

export type PickerRowProps = HoldProps &
  Pick<ViewProps, 'testID'> & {
    /** A tile or box of 40 points. */
    leading: ReactNode;
    label: string;
    /**
     * Null, undefined and an empty string alike leave out the second line and its part of the
     * spoken label.
     */
    caption?: string | null;
    selected?: boolean;
    /** Emphasises the label; by default when selected. */
    highlight?: boolean;
    /** For a row that is an action. */
    accent?: boolean;
    /** Hides the texts from screen recordings. */
    masked?: boolean;
    /**
     * On by default; lists turn it off for their last row.
     */
    divider?: boolean;
    tall?: boolean;
    /**
     * Goes to the pressable with the rest props and is also announced as aria-disabled.
     */
    disabled?: boolean;
    trailing?: ReactNode;
  };

/**
 * What isn't picked out here, such as testID, disabled and the HoldProps, is passed on as it is.
 */
export function PickerRow(props: PickerRowProps) {
  const {
    leading,
    label,
    caption,
    selected = false,
    highlight,
    accent,
    masked,
    divider = true,
    tall,
    trailing,
    ...pressable
  } = props;
  // The label is spoken with its caption, as "Zoo, Bay", or as "Zoo" alone without one. highlight
  // ?? selected falls back only when highlight is left out, so a false keeps a selected label
  // plain. The private props cover the two texts but not the leading or trailing element.
  return (
    <HoldPressable
      {...pressable}
      aria-label={[label, caption].filter(Boolean).join(', ')}
      {...selectedProps(selected)}
      aria-disabled={pressable.disabled}
      style={({ pressed }) => [styles.row, tall && styles.tall, pressed && styles.pressed]}
    >
      {leading}
      <View style={[styles.body, divider && styles.divided]}>
        <View style={styles.texts} {...(masked ? PRIVATE_VIEW_PROPS : null)}>
          <AppText
            numberOfLines={1}
            style={[
              styles.label,
              accent && styles.accent,
              (highlight ?? selected) && styles.highlight,
            ]}
          >
            {label}
          </AppText>
          {caption ? (
            <AppText numberOfLines={1} style={styles.caption}>
              {caption}
            </AppText>
          ) : null}
        </View>
        {trailing}
        {selected && <CheckIcon size={20} color={colors.brand} />}
      </View>
    </HoldPressable>
  );
}

/**
 * The hairline belongs to body, not to the row, so it starts after the leading tile. body
 * stretches to the full row height; otherwise the line would sit right under the texts. highlight
 * comes after accent in the style list and adds the heavier font to the same colour.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60 },
  tall: { minHeight: 62 },
  pressed: { backgroundColor: pressedFill },
  body: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 10 },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  texts: { flex: 1, gap: 1, paddingVertical: 10 },
  label: { fontFamily: fonts.bodyMedium, fontSize: 16, lineHeight: 21 },
  accent: { color: colors.brand },
  highlight: { fontFamily: fonts.bodySemi, color: colors.brand },
  caption: { fontSize: 13, lineHeight: 17, color: colors.textTertiary },
});
