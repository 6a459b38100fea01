import { useEffect, useState } from 'react';
import { chat } from '@/api/assistant/chat';
import { ChatWelcomeContent, type WelcomeProps } from './ChatWelcomeContent';

type Props = Omit<WelcomeProps, 'resume' | 'resumeLoading'> & { orgId: string | null };

/** The empty chat, offering the most recent conversation. Remount it for another organisation. */
export function ChatWelcome({ orgId, ...content }: Props) {
  const { active = true, covered = false } = content;
  const [resume, setResume] = useState<WelcomeProps['resume']>();

  // Also after the history sheet closes: the conversation may have been renamed there.
  useEffect(() => {
    if (!active || covered || !orgId) return undefined;
    let isCurrent = true;
    chat.conversations(orgId).then(
      (all) => {
        const [latest] = all.sort((one, other) =>
          one.last_message_at < other.last_message_at ? 1 : -1,
        );
        if (isCurrent) setResume(latest ?? null);
      },
      () => isCurrent && setResume((earlier) => earlier ?? null),
    );
    return () => {
      isCurrent = false;
    };
  }, [active, covered, orgId]);

  return (
    <ChatWelcomeContent
      {...content}
      resume={resume}
      resumeLoading={orgId !== null && resume === undefined}
    />
  );
}
