import { useImperativeHandle } from 'react';
import { Pressable, View } from 'react-native';
import { lazySheet } from '../lazy/lazySheet';
import type { MenuAction, MenuViewProps } from './MenuView.types';
import { useMenuState } from './useMenuState';

/** Evaluated when a menu is first opened: it loads all of the Material components. */
const MaterialMenu = lazySheet(() => import('./MaterialMenu'));

export function MenuView(props: MenuViewProps) {
  const { actions, onPressAction, shouldOpenOnLongPress = false, style, testID, children } = props;
  const { menu, open, close } = useMenuState<MenuAction[]>(props);
  const show = () => open(actions);
  useImperativeHandle(props.ref, () => ({ show }));

  return (
    <View style={style} testID={testID}>
      {/* Before the children and so behind them: it marks their place, and they keep the touches. */}
      <MaterialMenu
        wanted={menu !== null}
        onMissing={close}
        actions={menu}
        onPick={(id) => {
          onPressAction({ nativeEvent: { event: id } });
          close();
        }}
        onClose={close}
      />
      <Pressable
        role="button"
        aria-label={props.label}
        android_disableSound
        onPress={shouldOpenOnLongPress ? undefined : show}
        onLongPress={shouldOpenOnLongPress ? show : undefined}
      >
        {children}
      </Pressable>
    </View>
  );
}
