/*
 * Replaces the header's content with a focused search field and a cancel button. The query lives
 * in the parent: typing goes out through onChange and comes back as the field's value.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { SearchField } from '@/ui/controls/SearchField';
import { TapTarget } from '@/ui/controls/TapTarget';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { useBackKey } from '@/ui/navigation/useBackKey';
import { AppText } from '@/ui/text/AppText';
import { colors, searchFill } from '@/ui/tokens/colors';
import { AgentHeader } from '../../kit/AgentHeader';

type Props = { query: string; onChange: (text: string) => void; onCancel: () => void };

export function SearchHeader({ query, onChange, onCancel }: Props) {
  const t = useT();
  // Handed to useBackKey with the same onCancel as the button, so both ways out end the search
  // alike.
  const active = useSceneActive();
  // Otherwise the back key would close the app from the middle of a search.
  useBackKey(active, onCancel);

  return (
    <AgentHeader
      flat
      content={
        <SearchField
          autoFocus
          value={query}
          onChangeText={onChange}
          placeholder={t('agent.historySearch')}
          background={searchFill}
          style={styles.field}
        />
      }
      right={
        <TapTarget onPress={onCancel} hitSlop={8} style={styles.cancel}>
          <AppText style={styles.cancelLabel}>{t('common.cancel')}</AppText>
        </TapTarget>
      }
    />
  );
}

/**
 * The button is as tall as the field, which keeps its centred label level with the typed text.
 */
const styles = StyleSheet.create({
  field: { flex: 1, height: 44 },
  cancel: { height: 44, justifyContent: 'center' },
  cancelLabel: { fontSize: 16, color: colors.brand },
});
