import { useEffect } from 'react';
import { createSessionStore } from '@/lib/state/sessionReset';
import { lazySheet } from '../lazy/lazySheet';
import { setWebConfirmPresenter, type Confirmation } from './confirmSheet';

const ConfirmList = lazySheet(() => import('./ConfirmList'));

type Question = Confirmation & { id: number };

/** Their ids until they cover the buttons that ask them: code may have to load, and one presses again. */
const opening = new Set<number>();

// A lost session takes its questions with it, or they would lie over the sign-in.
const open = createSessionStore<readonly Question[]>([]);

/** Shows the confirmations that the system has no dialog for. Mounted once, at the app's root. */
export function ConfirmHost() {
  const questions = open.useValue();

  useEffect(
    () =>
      setWebConfirmPresenter((confirmation) => {
        const { title, message } = confirmation;
        const isAsked = open
          .get()
          .some(
            (other) => opening.has(other.id) && other.title === title && other.message === message,
          );
        if (isAsked) return confirmation.onCancel?.();
        const question = { ...confirmation, id: nextId() };
        opening.add(question.id);
        open.set([...open.get(), question]);
      }),
    [],
  );

  const remove = (question: Question) => open.set(open.get().filter((other) => other !== question));

  return questions.map((question) => (
    <ConfirmList
      key={question.id}
      {...question}
      wanted
      onOpened={() => void opening.delete(question.id)}
      onDismissed={() => remove(question)}
      onMissing={() => {
        remove(question);
        question.onCancel?.();
      }}
    />
  ));
}

let lastId = 0;
const nextId = () => (lastId += 1);
