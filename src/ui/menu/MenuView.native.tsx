import { DropdownMenu } from '../../platform/input/dropdownMenu';
import type { MenuViewProps } from './MenuView.types';

export function MenuView(props: MenuViewProps) {
  return <DropdownMenu colorScheme="light" {...props} />;
}
