/*
 * Shows the translated title and hint that fill the chat while it has no messages to list.
 */
import { useT } from '@/i18n/translate';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';

export function EmptyConversation() {
  const t = useT();
  return (
    <EmptyState
      fill
      image={EMPTY_IMAGES.dashboards}
      title={t('editor.emptyChatTitle')}
      sub={t('editor.emptyChatSubtitle')}
    />
  );
}
