/*
 * Draws a single card from the shared update state: the status selects a row of CARD_CONTENT,
 * which supplies the tone, the texts, the busy flag and the action, if there is one. Status,
 * percentage and check time come from useOtaUpdate, which throws without its provider, so the card
 * has to be rendered below OtaUpdateProvider. A tap calls back into that context, and the state
 * change it causes redraws the card; the card keeps no state of its own. The footer depends on
 * APP_RELEASE alone and stays the same whatever the update status is.
 */
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { APP_RELEASE } from '@/platform/version/appRelease';
import { ProgressBar } from '@/ui/feedback/ProgressBar';
import { lineIcon } from '@/ui/icons/lineIcon';
import { InsetGroup } from '@/ui/lists/InsetGroup';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { CARD_CONTENT, formatUpdateCheckTime, runningCodeLine } from './cardContent';
import { useOtaUpdate } from './OtaUpdateProvider';

const UpdateIcon = lineIcon(
  'M4.3 10A8 8 0 0 1 18.6 7.4L20 9.5M20 4.5v5h-5M19.7 14A8 8 0 0 1 5.4 16.6L4 14.5M4 19.5v-5h5',
  { size: 21, color: colors.brand, strokeWidth: 1.8 },
);

/** The state of over-the-air updates with the one action that fits, and the running release. */
export function OtaUpdateCard({ style }: { style?: StyleProp<ViewStyle> }) {
  const t = useT();
  const { status, progressPercent, lastCheckedAt, checkNow, installUpdate } = useOtaUpdate();
  // The table has a row for every status, so this lookup can't miss. Rows without an `action`
  // (checking, downloading, restarting and disabled) leave the button out altogether instead of
  // greying it.
  const { tone, title, sub, action, busy } = CARD_CONTENT[status];
  const color = colors[tone];
  // Each tone needs two colour tokens: 'ok' reads `colors.ok` for text and icon, and
  // `colors.okSoft` for the tile and the button. A new tone must come with both.
  const tint = { backgroundColor: colors[`${tone}Soft`] };
  const { nativeVersion, nativeBuild, source } = APP_RELEASE;

  // Only 'ready' installs; every other action goes through checkNow, whatever its label says. For
  // 'available' that still starts the download at once, because the updater skips the query when
  // an update is already known.
  function act() {
    tap();
    // The promise can be dropped because the updater catches failed runtime calls and records them
    // in its state, from which the status is derived.
    void (status === 'ready' ? installUpdate() : checkNow());
  }

  // The percentage is compared with undefined and not tested for truth, since 0 is a real value: a
  // download at 0% already shows its number and an empty bar. A download of unknown progress falls
  // back to the plain title, without a bar.
  return (
    <InsetGroup variant="card" style={style}>
      <View style={styles.card}>
        <View style={styles.header}>
          <View style={[styles.tile, tint]}>
            {busy ? <RainbowSpinner size={20} /> : <UpdateIcon color={color} />}
          </View>
          <View style={styles.texts}>
            <AppText style={[styles.title, { color }]}>
              {progressPercent === undefined
                ? t(title)
                : t('profile.updateDownloadingProgressTitle', { progress: progressPercent })}
            </AppText>
            <AppText style={styles.small}>
              {t(sub, { time: formatUpdateCheckTime(lastCheckedAt) ?? '—' })}
            </AppText>
          </View>
          {action && (
            <Pressable
              role="button"
              hitSlop={8}
              onPress={act}
              style={({ pressed }) => [styles.pill, tint, pressed && styles.pressed]}
            >
              <AppText style={[styles.action, { color }]}>{t(action)}</AppText>
            </Pressable>
          )}
        </View>
        {progressPercent !== undefined && (
          <ProgressBar
            label={t('profile.updateDownloadingTitle')}
            percent={progressPercent}
            style={styles.bar}
          />
        )}
        <View style={styles.release}>
          <AppText style={styles.small}>
            {t('profile.nativeVersion', { v: nativeVersion, build: nativeBuild })}
          </AppText>
          <View style={styles.code}>
            <View style={[styles.dot, source === 'emergency' && styles.badDot]} />
            <AppText style={[styles.small, styles.texts]}>
              {runningCodeLine(APP_RELEASE, t)}
            </AppText>
          </View>
        </View>
      </View>
    </InsetGroup>
  );
}

/**
 * `texts` is used twice for its `flex: 1`: it gives the header texts the width left between tile
 * and button, and the code line the width beside its dot. `badDot` must follow `dot` in the style
 * array, as the later background wins.
 */
const styles = StyleSheet.create({
  card: { padding: 14, gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  tile: { width: 38, height: 38, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 18 },
  small: { fontSize: 12, lineHeight: 16, color: colors.textSecondary },
  pill: { paddingHorizontal: 11, paddingVertical: 7, borderRadius: 16 },
  pressed: { opacity: 0.6 },
  action: { fontFamily: fonts.bodySemi, fontSize: 12.5, lineHeight: 16 },
  bar: { height: 5 },
  release: {
    paddingTop: 10,
    gap: 3,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  code: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.ok },
  badDot: { backgroundColor: colors.bad },
});
