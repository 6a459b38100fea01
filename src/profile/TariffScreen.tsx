/*
 * Shows the demo tariff of the organisation given in the route while the API is disabled, and
 * otherwise a page saying that the tariff is unavailable. Both go back through the same navigation
 * call.
 */
import { useT } from '@/i18n/translate';
import type { ScreenProps } from '@/lib/routes';
import { apiEnabled } from '@/platform/network/service';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { DemoTariff } from './tariff/DemoTariff';
import { UnavailablePage } from './UnavailablePage';

export default function TariffScreen({ params, navigation }: ScreenProps<'tariff'>) {
  const t = useT();
  if (!apiEnabled) return <DemoTariff orgId={params.orgId} onBack={navigation.goBack} />;
  return (
    <UnavailablePage
      title={t('screen.tariff')}
      text={t('profile.tariffUnavailable')}
      image={EMPTY_IMAGES.payments}
      onBack={navigation.goBack}
    />
  );
}
