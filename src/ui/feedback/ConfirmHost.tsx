import { useEffect } from 'react';
import { Platform } from 'react-native';
import { createSessionStore } from '@/lib/state/sessionReset';
import { lazySheet } from '../lazy/lazySheet';
import { preloadSheetWindow } from '../sheet/window/LazySheetWindow';
import { setWebConfirmPresenter, type Confirmation } from './confirmSheet';

const ConfirmList = lazySheet(() => import('./ConfirmList'));

/** By then the first screen is there. A timer, as a busy page may not be idle for a long time. */
const PRELOAD_MS = 5_000;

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

  useEffect(() => {
    if (Platform.OS !== 'web') return undefined;
    // A deployment removes this code from the host, and a changed form can't be left without a confirmation.
    const timer = setTimeout(() => {
      preloadSheetWindow();
      ConfirmList.preload();
    }, PRELOAD_MS);
    return () => clearTimeout(timer);
  }, []);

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
