/*
 * Lists the data sources that a widget requires, each with its mark, its name and whether it is
 * connected. The state is derived from the item's `required` and `missing` lists, and a closing
 * note appears while anything is missing.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { CheckIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { sectionTitle } from '@/ui/tokens/textStyles';
import { isAvailable, type LibraryItem } from '../libraryItem';
import { useLibraryTexts } from '../libraryTexts';
import { PluginMark } from './marks';

/** The data sources that a widget needs, and which of them are connected. */
export function SourcesCard({ item }: { item: LibraryItem }) {
  const t = useT();
  const { pluginName } = useLibraryTexts();
  return (
    <View style={styles.card}>
      <AppText style={sectionTitle}>{t('dashEditor.lib.sourcesTitle')}</AppText>
      {item.required.map((plugin) => {
        // Compares by identity, which works because toLibraryItem filters `missing` out of
        // `required` and both hold the same objects. Had either list been copied into new objects,
        // each source would look connected. If two are required and the first is missing, only the
        // second gets the check.
        const connected = !item.missing.includes(plugin);
        return (
          <View key={plugin.id} style={styles.row}>
            <PluginMark plugin={plugin} size={32} />
            <AppText variant="bodyMedium" style={styles.name}>
              {pluginName(plugin)}
            </AppText>
            {connected && <CheckIcon size={14} color={colors.ok} />}
            <AppText style={[styles.state, { color: connected ? colors.ok : colors.warnInk }]}>
              {t(connected ? 'dashEditor.lib.connected' : 'dashEditor.lib.notConnected')}
            </AppText>
          </View>
        );
      })}
      {!isAvailable(item) && (
        <AppText style={styles.note}>{t('dashEditor.lib.sourcesNote')}</AppText>
      )}
    </View>
  );
}

/**
 * The name takes the free width, which pushes the check and the state to the right edge.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, gap: 12, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flex: 1, marginLeft: 6 },
  state: { fontSize: 13 },
  note: { fontSize: 13, lineHeight: 18, color: colors.textSecondary },
});
