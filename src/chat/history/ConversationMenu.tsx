/*
 * Builds the action menu of one conversation around its children and turns a pressed item back
 * into a callback. Pin, rename and files go to `onAction`, while delete has a callback of its own.
 */
import { useT } from '@/i18n/translate';
import { MenuView } from '@/ui/menu/MenuView';
import type { MenuAction, MenuViewProps } from '@/ui/menu/MenuView.types';
import { tap } from '@/ui/tokens/haptics';

export type ConversationMenuProps = {
  pinned: boolean;
  onAction: (action: 'pin' | 'rename' | 'files') => void;
  /** Adds the delete item. */
  onDelete?: () => void;
};

type Props = ConversationMenuProps & Pick<MenuViewProps, 'label' | 'children'>;

export function ConversationMenu({ label, pinned, onAction, onDelete, children }: Props) {
  const t = useT();
  // The delete item stays in the array and is merely hidden when there is no `onDelete`.
  const actions: MenuAction[] = [
    { id: 'pin', title: t(pinned ? 'chat.unpin' : 'chat.pin'), state: pinned ? 'on' : 'off' },
    { id: 'rename', title: t('chat.rename') },
    { id: 'files', title: t('chat.files') },
    {
      id: 'delete',
      title: t('agent.deleteDialog'),
      attributes: { destructive: true, hidden: !onDelete },
    },
  ];
  return (
    <MenuView
      label={label}
      actions={actions}
      onOpenMenu={tap}
      onPressAction={({ nativeEvent: { event } }) => {
        // Any id not named here falls through to delete, so a new item must be added to this
        // condition too.
        if (event === 'pin' || event === 'rename' || event === 'files') onAction(event);
        else onDelete?.();
      }}
    >
      {children}
    </MenuView>
  );
}
