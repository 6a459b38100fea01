/*
 * A round icon button that can be shown as selected, with brand colours for the icon, background
 * and border. The label isn't drawn; it serves as the accessible name.
 */
import { StyleSheet } from 'react-native';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { TapTarget } from '@/ui/controls/TapTarget';
import { colors } from '@/ui/tokens/colors';
import { iconCircleBtn } from '@/ui/tokens/shape';
import { AgentIcon } from './AgentIcon';

type Props = {
  label: string;
  path: string;
  onPress: () => void;
  selected?: boolean;
  testID?: string;
};

/**
 * An unselected button passes undefined instead of false to the accessibility helper. The
 * remaining props, such as onPress and testID, go to the tap target unchanged.
 */
export function AgentCircleButton({ label, path, selected = false, ...props }: Props) {
  return (
    <TapTarget
      {...props}
      aria-label={label}
      {...selectedProps(selected || undefined)}
      hitSlop={4}
      style={[iconCircleBtn, selected && styles.selected]}
    >
      <AgentIcon path={path} color={selected ? colors.brand : colors.text} />
    </TapTarget>
  );
}

const styles = StyleSheet.create({
  selected: { backgroundColor: colors.brandSoft, borderColor: colors.brandSoft },
});
