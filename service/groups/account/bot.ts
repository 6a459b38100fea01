/*
 * Builds two open routes on one path: GET asks a question with a single button, and POST runs the
 * caller's callback with the id and shows a closing text. What the confirmation means is left to
 * that callback.
 */
import { FileReply, openRoute, type Route } from '../../http/routes.ts';
import { say, type Phrase } from '../../language.ts';

const CONFIRM: Phrase = {
  ru: 'Подтвердить',
  kk: 'Растау',
  ky: 'Ырастоо',
  uz: 'Tasdiqlash',
  en: 'Confirm',
  tr: 'Onayla',
};
const DONE: Phrase = {
  ru: 'Готово. Вернитесь в приложение.',
  kk: 'Дайын. Қолданбаға оралыңыз.',
  ky: 'Даяр. Колдонмого кайтыңыз.',
  uz: 'Tayyor. Ilovaga qayting.',
  en: 'Done. Go back to the app.',
  tr: 'Tamam. Uygulamaya dönün.',
};

/** A one-button page that stands in for the messenger's bot. The last path segment identifies the request. */
export function botPage(path: string, question: Phrase, confirm: (id: string) => void): Route[] {
  return [
    openRoute(`GET ${path}/:id`, ({ language }) => {
      const button = say(CONFIRM, language);
      // The form has no action, so the browser posts to the page's own address and the id travels
      // along in the path.
      return page(
        `<h1>${say(question, language)}</h1><form method="post"><button>${button}</button></form>`,
      );
    }),

    openRoute(`POST ${path}/:id`, ({ param, language }) => {
      // Runs before the page is built, so an exception from it keeps the closing text from
      // appearing.
      confirm(param('id'));
      return page(`<h1>${say(DONE, language)}</h1>`);
    }),
  ];
}

function page(content: string): FileReply {
  const style = 'body{font:18px system-ui;text-align:center;padding:20vh 24px}button{font:inherit}';
  const head = `<meta name="viewport" content="width=device-width"><style>${style}</style>`;
  return new FileReply(Buffer.from(`<!doctype html>${head}${content}`), 'text/html; charset=utf-8');
}
