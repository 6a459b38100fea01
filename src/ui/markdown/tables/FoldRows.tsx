import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { DisclosureChevron } from '../../controls/DisclosureChevron';
import { Collapsible } from '../../motion/Collapsible';
import { useSceneActive } from '../../motion/sceneActivity';
import { AppText } from '../../text/AppText';
import { useIdleMount } from '../../timing/idleMount';
import { colors, pressedFill } from '../../tokens/colors';
import { fonts } from '../../tokens/fonts';
import { tap } from '../../tokens/haptics';

export const FOLD_VISIBLE_ROWS = 5;

type Props = { rows: ReactNode[] };

/** A table body; a long one is folded after its first rows. */
export function FoldRows({ rows }: Props) {
  return rows.length > FOLD_VISIBLE_ROWS ? <FoldedRows rows={rows} /> : rows;
}

function FoldedRows({ rows }: Props) {
  const t = useT();
  const [open, setOpen] = useState(false);
  const [ready, mountNow] = useIdleMount(useSceneActive());
  const hidden = rows.slice(FOLD_VISIBLE_ROWS);

  function toggle() {
    tap();
    mountNow();
    setOpen(!open);
  }

  return (
    <View>
      {rows.slice(0, FOLD_VISIBLE_ROWS)}
      <Collapsible open={open} preload={ready} motion="reveal" surface={colors.card}>
        {hidden}
      </Collapsible>
      <Pressable
        role="button"
        aria-expanded={open}
        // Mounts the hidden rows on press-in, so that they are ready on release.
        onPressIn={mountNow}
        onPress={toggle}
        style={({ pressed }) => [look.toggle, pressed && look.pressed]}
      >
        <AppText style={look.label}>
          {open ? t('chat.less') : t('chat.mdMoreRows', { n: hidden.length })}
        </AppText>
        <DisclosureChevron open={open} size={14} color={colors.brand} />
      </Pressable>
    </View>
  );
}

const look = StyleSheet.create({
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingVertical: 11,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  pressed: { backgroundColor: pressedFill },
  label: { fontFamily: fonts.bodySemi, fontSize: 13.5, lineHeight: 18, color: colors.brand },
});
