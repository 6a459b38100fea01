/** Android's own menu of actions, drawn next to the view it wraps. */
export { MenuView as DropdownMenu } from '@expo/ui/community/menu';
