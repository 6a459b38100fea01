/*
 * Turns nested menu actions into the flat rows that the panel draws. Inline groups are resolved
 * recursively, while other subactions stay on their row until it is picked.
 */
import { Image, type ImageSourcePropType } from 'react-native';
import { CheckIcon } from '../icons/icons';
import type { IconProps } from '../icons/lineIcon';
import type { HoldMenuItem } from './MenuPanel';
import type { MenuAction } from './MenuView.types';

export type ActionItem = HoldMenuItem & { subactions?: MenuAction[] };

/** A menu's rows: hidden actions dropped, inline groups flattened. */
export function menuItems(actions: readonly MenuAction[]): ActionItem[] {
  return actions.flatMap((action): ActionItem[] => {
    const { id, title, state, image, attributes = {}, subactions, displayInline } = action;
    // Tested before the inline group, so hiding a group hides its subactions too.
    if (attributes.hidden) return [];
    if (displayInline && subactions?.length) return menuItems(subactions);
    // A check mark takes the place of the image when the state is "on". An empty list of
    // subactions becomes undefined, which makes the row an ordinary pick.
    return [
      {
        id: id ?? title,
        title,
        glyph: state === 'on' ? CheckIcon : image === undefined ? undefined : picture(image),
        destructive: attributes.destructive,
        disabled: attributes.disabled,
        subactions: subactions?.length ? subactions : undefined,
      },
    ];
  });
}

/**
 * Wraps the image in a component, because the panel passes size and colour to a glyph. Each call
 * makes a new component type, so rebuilt rows mount their images again.
 */
function picture(source: ImageSourcePropType) {
  return function Picture({ size, color }: IconProps) {
    return <Image source={source} tintColor={color} style={{ width: size, height: size }} />;
  };
}
