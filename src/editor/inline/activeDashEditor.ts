import { createSessionStore } from '@/lib/state/sessionReset';
import type { DetailEditor } from '@/widgets/detail/detailEditor';

/** The inline editor's part of a widget's detail, while the dashboard screen offers one. */
export const activeDashEditor = createSessionStore<DetailEditor | undefined>(undefined);
