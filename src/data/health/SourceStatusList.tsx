/*
 * Renders rows for sources that are syncing, late or broken, each with a logo, the point's name,
 * the system and a status. The row's tone selects the layout: "sync" gets a spinner and possibly a
 * progress bar, the other two a tinted chip. Texts arrive already translated, so the caller
 * decides the wording and this code the looks. Whether a row can be pressed follows from the
 * presence of its handler.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Private, PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { ProgressBar } from '@/ui/feedback/ProgressBar';
import { RowChevron } from '@/ui/lists/RowChevron';
import { RowGroup } from '@/ui/lists/RowGroup';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors, pressedFill } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { SysLogo } from '../catalogue/SysLogo';
import type { SystemEntry } from '../catalogue/systemEntry';
import { TONES } from './tones';

/**
 * Also the height of the chevron's box, which centres the chevron on the logo instead of on the
 * whole row, whose height varies with the detail text.
 */
export const STATUS_LOGO_SIZE = 40;

export type SourceStatusRow = {
  /**
   * Serves as the React key and as the ending of the row's test ids, so it must be unique within
   * the list.
   */
  key: string;
  sys: SystemEntry;
  sysName: string;
  /**
   * When set, it is appended to the system's name, and that line gets the private view props; a
   * bare system name does not.
   */
  sourceLabel?: string | null;
  pointName: string;
  tone: 'bad' | 'stale' | 'sync';
  status: string;
  /** Only with "sync". */
  percent?: number | null;
  /**
   * A longer explanation below the status, wrapped as private. An empty string is treated like a
   * missing one.
   */
  detail?: string;
  /** Without it the row only informs. */
  onPress?: () => void;
};

/** Sources that have a problem or are loading, each with its point. */
export function SourceStatusList({ rows }: { rows: SourceStatusRow[] }) {
  return (
    <View testID="status-list">
      <RowGroup separator={<View style={styles.separator} />}>
        {rows.map((row) => (
          <Row key={row.key} row={row} />
        ))}
      </RowGroup>
    </View>
  );
}

/**
 * The progress bar needs both the "sync" tone and a percent that is neither null nor undefined.
 * Zero passes that check and is drawn as 3, so a load that has just begun still shows a sliver; 40
 * stays 40. The status text is not affected by this minimum.
 */
function Row({ row }: { row: SourceStatusRow }) {
  // The key is read from the row object because React does not pass its own key prop on to a
  // component.
  const { key, sourceLabel, pointName, tone, status, percent, detail } = row;
  // With sysName "B" and sourceLabel "Main" this gives "B · Main"; the spoken label uses the same
  // string.
  const system = sourceLabel ? `${row.sysName} · ${sourceLabel}` : row.sysName;
  const statusStyle = [styles.status, { color: TONES[tone].ink }];
  return (
    <Pressable
      testID={`status-row-${key}`}
      role={row.onPress && 'button'}
      aria-label={[pointName, system, status].join('. ')}
      disabled={!row.onPress}
      onPress={row.onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <SysLogo sys={row.sys} size={STATUS_LOGO_SIZE} />
      <View style={styles.texts}>
        <Private>
          <AppText numberOfLines={2} style={styles.point}>
            {pointName}
          </AppText>
        </Private>
        <View {...(sourceLabel ? PRIVATE_VIEW_PROPS : null)}>
          <AppText numberOfLines={1} style={styles.secondary}>
            {system}
          </AppText>
        </View>
        {tone === 'sync' ? (
          <View style={styles.syncing}>
            <RainbowSpinner size={11} />
            <AppText testID={`status-text-${key}`} style={statusStyle}>
              {status}
            </AppText>
          </View>
        ) : (
          <View
            testID={`status-chip-${key}`}
            style={[styles.chip, { backgroundColor: TONES[tone].soft }]}
          >
            <AppText numberOfLines={1} style={statusStyle}>
              {status}
            </AppText>
          </View>
        )}
        {tone === 'sync' && percent != null && (
          <ProgressBar
            testID={`status-bar-${key}`}
            label={status}
            percent={Math.max(3, percent)}
            style={styles.bar}
          />
        )}
        {detail ? (
          <Private>
            <AppText style={[styles.secondary, styles.detail]}>{detail}</AppText>
          </Private>
        ) : null}
      </View>
      {row.onPress && (
        <View style={styles.chevron}>
          <RowChevron />
        </View>
      )}
    </Pressable>
  );
}

/**
 * The separator's left margin of 66 is the row's padding of 14, the logo's 40 and the gap of 12,
 * so the line starts where the texts do. Changing one of these means changing the margin too.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, padding: 14 },
  pressed: { backgroundColor: pressedFill },
  separator: { height: StyleSheet.hairlineWidth, marginLeft: 66, backgroundColor: colors.line },
  texts: { flex: 1, gap: 2 },
  point: { fontFamily: fonts.bodySemi, fontSize: 16 },
  secondary: { fontSize: 13.5, color: colors.textSecondary },
  syncing: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 4 },
  chip: {
    alignSelf: 'flex-start',
    marginTop: 4,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
  },
  status: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 12.5 },
  bar: { height: 4, marginTop: 6, backgroundColor: colors.brandSoft },
  detail: { marginTop: 4, lineHeight: 19 },
  chevron: { height: STATUS_LOGO_SIZE, justifyContent: 'center' },
});
