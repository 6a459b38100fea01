import type { ImageSourcePropType } from 'react-native';
import { DataPage } from '../data/layout/DataPage';
import { EmptyState } from '../ui/placeholders/EmptyState';

type Props = { title: string; text: string; image: ImageSourcePropType; onBack: () => void };

export function UnavailablePage({ title, text, image, onBack }: Props) {
  return (
    <DataPage title={title} onBack={onBack}>
      <EmptyState fill compact image={image} title={text} />
    </DataPage>
  );
}
