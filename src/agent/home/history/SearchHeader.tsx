import { StyleSheet, TextInput, View } from 'react-native';
import { useT } from '../../../i18n/translate';
import { useSceneActive } from '../../../ui/motion/sceneActivity';
import { useBackKey } from '../../../ui/navigation/useBackKey';
import { AppText } from '../../../ui/text/AppText';
import { colors, searchFill } from '../../../ui/tokens/colors';
import { fonts } from '../../../ui/tokens/fonts';
import { AgentHeader } from '../../kit/AgentHeader';
import { AGENT_ICONS, AgentIcon } from '../../kit/AgentIcon';
import { TapTarget } from '../../../ui/controls/TapTarget';

type Props = { query: string; onChange: (text: string) => void; onCancel: () => void };

export function SearchHeader({ query, onChange, onCancel }: Props) {
  const t = useT();
  const active = useSceneActive();
  // Otherwise the back key would close the app from the middle of a search.
  useBackKey(active, onCancel);

  return (
    <AgentHeader
      flat
      content={
        <View style={styles.field}>
          <AgentIcon path={AGENT_ICONS.search} size={18} color={colors.textTertiary} />
          <TextInput
            autoFocus
            value={query}
            onChangeText={onChange}
            placeholder={t('agent.historySearch')}
            placeholderTextColor={colors.textTertiary}
            returnKeyType="search"
            style={styles.input}
          />
        </View>
      }
      right={
        <TapTarget onPress={onCancel} hitSlop={8} style={styles.cancel}>
          <AppText style={styles.cancelLabel}>{t('common.cancel')}</AppText>
        </TapTarget>
      }
    />
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: searchFill,
  },
  input: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    fontFamily: fonts.body,
    fontSize: 16,
    color: colors.text,
  },
  cancel: { height: 44, justifyContent: 'center' },
  cancelLabel: { fontSize: 16, color: colors.brand },
});
