/*
 * Lays a search icon over a controlled text input. The field keeps no text of its own: a change
 * goes out through `onChangeText` and shows once the parent passes it back as `value`.
 */
import { StyleSheet, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';
import { SearchIcon } from '../icons/icons';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';

/**
 * Shared by the field and the input inside it, whose corners have to match.
 */
const RADIUS = 14;

type Props = {
  value: string;
  /** Called at every change: lists are filtered as one types. */
  onChangeText: (text: string) => void;
  /**
   * Serves as the accessible name too, so without it the search box has no label.
   */
  placeholder?: string;
  autoFocus?: boolean;
  background?: string;
  style?: StyleProp<ViewStyle>;
};

export function SearchField(props: Props) {
  const { value, onChangeText, placeholder, background = colors.bg, style } = props;
  return (
    <View style={[styles.field, { backgroundColor: background }, style]}>
      <TextInput
        role="searchbox"
        aria-label={placeholder}
        value={value}
        onChangeText={onChangeText}
        placeholder={placeholder}
        placeholderTextColor={colors.textTertiary}
        autoFocus={props.autoFocus}
        returnKeyType="search"
        autoCorrect={false}
        style={styles.input}
      />
      <View style={styles.icon}>
        <SearchIcon size={16} />
      </View>
    </View>
  );
}

/**
 * The input's left padding of 36 clears the icon: 12 of offset, 16 of icon and 8 of space. The
 * icon ignores touches, so a press on it lands in the input below.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: RADIUS,
  },
  icon: { position: 'absolute', left: 12, pointerEvents: 'none' },
  // It fills the field, so that a browser's focus ring follows the rounded corners.
  input: {
    alignSelf: 'stretch',
    borderRadius: RADIUS,
    outlineOffset: -2,
    paddingLeft: 36,
    paddingRight: 12,
    flex: 1,
    minWidth: 0,
    paddingVertical: 10,
    fontFamily: fonts.body,
    fontSize: 15,
    color: colors.text,
  },
});
