/*
 * Shows a source's feeds as a group of rows, with a footer saying how the source is stored when no
 * feed tells that itself. Each row turns one feed into localized texts: when it was updated, how
 * often it runs, and the passport lines from datasetPassport. The source's error status goes down
 * to the rows as a flag and outranks a feed's own staleness. A row with passport lines becomes a
 * button that unfolds them, and its open state lives in that row.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { SourceFeed } from '@/api/data/connection';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { CheckIcon, ClockIcon, WarnIcon } from '@/ui/icons/icons';
import { GroupFooter, GroupLabel, GroupRow } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { Collapsible } from '@/ui/motion/Collapsible';
import { AppText } from '@/ui/text/AppText';
import { colors, pressedFill } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import type { SourceItem } from '../connections/sourceItem';
import { Dot } from '../status/Dot';
import { WARN_TEXT } from '../status/StatusLine';
import { formatUpdatedAt } from '../status/times';
import { datasetPassport, feedEveryText, storageTextKey } from './passport';

/**
 * Shared by the row icons and by the left padding of the passport, so the two change together.
 */
const ICON = 19;

export function FeedsSection({ item: { feeds, status, storage } }: { item: SourceItem }) {
  const t = useT();
  // A feed with a kind tells how it is stored in its own passport.
  const storageKey = feeds.some(({ kind }) => kind) ? null : storageTextKey(storage);
  return (
    <>
      <GroupLabel>{t('mng.src.feedsSection')}</GroupLabel>
      <RowGroup>
        {feeds.map((feed, index) => (
          <FeedRow key={index} feed={feed} broken={status === 'error'} />
        ))}
      </RowGroup>
      {storageKey && <GroupFooter>{t(storageKey)}</GroupFooter>}
    </>
  );
}

/**
 * The hooks must stay above the early return for an empty passport, since React needs them called
 * in the same order on each render.
 */
function FeedRow({ feed, broken }: { feed: SourceFeed; broken: boolean }) {
  const t = useT();
  const [open, setOpen] = useState(false);
  const updated = useLocalized(formatUpdatedAt)(feed.updated_at);
  const cadence = useLocalized(feedEveryText)(feed.every_minutes);
  const passport = useLocalized(datasetPassport)(feed);
  // A summary of nothing but spaces trims to an empty string and then gets no line in the caption.
  const summary = feed.summary?.trim();
  // In a failed source a stale feed is not marked late: it gets the clock icon and the plain text
  // colour.
  const delayed = feed.stale && !broken;

  function icon() {
    if (delayed) return <WarnIcon size={ICON} />;
    // The check needs both a known update time and a source without an error; a feed that was
    // never updated gets the clock.
    return updated && !broken ? (
      <CheckIcon size={ICON} color={colors.ok} />
    ) : (
      <ClockIcon size={ICON} color={colors.textTertiary} />
    );
  }

  // Built once and used in both results below, bare or wrapped in a button.
  const row = (
    <GroupRow
      label={feed.title}
      leading={icon()}
      caption={
        <>
          {summary ? <AppText style={styles.summary}>{summary}</AppText> : null}
          {cadence && (
            <AppText variant="caption" style={styles.cadence}>
              {cadence}
            </AppText>
          )}
        </>
      }
    >
      <AppText style={[styles.updated, delayed && styles.delayed]}>
        {updated ?? t('mng.src.feedNone')}
      </AppText>
      {passport.length > 0 && <DisclosureChevron open={open} />}
    </GroupRow>
  );
  // With nothing to unfold the row is not pressable, and it has no chevron either.
  if (passport.length === 0) return row;

  return (
    <View>
      <Pressable
        role="button"
        aria-expanded={open}
        accessibilityHint={t('pp.toggleHint')}
        onPress={() => {
          tap();
          setOpen(!open);
        }}
        style={({ pressed }) => pressed && styles.pressed}
      >
        {row}
      </Pressable>
      <Collapsible open={open} surface={colors.card}>
        <View style={styles.passport}>
          {passport.map((line, index) => (
            <View key={index} style={styles.line}>
              <View style={styles.bullet}>
                <Dot size={4} color={colors.textTertiary} />
              </View>
              <AppText style={styles.lineText}>{line}</AppText>
            </View>
          ))}
        </View>
      </Collapsible>
    </View>
  );
}

/**
 * The passport text starts at 16 + 19 + 12 = 47 from the left edge.
 */
const styles = StyleSheet.create({
  summary: { marginTop: 2, fontSize: 13, color: colors.textSecondary },
  cadence: { marginTop: 2 },
  updated: { fontSize: 13, color: colors.textSecondary },
  delayed: { fontFamily: fonts.bodySemi, color: WARN_TEXT },
  pressed: { backgroundColor: pressedFill },
  passport: {
    gap: 6,
    paddingLeft: 16 + ICON + 12,
    paddingRight: 16,
    paddingTop: 2,
    paddingBottom: 14,
  },
  line: { flexDirection: 'row', gap: 8 },
  bullet: { paddingTop: 7 },
  lineText: { flex: 1, fontSize: 13, lineHeight: 18, color: colors.textSecondary },
});
