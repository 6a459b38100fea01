import { useEffect, useState } from 'react';
import { lazySheet } from '../lazy/lazySheet';
import { setWebConfirmPresenter, type Confirmation } from './confirmSheet';

const ConfirmList = lazySheet(() => import('./ConfirmList'));

type Question = Confirmation & { id: number };

/** Shows the confirmations that the system has no dialog for. Mounted once, at the app's root. */
export function ConfirmHost() {
  const [questions, setQuestions] = useState<readonly Question[]>([]);

  useEffect(
    () =>
      setWebConfirmPresenter((confirmation) => {
        const question = { ...confirmation, id: nextId() };
        setQuestions((open) => [...open, question]);
      }),
    [],
  );

  const remove = (question: Question) =>
    setQuestions((open) => open.filter((other) => other !== question));

  return questions.map((question) => (
    <ConfirmList
      key={question.id}
      {...question}
      wanted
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
