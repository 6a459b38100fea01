import type { AgentMessage, AgentVerification } from '@/api/agent/message';
import { highlightChanges, type TextChange } from '../text/highlightChanges';

/** The text for a check that is still running. */
export function verifyingKey(verification: AgentVerification | null | undefined) {
  if (verification?.status === 'checking') return 'agent.verifyChecking';
  return verification?.status === 'fixing' ? 'agent.verifyFixing' : null;
}

/** Not a status of the service, which may go on saying that it checks. Nothing is shown for it. */
const INTERRUPTED = 'interrupted';

/** For an answer whose job has ended: nobody finishes its check any more. */
export function withCheckEnded(message: AgentMessage): AgentMessage {
  if (!verifyingKey(message.verification)) return message;
  return { ...message, verification: { status: INTERRUPTED } };
}

export function isCheckEnded({ verification }: AgentMessage): boolean {
  return verification?.status === INTERRUPTED;
}

export function changePoints(verification: AgentVerification | null | undefined): string[] {
  return (verification?.changes ?? []).map((point) => point.trim()).filter(Boolean);
}

export function uniqueChanges(changes: readonly TextChange[]): TextChange[] {
  return changes.filter(
    (change, index) =>
      changes.findIndex(
        ({ before, after }) => before === change.before && after === change.after,
      ) === index,
  );
}

/** An answer's two texts, with what the check corrected marked in them. */
export function correctedTexts({
  text,
  answer,
  verification,
}: Pick<AgentMessage, 'text' | 'answer' | 'verification'>) {
  const { status, previous } = verification ?? {};
  const isCorrected = status === 'fixed' || (status === 'fixing' && Boolean(previous));
  function view(earlier: string | undefined, current: string) {
    const marked = highlightChanges(isCorrected && current ? earlier : undefined, current);
    return { ...marked, isMarked: marked.text !== current };
  }
  const short = view(previous?.short, answer?.short ?? text);
  const full = view(previous?.full, answer?.full ?? '');
  return { isCorrected, short, full, changes: uniqueChanges([...short.changes, ...full.changes]) };
}
