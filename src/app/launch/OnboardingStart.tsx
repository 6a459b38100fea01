import { StyleSheet, View } from 'react-native';
import { useT } from '../../i18n/translate';
import { PushHeader } from '../../ui/screen/PushHeader';
import { colors } from '../../ui/tokens/colors';

/** Stands in for setting up an organisation until that feature comes. */
export default function OnboardingStart({ onClose }: { onClose: () => void }) {
  const t = useT();
  return (
    <View style={styles.whole}>
      <PushHeader title={t('screen.onboarding')} onBack={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1, backgroundColor: colors.bg } });
