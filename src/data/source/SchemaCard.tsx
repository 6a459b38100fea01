/*
 * Tells the user that a database's tables have changed and offers the answers that fit. Data and
 * actions both come from the schema hook called by the parent, so this component keeps no state.
 * Added structure can be accepted or left out, a breaking change can only be checked again, and a
 * pinned schema gets a text without buttons.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { LoadingCard } from '../layout/notices';
import type { Schema } from './useSchema';

/**
 * Each state has a title key and a caption key. `as const` keeps them as literal pairs, so
 * destructuring yields exact keys and not plain strings.
 */
const TEXTS = {
  additive: ['mng.src.schemaAdditiveTitle', 'mng.src.schemaAdditiveCaption'],
  pinned: ['mng.src.schemaPinnedTitle', 'mng.src.schemaPinnedCaption'],
  breaking: ['mng.src.schemaBreakingTitle', 'mng.src.schemaBreakingCaption'],
} as const;

export function SchemaCard({
  schema: { data, firstCheck, busy, check, resolve },
}: {
  schema: Schema;
}) {
  const t = useT();
  if (firstCheck) return <LoadingCard text={t('mng.src.schemaChecking')} />;
  // Covers a schema that is up to date, systems without a schema check and a first check that
  // failed. The last is reported by a toast from the hook.
  if (!data || data.state === 'current') return null;
  const { state, changes } = data;
  // A state other than 'pinned' or 'breaking' uses the additive texts. The caption gets the number
  // of changes as `n`, so three changes give `n` = 3.
  const [title, caption] = TEXTS[state === 'pinned' || state === 'breaking' ? state : 'additive'];
  return (
    <View style={[styles.card, state === 'breaking' && styles.breaking]}>
      <AppText style={styles.title}>{t(title)}</AppText>
      <AppText style={styles.caption}>{t(caption, { n: changes.length })}</AppText>
      {state === 'additive' && (
        <View style={styles.buttons}>
          <Button
            label={t('mng.src.schemaAccept')}
            haptic={false}
            disabled={busy}
            onPress={() => void resolve('accept_additive')}
          />
          <Button
            variant="ghost"
            label={t('mng.src.schemaKeep')}
            haptic={false}
            disabled={busy}
            onPress={() => void resolve('keep_pinned')}
          />
        </View>
      )}
      {state === 'breaking' && (
        <Button
          variant="ghost"
          label={t(busy ? 'mng.src.schemaChecking' : 'mng.src.schemaRetry')}
          disabled={busy}
          onPress={check}
          style={styles.buttons}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...cardBase,
    gap: 4,
    marginTop: 16,
    padding: 16,
    backgroundColor: '#F4F5FF',
    borderColor: '#DDE1FF',
  },
  breaking: { backgroundColor: '#FFF5F2', borderColor: '#FFDCD3' },
  title: { fontFamily: fonts.bodySemi, fontSize: 16 },
  caption: { fontSize: 14, lineHeight: 20, color: colors.textSecondary },
  buttons: { gap: 8, marginTop: 10 },
});
