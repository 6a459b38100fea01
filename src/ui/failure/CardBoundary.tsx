import type { ComponentProps } from 'react';
import { useT } from '@/i18n/translate';
import { RetryBanner } from '../placeholders/RetryBanner';
import { ErrorBoundary } from './ErrorBoundary';

/** Wraps one card or row of a list, so that an item that can't render leaves the others in place. */
export function CardBoundary(props: Omit<ComponentProps<typeof ErrorBoundary>, 'fallback'>) {
  const t = useT();
  return (
    <ErrorBoundary
      {...props}
      fallback={(retry) => (
        <RetryBanner message={t('failure.card')} actionLabel={t('boot.retry')} onPress={retry} />
      )}
    />
  );
}
