/*
 * Draws grey blocks in the shape of a management list, inside a shell that carries a single label
 * for screen readers. The variant picks between separate cards with tags and one grouped inset
 * list, with or without avatars. Both layouts walk the same ROW_WIDTHS and share RowContent, so a
 * change to either shows up in all variants.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { GroupSep, InsetGroup } from '../lists/InsetGroup';
import { cardBase } from '../tokens/shape';
import { ROW_WIDTHS } from './rowWidths';
import { Skeleton, SkeletonShell } from './Skeleton';

/**
 * Of the three variants, "team" and "points" share the grouped layout and differ in the avatars
 * and the width of the group label.
 */
type Props = { variant: 'dashboards' | 'team' | 'points'; label: string };

/**
 * Matched to ROW_WIDTHS by index: the first two cards get two tags, the third gets one. A card
 * past the end would get undefined and so no tags. The widths also serve as React keys, so they
 * must differ within a row.
 */
const TAG_WIDTHS = [[58, 66], [76, 66], [58]];

/** The placeholder of a management list before its first data. */
export function ManagementListSkeleton({ variant, label }: Props) {
  return (
    <SkeletonShell label={label}>
      {variant === 'dashboards' ? <Cards /> : <GroupedRows avatars={variant === 'team'} />}
    </SkeletonShell>
  );
}

/**
 * The title width is the React key here and in GroupedRows, so no two entries of ROW_WIDTHS may
 * share one.
 */
function Cards() {
  return (
    <View style={styles.cards}>
      <Skeleton height={44} width="100%" borderRadius={14} />
      {ROW_WIDTHS.map((widths, index) => (
        <View key={widths.title} style={[styles.row, styles.card]}>
          <RowContent widths={widths} tags={TAG_WIDTHS[index]} />
        </View>
      ))}
    </View>
  );
}

/**
 * Separators go before every row but the first, which leaves none at the edges of the group.
 */
function GroupedRows({ avatars }: { avatars: boolean }) {
  return (
    <>
      <Skeleton height={13} width={avatars ? 88 : 72} borderRadius={6} style={styles.label} />
      <InsetGroup variant="card">
        {ROW_WIDTHS.map((widths, index) => (
          <Fragment key={widths.title}>
            {index > 0 && <GroupSep />}
            <View style={styles.row}>
              {avatars && <Skeleton height={38} width={38} borderRadius={19} />}
              <RowContent widths={widths} />
            </View>
          </Fragment>
        ))}
      </InsetGroup>
    </>
  );
}

/**
 * The percentages of title and caption are relative to the flexible text column, not to the whole
 * row. The narrow last block sits at the row's end, since that column takes up the free space.
 */
function RowContent({ widths, tags }: { widths: (typeof ROW_WIDTHS)[number]; tags?: number[] }) {
  return (
    <>
      <View style={styles.texts}>
        <Skeleton height={16} width={widths.title} borderRadius={7} />
        <Skeleton height={11} width={widths.caption} borderRadius={6} />
        {tags && (
          <View style={styles.tags}>
            {tags.map((width) => (
              <Skeleton key={width} height={20} width={width} borderRadius={10} />
            ))}
          </View>
        )}
      </View>
      <Skeleton height={16} width={8} borderRadius={4} />
    </>
  );
}

/**
 * Cards list `card` after `row`, so its minimum height of 82 wins over the row's 64.
 */
const styles = StyleSheet.create({
  cards: { gap: 10, paddingTop: 12 },
  card: { ...cardBase, minHeight: 82 },
  label: { marginTop: 24, marginBottom: 10, marginLeft: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, padding: 14 },
  texts: { flex: 1, gap: 7 },
  tags: { flexDirection: 'row', gap: 6 },
});
