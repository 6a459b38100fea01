import type { Language } from '../../../language.ts';
import type { Organisation } from '../../../world/records.ts';
import type { StoredDialog, StoredMessage } from '../records.ts';

export type Asked = {
  org: Organisation;
  dialog: StoredDialog;
  question: string;
  personId: string;
  language: Language;
};

/** Null leaves the question to the next responder, and in the end to the analyst. */
export type Responder = (asked: Asked) => Pick<StoredMessage, 'text' | 'extras'> | null;

/** Lets other groups answer the questions that are theirs, such as a request for an assignment. */
export function agentResponders() {
  const responders: Responder[] = [];
  return {
    add: (responder: Responder) => void responders.push(responder),
    answer(asked: Asked) {
      for (const respond of responders) {
        const answer = respond(asked);
        if (answer) return answer;
      }
      return null;
    },
  };
}
