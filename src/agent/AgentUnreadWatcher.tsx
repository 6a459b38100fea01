import { useEffect } from 'react';
import { useAgentUnread } from './stores/assignments';

type Props = { orgId: string | null; onCount: (count: number) => void };

/** Reports the tab's badge. A component, so that the home screen can load it lazily. */
export default function AgentUnreadWatcher({ orgId, onCount }: Props) {
  const count = useAgentUnread(orgId);
  useEffect(() => onCount(count), [count, onCount]);
  return null;
}
