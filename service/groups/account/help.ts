import type { help as client } from '../../../src/api/account/help.ts';
import { route, type Reply } from '../../http/routes.ts';
import { say, type Phrase } from '../../language.ts';
import type { Group } from '../../service.ts';

const ANSWERS: [about: RegExp, answer: Phrase][] = [
  [
    /invit|team|приглас|команд/i,
    {
      ru: 'Откройте **Профиль → Команда** и создайте ссылку-приглашение: она сработает один раз.',
      en: 'Open **Profile → Team** and create an invitation link; it works once.',
    },
  ],
  [
    /source|connect|источник|подключ/i,
    {
      ru: 'Откройте **Профиль → Данные**, выберите объект и нажмите «Подключить источник».',
      en: 'Open **Profile → Data**, pick a location and tap “Connect a source”.',
    },
  ],
  [
    /notif|quiet|уведомл|тихие/i,
    {
      ru: 'Уведомления и тихие часы настраиваются в разделе **Профиль → Уведомления**.',
      en: 'Notifications and quiet hours are in **Profile → Notifications**.',
    },
  ],
];

const UNKNOWN = { ru: 'На этот вопрос у меня нет ответа.', en: 'I have no answer to that.' };

export const help: Group = () => [
  route('POST /help/ask', ({ body, language }) => {
    const answer = ANSWERS.find(([about]) => about.test(body.filled('question')))?.[1];
    return {
      text: say(answer ?? UNKNOWN, language),
      resolved: answer !== undefined,
    } satisfies Reply<typeof client.ask>;
  }),
];
