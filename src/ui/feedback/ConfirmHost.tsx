import { lazy, Suspense, useEffect, useState } from 'react';
import { setWebConfirmPresenter, type Confirmation } from './confirmSheet';

const loadList = () => import('./ConfirmList');
const ConfirmList = lazy(async () => ({ default: (await loadList()).ConfirmList }));

type Question = Confirmation & { id: number };

/** Renders the confirmations that have no system dialog. Mounted once, at the root. */
export function ConfirmHost() {
  const [questions, setQuestions] = useState<readonly Question[]>([]);

  useEffect(
    () =>
      setWebConfirmPresenter((confirmation) => {
        loadList().then(
          () => setQuestions((open) => [...open, { ...confirmation, id: nextId() }]),
          // If the sheet can't load, treat it as cancelled.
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
