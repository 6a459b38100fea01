import { Switch as PlatformSwitch, type SwitchProps } from 'react-native';

/** The app's switch, without colour props or haptics. */
export function Switch(props: SwitchProps) {
  // react-native-web colours the active thumb separately; Android has no such prop.
  const browserProps = { activeThumbColor: props.thumbColor };
  // React Native's own switch drops `aria-label`, and TalkBack would name none.
  return <PlatformSwitch accessibilityLabel={props['aria-label']} {...props} {...browserProps} />;
}
