/*
 * Draws one review item as a row that can unfold to its full answer. The item's status picks what
 * stands under the text: a spinner line, a waiting line, a failure line or a one-line preview of
 * the answer. The only state held here is whether the row is open; status, answer and edit come
 * from the item on each render. A press flips that state, which swaps the preview for the
 * Collapsible below.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ReviewItem } from '@/api/agent/deck';
import { useT } from '@/i18n/translate';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { Collapsible } from '@/ui/motion/Collapsible';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import type { DeckFileSource } from '../deckFiles';
import { SlideThumb } from './SlideThumb';

type Props = {
  item: ReviewItem;
  /**
   * Passed straight on to the thumbnail, which accepts undefined as well.
   */
  slideFileId: string | undefined;
  /**
   * Shown under the full answer, and only for an item with an edit; null or an empty string leaves
   * the note out.
   */
  editNote: string | null;
  source: DeckFileSource;
};

export function ReviewRow({ item, slideFileId, editNote, source }: Props) {
  const t = useT();
  const [expanded, setExpanded] = useState(false);
  const { status, answer, edit } = item;
  // Gates all that needs an answer: the press, the preview, the edit tag and the chevron. A
  // waiting, running or failed row therefore can't be opened by a press.
  const ready = status === 'ready';

  return (
    <View style={styles.item}>
      <Pressable
        role="button"
        aria-expanded={expanded}
        disabled={!ready}
        style={styles.row}
        onPress={() => {
          tap();
          // Opening hides the preview in the same render, so the start of the answer isn't shown
          // twice.
          setExpanded(!expanded);
        }}
      >
        <SlideThumb fileId={slideFileId} n={item.slide?.n} width={24} source={source} />
        <View style={styles.texts}>
          <AppText variant="bodyMedium" style={status === 'waiting' && styles.waiting}>
            {item.text}
          </AppText>
          {status === 'running' && (
            <View style={styles.working}>
              <RainbowSpinner size={12} thickness={2} />
              <AppText style={[styles.note, styles.brand]}>{t('agent.reviewWorking')}</AppText>
            </View>
          )}
          {status === 'waiting' && (
            <AppText style={styles.note}>{t('agent.reviewWaiting')}</AppText>
          )}
          {status === 'failed' && (
            <AppText numberOfLines={2} style={styles.note}>
              {t('agent.reviewItemFailed')}
            </AppText>
          )}
          {ready && !expanded && (
            <AppText numberOfLines={1} style={styles.note}>
              {answer}
            </AppText>
          )}
        </View>
        {ready && edit && <AppText style={styles.tag}>{t('agent.reviewEditTag')}</AppText>}
        {ready && <DisclosureChevron open={expanded} />}
      </Pressable>
      <Collapsible open={expanded} motion="reveal" surface={colors.card}>
        <View style={styles.body}>
          <AppText selectable style={styles.answer}>
            {answer}
          </AppText>
          {edit && editNote ? (
            <AppText style={[styles.note, styles.edit]}>{editNote}</AppText>
          ) : null}
        </View>
      </Collapsible>
    </View>
  );
}

/**
 * The left padding of 36 in body is the thumbnail's width of 24 plus the row's gap of 12, which
 * lines the answer up with the item's text. Change the three together.
 */
const styles = StyleSheet.create({
  item: { paddingTop: 12, borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 3 },
  waiting: { color: colors.textSecondary },
  working: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  note: { fontSize: 13, lineHeight: 18, color: colors.textTertiary },
  brand: { color: colors.brand },
  tag: {
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 10,
    overflow: 'hidden',
    fontFamily: fonts.bodySemi,
    fontSize: 11,
    color: colors.warnInk,
    backgroundColor: colors.warnSoft,
  },
  body: { gap: 6, paddingTop: 8, paddingLeft: 36 },
  answer: { lineHeight: 21, color: colors.textSecondary },
  edit: { color: colors.warnInk },
});
