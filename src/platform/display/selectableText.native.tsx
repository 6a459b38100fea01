import { requireNativeView } from 'expo';
import { Children, isValidElement, useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, Text, TextInput, type ViewProps } from 'react-native';
import { keyboardlessInputs } from '../input/keyboardlessInputs';
import { supportsTextSelectionMenu } from '../system/nativeWidgets';
import type { SelectableTextViewProps, SelectionMenu } from './selectableText.types';

type MenuHostProps = ViewProps & SelectionMenu;

/** The native module's view that extends the selection menu of the text inside it. */
const MenuHost: ComponentType<MenuHostProps> | null = supportsTextSelectionMenu()
  ? requireNativeView<MenuHostProps>('PelmoraWidgets', 'TextSelectionMenu')
  : null;

export function SelectableTextView(props: SelectableTextViewProps) {
  const { onSelectionChange, menu, ...text } = props;
  if (menu && MenuHost) {
    return (
      <MenuHost {...menu}>
        <Text {...text} selectable />
      </MenuHost>
    );
  }
  // Only `TextInput` reports selections, but it can't hold pressable links or images.
  return onSelectionChange && isPlainText(text.children) ? (
    <ReadOnlyInput {...props} />
  ) : (
    <Text {...text} selectable />
  );
}

function ReadOnlyInput({ children, style, testID, onSelectionChange }: SelectableTextViewProps) {
  const [generation, setGeneration] = useState(0);
  return (
    <TextInput
      key={generation}
      ref={(input) => {
        if (input) keyboardlessInputs.add(input);
      }}
      testID={testID}
      accessibilityRole="text"
      multiline
      scrollEnabled={false}
      // A disabled input isn't selectable. So it stays enabled without keyboard or caret, and cuts and pastes are
      // reverted.
      showSoftInputOnFocus={false}
      caretHidden
      // No red underlines, and no offers to fill it in.
      autoCorrect={false}
      importantForAutofill="no"
      onChangeText={() => setGeneration((count) => count + 1)}
      onSelectionChange={onSelectionChange}
      style={[styles.input, style]}
    >
      <Text>{children}</Text>
    </TextInput>
  );
}

function isPlainText(children: ReactNode): boolean {
  return Children.toArray(children).every((child) => {
    if (!isValidElement<{ children?: ReactNode; onPress?: unknown }>(child)) return true;
    const { children: inner, onPress } = child.props;
    return !onPress && inner != null && isPlainText(inner);
  });
}

const styles = StyleSheet.create({
  input: { padding: 0, textAlignVertical: 'top' },
});
