import { lazy, Suspense, useEffect, useState } from 'react';
import { setWebConfirmPresenter, type Confirmation } from './confirmSheet';

const loadList = () => import('./ConfirmList');
const ConfirmList = lazy(async () => ({ default: (await loadList()).ConfirmList }));

type Question = Confirmation & { id: number };

/** Draws the confirmations that the system has no dialog for. Stands once, at the app's root. */
export function ConfirmHost() {
  const [questions, setQuestions] = useState<readonly Question[]>([]);

  useEffect(
    () =>
      setWebConfirmPresenter((confirmation) => {
        loadList().then(
          () => setQuestions((open) => [...open, { ...confirmation, id: nextId() }]),
          // Without a way to ask, nothing is done.
          () => confirmation.onCancel?.(),
        );
      }),
    [],
  );

  return questions.map((question) => (
    <Suspense key={question.id}>
      <ConfirmList
        {...question}
        onDismissed={() => setQuestions((open) => open.filter(({ id }) => id !== question.id))}
      />
    </Suspense>
  ));
}

let lastId = 0;
const nextId = () => (lastId += 1);
