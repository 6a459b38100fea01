/*
 * Puts a grant editor's `retry` behind a banner button. It keeps no state of its own, so the
 * banner goes as soon as the editor's load status is no longer an error.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import type { GrantEditor } from './useGrantEditor';

/** Shown only when the editor's list failed to load. */
export function GrantsRetry({ editor }: { editor: GrantEditor }) {
  const t = useT();
  if (!editor.loadFailed) return null;
  return (
    <RetryBanner
      message={t('mng.acc.grantsLoadFailed')}
      actionLabel={t('dash.retry')}
      onPress={editor.retry}
      style={styles.banner}
    />
  );
}

const styles = StyleSheet.create({ banner: { marginBottom: 10 } });
