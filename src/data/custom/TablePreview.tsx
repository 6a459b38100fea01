/*
 * Starts as a link and loads sample rows of one table only after a press. From then on it shows
 * the load state, a note for an empty table, or the values in columns that scroll sideways. The
 * names in `shown` both form the request and label the reply, so the two have to stay in the same
 * order.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { PgConnection, PgTable } from '@/api/data/custom';
import { useT } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { ResourceLoadState } from '@/ui/placeholders/ResourceLoadState';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { customSources } from './customSources';

/**
 * Limits the request as well as the display: a table with 40 columns is asked for its first 6.
 */
const MAX_COLUMNS = 6;
/**
 * Applied to the reply, as the request sets no number of rows.
 */
const MAX_ROWS = 5;

type Props = { orgId: string; connection: PgConnection; table: PgTable };

/** Shows the first rows of a table on request, so that the user can tell what is in it. */
export function TablePreview({ orgId, connection, table: { schema, name, columns } }: Props) {
  const t = useT();
  const [open, setOpen] = useState(false);
  const shown = columns.slice(0, MAX_COLUMNS).map((column) => column.name);
  const request = { ...connection, schema, table: name, columns: shown };
  // The null key holds the load back until the preview is opened. The other key can be constant:
  // `PgWizard` gives each table its own instance, and an edit of the login clears the tables
  // found, which unmounts the previews.
  const { status, data, retry } = useLoad(open ? 'rows' : null, () =>
    customSources.pgPreview(orgId, request),
  );
  if (!open) {
    return (
      <TapTarget
        aria-label={`${t('csrc.pg.preview')}: ${schema}.${name}`}
        hitSlop={8}
        onPress={() => setOpen(true)}
        style={styles.link}
      >
        <AppText style={styles.linkText}>{t('csrc.pg.preview')}</AppText>
      </TapTarget>
    );
  }
  // Catches loading and failure alike. An empty array is truthy, so a table without rows gets past
  // this to its own note.
  if (!data) {
    return (
      <View style={styles.below}>
        <ResourceLoadState
          status={status}
          loadingText={t('common.loading')}
          errorText={t('csrc.pg.previewFailed')}
          retryText={t('dash.retry')}
          onRetry={retry}
        />
      </View>
    );
  }
  if (data.length === 0)
    return (
      <AppText variant="caption" style={styles.below}>
        {t('csrc.pg.previewEmpty')}
      </AppText>
    );
  // Built column by column, so that each is as wide as its content needs, up to the limit. With
  // `shown` as `['id', 'total']` and rows `['1', '9']` and `['2', '7']`, the first column lists 1
  // and 2, the second 9 and 7.
  return (
    <Private style={styles.below}>
      <ScrollView horizontal contentContainerStyle={styles.columns}>
        {shown.map((column, at) => (
          <View key={column} style={styles.column}>
            <AppText numberOfLines={1} style={styles.name}>
              {column}
            </AppText>
            {data.slice(0, MAX_ROWS).map((row, index) => (
              <AppText key={index} numberOfLines={1} style={styles.cell}>
                {row[at]}
              </AppText>
            ))}
          </View>
        ))}
      </ScrollView>
    </Private>
  );
}

/**
 * Shared by the link and what replaces it, so the content doesn't jump sideways on opening.
 */
const INDENT = 35;

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', marginLeft: INDENT, marginTop: -4, paddingBottom: 12 },
  linkText: { fontFamily: fonts.bodySemi, fontSize: 13.5, color: colors.brand },
  below: { marginLeft: INDENT, marginBottom: 12 },
  columns: { gap: 16 },
  column: { maxWidth: 160, gap: 4 },
  name: { fontFamily: fonts.bodySemi, fontSize: 12.5, color: colors.textSecondary },
  cell: { fontSize: 13, lineHeight: 18 },
});
