/*
 * Shows the help section under a header with a back button. A constant decides whether the body is
 * a "coming soon" placeholder or the hub.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import type { ScreenProps } from '@/lib/routes';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { PushHeader } from '@/ui/screen/PushHeader';
import { colors } from '@/ui/tokens/colors';
import { TrainingHub } from './TrainingHub';

/** Hides the hub, and with it the tour's replay and the help chat, until the lessons exist. */
const TRAINING_COMING_SOON: boolean = true;

export default function TrainingScreen({ navigation }: ScreenProps<'training'>) {
  const t = useT();
  // The header stays outside the condition, so the way back is the same for both bodies. With the
  // placeholder shown, `TrainingHub` is not mounted at all.
  return (
    <View style={styles.root}>
      <PushHeader title={t('help.title')} caption={t('help.caption')} onBack={navigation.goBack} />
      {TRAINING_COMING_SOON ? (
        <EmptyState
          fill
          image={EMPTY_IMAGES.learning}
          title={t('help.comingTitle')}
          sub={t('help.comingSub')}
        />
      ) : (
        <TrainingHub />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: colors.bg } });
