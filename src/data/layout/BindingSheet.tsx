/*
 * Gives the sheets that act on one binding a common frame: a card sheet, a scrolling body with an
 * optional footer, and a head with the logo and name of the source. The caller hands its own
 * `BindingSheetProps` through as `of`, and the frame takes visibility, closing and the head from
 * it. While `busy` is set, the ways to close are held back.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { FormBody } from '@/ui/forms/FormBody';
import { Sheet } from '@/ui/sheet/Sheet';
import type { SheetProps } from '@/ui/sheet/sheetProps';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { SysLogo } from '../catalogue/SysLogo';
import type { SystemEntry } from '../catalogue/systemEntry';
import type { SourceName } from '../connections/sourceName';

/** What every sheet that acts on one binding is given. */
export type BindingSheetProps = {
  visible: boolean;
  sys: SystemEntry;
  name: SourceName;
  orgId: string;
  bindingId: string;
  onClose: () => void;
  onDismissed?: () => void;
};

/**
 * `name` here is the sheet's own name, a different thing from `of.name`, which names the source in
 * the head.
 */
type Props = Pick<SheetProps, 'title' | 'name' | 'dirty' | 'onCloseAttempt'> & {
  of: BindingSheetProps;
  /** Nothing closes the sheet meanwhile. */
  busy?: boolean;
  footer?: ReactNode;
  children: ReactNode;
};

export function BindingSheet({
  of,
  title,
  name,
  busy = false,
  dirty,
  onCloseAttempt,
  footer,
  children,
}: Props) {
  // `busy` works through three props together: the sheet counts as dirty, the close button goes,
  // and the caller's `onCloseAttempt` is withheld so that it cannot answer an attempt to close.
  return (
    <Sheet
      card
      visible={of.visible}
      title={title}
      name={name}
      backgroundColor={colors.bg}
      dirty={busy || dirty}
      showClose={!busy}
      onCloseAttempt={busy ? undefined : onCloseAttempt}
      onClose={of.onClose}
      onDismissed={of.onDismissed}
    >
      <FormBody footer={footer}>
        <SheetSourceHead sys={of.sys} name={of.name} />
        {children}
      </FormBody>
    </Sheet>
  );
}

function SheetSourceHead({ sys, name }: Pick<BindingSheetProps, 'sys' | 'name'>) {
  // Spreading `false` adds no props, so the private view props reach the texts only for a masked
  // name. The logo stays outside them.
  return (
    <View style={styles.head}>
      <SysLogo sys={sys} size={44} />
      <View style={styles.texts} {...(name.masked && PRIVATE_VIEW_PROPS)}>
        <AppText numberOfLines={2} style={styles.title}>
          {name.title}
        </AppText>
        {name.sub && (
          <AppText variant="caption" numberOfLines={1}>
            {name.sub}
          </AppText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.bodyBold, fontSize: 18 },
});
