/*
 * Lays out a card with a pressable head, an optional version pill and a body that folds away. The
 * card keeps its own open state, starting open, while callers supply the contents and the pill's
 * handler. Pill and link sit outside the pressable head, so pressing them doesn't fold the card.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { Private } from '@/ui/feedback/Private';
import { Collapsible } from '@/ui/motion/Collapsible';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { cardBase, radii } from '@/ui/tokens/shape';
import { TapButton } from '../TapButton';

type Props = {
  /** The texts of the head; pressing them collapses the card. */
  head: ReactNode;
  /** A control under the head. */
  link?: ReactNode;
  /** The newest version's number; 0 hides its pill. */
  version: number;
  /**
   * Called from the pill, so with version 0 nothing triggers it.
   */
  onVersions: () => void;
  children: ReactNode;
};

/** The collapsible card around the edited widget. */
export function PreviewFrame({ head, link, version, onVersions, children }: Props) {
  const t = useT();
  const [open, setOpen] = useState(true);
  // The head's touch area reaches 12 beyond its edges only when there is no link, as it would
  // otherwise cover part of the link right below it. Label and aria-expanded follow the open
  // state, so a screen reader announces what a press will do.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.fill}>
          <Pressable
            role="button"
            aria-label={t(open ? 'editor.collapsePreview' : 'editor.expandPreview')}
            aria-expanded={open}
            hitSlop={link ? undefined : 12}
            style={styles.toggle}
            onPress={() => {
              tap();
              setOpen(!open);
            }}
          >
            <Private style={styles.fill}>{head}</Private>
            <DisclosureChevron open={open} />
          </Pressable>
          {link}
        </View>
        {version > 0 && (
          <TapButton hitSlop={8} style={styles.pill} onPress={onVersions}>
            <AppText style={styles.version}>{`v${version}`}</AppText>
          </TapButton>
        )}
      </View>
      <Collapsible preload open={open} surface={colors.card}>
        <View style={styles.body}>{children}</View>
      </Collapsible>
    </View>
  );
}

/**
 * The hidden overflow clips the body to the card while it folds, and fill gives the head's texts
 * the width that chevron and pill leave over.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, overflow: 'hidden' },
  fill: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  pill: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: radii.pill,
    backgroundColor: colors.brandSoft,
  },
  version: { fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 18, color: colors.brand },
  body: { gap: 10, paddingHorizontal: 12, paddingBottom: 12 },
});
