/*
 * Shows that the boot failed, with a retry, lines for support and a way to sign in again. While
 * `busy`, the retry button is gone and a loading text shows. The sign-in-again button appears at
 * once for a failure that isn't transient, and otherwise after `useWaitedLong` reports that the
 * wait is over; a confirm sheet stands between it and `onRelogin`.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';

/** Longer than a transient outage: nobody should sign out because of a dead connection. */
const RELOGIN_AFTER_MS = 180_000;

type Props = {
  busy: boolean;
  /**
   * Left out, it counts as false, so signing in again is offered at once.
   */
  transient?: boolean;
  onRetry: () => void;
  onRelogin: () => void;
  diagnostics?: string[];
};

export function BootErrorScreen(props: Props) {
  const { busy, transient = false, onRetry, onRelogin, diagnostics = [] } = props;
  const t = useT();
  const insets = useSafeAreaInsets();
  const waitedLong = useWaitedLong(transient);

  function askToRelogin() {
    tap();
    confirmSheet({
      title: t('boot.reloginTitle'),
      message: t('boot.reloginMessage'),
      actions: [{ label: t('boot.relogin'), destructive: true, onPress: onRelogin }],
    });
  }

  return (
    <View style={[styles.root, { paddingTop: insets.top, paddingBottom: insets.bottom + 16 }]}>
      <EmptyState
        fill
        image={EMPTY_IMAGES.dashboards}
        title={t('boot.failedTitle')}
        sub={busy ? t('common.loading') : t('boot.failedSub')}
        action={busy ? undefined : { label: t('boot.retry'), onPress: onRetry }}
      />
      {diagnostics.map((line) => (
        <AppText key={line} selectable variant="caption" style={styles.diagnostics}>
          {line}
        </AppText>
      ))}
      {(!transient || waitedLong) && (
        <Pressable role="button" hitSlop={8} onPress={askToRelogin} style={styles.relogin}>
          <AppText style={styles.reloginLabel}>{t('boot.relogin')}</AppText>
        </Pressable>
      )}
    </View>
  );
}

/**
 * Turns true once `transient` has held for 180,000 ms, three minutes, without a break, and then
 * stays true while the screen is mounted. A retry doesn't restart the count unless it changes
 * `transient`.
 */
function useWaitedLong(transient: boolean): boolean {
  const [waited, setWaited] = useState(false);
  useEffect(() => {
    if (!transient) return;
    const timer = setTimeout(() => setWaited(true), RELOGIN_AFTER_MS);
    // When the failure stops being transient, the count ends; a new transient one starts again
    // from zero.
    return () => clearTimeout(timer);
  }, [transient]);
  return waited;
}

const styles = StyleSheet.create({
  root: { flex: 1, paddingHorizontal: 24, backgroundColor: colors.bg },
  diagnostics: { textAlign: 'center', color: colors.textTertiary, fontSize: 12, lineHeight: 17 },
  relogin: { alignSelf: 'center', padding: 12, marginTop: 8 },
  reloginLabel: { fontFamily: fonts.bodyMedium, color: colors.textSecondary },
});
