import type { ImageSourcePropType } from 'react-native';
import { DataPage } from '@/data/layout/DataPage';
import { useT } from '@/i18n/translate';
import { EmptyState } from '@/ui/placeholders/EmptyState';

type Props = { title: string; text: string; image: ImageSourcePropType; onBack: () => void };

export function UnavailablePage({ title, text, image, onBack }: Props) {
  const t = useT();
  return (
    <DataPage title={title} onBack={onBack}>
      <EmptyState
        fill
        compact
        image={image}
        title={text}
        action={{ label: t('common.back'), onPress: onBack }}
      />
    </DataPage>
  );
}
