import { useState } from 'react';
import { errorScreenHtml, errorWidgetHtml } from '../../live/stateDocuments';

/** Stands a failed widget's document in for one that had to be taken down; a changed document is shown again. */
export function useRemovedPage(html: string, mode: 'compact' | 'detail') {
  const [removed, setRemoved] = useState<string | null>(null);
  const onRemoved = () => setRemoved(html);
  if (removed !== html) return { key: 'widget', html, onRemoved };
  const error =
    mode === 'compact' ? errorWidgetHtml('') : errorScreenHtml('', { presentation: 'detail' });
  return { key: 'error', html: error, onRemoved };
}
