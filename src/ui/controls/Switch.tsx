import { Switch as PlatformSwitch, type SwitchProps } from 'react-native';

/** The client's one switch, without colours and haptics of its own. */
export function Switch(props: SwitchProps) {
  // A browser colours the thumb of a switch that is on separately; phones know no such input.
  const browserProps = { activeThumbColor: props.thumbColor };
  return <PlatformSwitch {...props} {...browserProps} />;
}
