/*
 * Stacks the empty-state placeholders with their translated texts, two at full size and the rest
 * compact. Two of them carry a button, and pressing it does nothing.
 */
import { useT } from '@/i18n/translate';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { States } from '../States';

export default function EmptyStatesSection() {
  const t = useT();
  // The first three each show a layout found nowhere else here: text without a button, text with
  // one, and the compact form with both. The five after them differ only in image and title.
  return (
    <States>
      <EmptyState
        image={EMPTY_IMAGES.chats}
        title={t('empty.chatsTitle')}
        sub={t('empty.chatsSub')}
      />
      <EmptyState
        image={EMPTY_IMAGES.notifications}
        title={t('empty.notifTitle')}
        sub={t('empty.notifSub')}
        action={{ label: t('empty.notifCta'), onPress: () => {} }}
      />
      <EmptyState
        image={EMPTY_IMAGES.rules}
        title={t('empty.rulesTitle')}
        sub={t('empty.rulesSub')}
        action={{ label: t('empty.rulesCta'), onPress: () => {} }}
        compact
      />
      <EmptyState compact image={EMPTY_IMAGES.dashboards} title={t('empty.dashTitle')} />
      <EmptyState compact image={EMPTY_IMAGES.objects} title={t('empty.pointsTitle')} />
      <EmptyState compact image={EMPTY_IMAGES.reports} title={t('empty.reportsTitle')} />
      <EmptyState compact image={EMPTY_IMAGES.payments} title={t('empty.paymentsTitle')} />
      <EmptyState compact image={EMPTY_IMAGES.learning} title={t('empty.noBaseTitle')} />
    </States>
  );
}
