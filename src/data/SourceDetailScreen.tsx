import type { ScreenProps } from '@/lib/routes';
import { apiEnabled } from '@/platform/network/service';
import { useManagedPoint } from './access';
import { DemoSourceDetail } from './source/DemoSourceDetail';
import { LiveSourceDetail } from './source/LiveSourceDetail';

/** One binding: its state, what it delivers, and what can be done with it. */
export default function SourceDetailScreen({ params, navigation }: ScreenProps<'org-source'>) {
  const { org } = useManagedPoint(params, navigation);
  const Detail = apiEnabled ? LiveSourceDetail : DemoSourceDetail;
  return org && <Detail params={params} navigation={navigation} />;
}
