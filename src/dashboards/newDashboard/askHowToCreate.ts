import { t } from '@/i18n/translate';
import { confirmSheet } from '@/ui/feedback/confirmSheet';

type Ways = { onCopy: () => void; onAi: () => void };

/** Asks whether a new dashboard is to be a copy of another one, or built by the AI. */
export function askHowToCreate({ onCopy, onAi }: Ways) {
  confirmSheet({
    title: t('dash.newTitle'),
    actions: [
      { label: t('dash.newFromExisting'), onPress: onCopy },
      { label: t('dash.newWithAi'), onPress: onAi },
    ],
  });
}
