/*
 * Fills a page with an image, one text and a button back. The page's own way back and the button
 * share `onBack`, so both leave in the same manner.
 */
import type { ImageSourcePropType } from 'react-native';
import { useT } from '@/i18n/translate';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { PushPage } from '@/ui/screen/PushPage';

type Props = { title: string; text: string; image: ImageSourcePropType; onBack: () => void };

export function UnavailablePage({ title, text, image, onBack }: Props) {
  const t = useT();
  return (
    <PushPage title={title} onBack={onBack}>
      <EmptyState
        fill
        compact
        image={image}
        title={text}
        action={{ label: t('common.back'), onPress: onBack }}
      />
    </PushPage>
  );
}
