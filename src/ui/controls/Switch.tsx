import { Switch as PlatformSwitch, type SwitchProps } from 'react-native';
import { isStrayTouch } from '@/platform/input/tapGuard';

/** The app's switch, without colour props or haptics. */
export function Switch({ onValueChange, ...props }: SwitchProps) {
  // react-native-web colours the active thumb separately; Android has no such prop.
  const browserProps = { activeThumbColor: props.thumbColor };
  return (
    <PlatformSwitch
      // React Native's own switch drops `aria-label`, and TalkBack would name none.
      accessibilityLabel={props['aria-label']}
      {...props}
      {...browserProps}
      // Android has turned it already. It turns back, because `value` stays as it is.
      onValueChange={(value) => (isStrayTouch() ? undefined : onValueChange?.(value))}
    />
  );
}
