/*
 * Shows a round button that opens a menu with the given actions and reports the picked one by its
 * id. Ids travel through the menu as plain strings and are matched against the offered actions on
 * their way back.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { MoreIcon } from '@/ui/icons/icons';
import { MenuView } from '@/ui/menu/MenuView';
import { tap } from '@/ui/tokens/haptics';
import { cardBase } from '@/ui/tokens/shape';

/**
 * A new action needs an entry in TITLES too, or the lookup of its title no longer compiles.
 */
export type HeaderAction = 'share' | 'settings';

type Props = {
  /** What is offered, in this order. */
  actions: HeaderAction[];
  onAction: (action: HeaderAction) => void;
};

const TITLES = { share: 'dash.menuShare', settings: 'dash.menuSettings' } as const;

/** The dashboard's overflow menu. */
export function DashboardHeaderMenu({ actions, onAction }: Props) {
  const t = useT();
  return (
    <MenuView
      testID="dashboard-header-menu"
      label={t('dash.moreHeaderAction')}
      actions={actions.map((id) => ({ id, title: t(TITLES[id]) }))}
      onOpenMenu={tap}
      onPressAction={({ nativeEvent }) => {
        // The search turns the event's string back into a HeaderAction, and an id that isn't on
        // offer is ignored.
        const picked = actions.find((id) => id === nativeEvent.event);
        if (picked) onAction(picked);
      }}
    >
      <View style={styles.pill}>
        <MoreIcon />
      </View>
    </MenuView>
  );
}

/**
 * A radius of 23 is half of 46, which makes the button a circle.
 */
const styles = StyleSheet.create({
  pill: {
    ...cardBase,
    alignItems: 'center',
    justifyContent: 'center',
    width: 46,
    height: 46,
    borderRadius: 23,
  },
});
