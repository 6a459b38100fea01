/** Android's own menus and what they are made of. Everything else here must stand inside a `Host`. */
export {
  DropdownMenu,
  DropdownMenuItem,
  HorizontalDivider,
  Host,
  Icon,
  Text,
  useMaterialColors,
} from '@expo/ui/jetpack-compose';
