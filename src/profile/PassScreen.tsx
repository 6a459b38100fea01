/*
 * Shows a page saying that the pass is unavailable, with the way back as its one action; nothing
 * is loaded or sent here.
 */
import { useT } from '@/i18n/translate';
import type { ScreenProps } from '@/lib/routes';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { UnavailablePage } from './UnavailablePage';

export default function PassScreen({ navigation }: ScreenProps<'pass'>) {
  const t = useT();
  return (
    <UnavailablePage
      title={t('screen.pass')}
      text={t('profile.passUnavailable')}
      image={EMPTY_IMAGES.learning}
      onBack={navigation.goBack}
    />
  );
}
