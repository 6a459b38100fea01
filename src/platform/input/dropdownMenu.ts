/** Android's native dropdown menu, anchored to the view it wraps. */
export { MenuView as DropdownMenu } from '@expo/ui/community/menu';
