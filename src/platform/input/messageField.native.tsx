import { TextInput } from 'react-native';
import type { MessageFieldProps } from './messageField.types';

export function MessageField(props: MessageFieldProps) {
  const { minHeight, maxHeight, onEnter: _enter, onPasteFiles: _paste, style, ...input } = props;
  return (
    <TextInput
      {...input}
      multiline
      submitBehavior="newline"
      underlineColorAndroid="transparent"
      // An empty input is measured by its placeholder, which may wrap.
      style={[style, { minHeight, maxHeight: input.value === '' ? minHeight : maxHeight }]}
    />
  );
}
