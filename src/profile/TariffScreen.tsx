import { useT } from '../i18n/translate';
import type { ScreenProps } from '../lib/routes';
import { EMPTY_IMAGES } from '../ui/placeholders/emptyImages';
import { UnavailablePage } from './UnavailablePage';

export default function TariffScreen({ navigation }: ScreenProps<'tariff'>) {
  const t = useT();
  return (
    <UnavailablePage
      title={t('screen.tariff')}
      text={t('profile.tariffUnavailable')}
      image={EMPTY_IMAGES.payments}
      onBack={navigation.goBack}
    />
  );
}
