import { useEffect, useState } from 'react';
import { useT } from '@/i18n/translate';
import { ReportActionSheet } from '@/ui/sheet/ReportActionSheet';
import { holdMenu } from './holdMenu';

const close = () => holdMenu.set(null);

export function HoldMenuHost() {
  const t = useT();
  const request = holdMenu.useValue();
  // Most picks open a sheet of their own, which has to wait until this one has gone.
  const [picked, setPicked] = useState<{ run: () => void } | null>(null);
  // A menu of one organisation's row must not come up again over the next one's home.
  useEffect(() => close, []);

  const menu = request && {
    title: request.title,
    cancel: t('common.cancel'),
    actions: request.actions.map(({ id, title, destructive, subactions }) => ({
      label: title,
      destructive,
      onPress: () =>
        subactions?.length
          ? holdMenu.set({ ...request, title, actions: subactions })
          : setPicked({ run: () => request.onPick(id) }),
    })),
  };

  return (
    <ReportActionSheet
      menu={menu}
      onClose={close}
      onDismissed={() => {
        setPicked(null);
        picked?.run();
      }}
    />
  );
}
