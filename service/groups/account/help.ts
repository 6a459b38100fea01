/*
 * Answers a help question by keywords instead of understanding it. The text is tested against a
 * short list of patterns, and the first match supplies a ready answer in the reader's language.
 * Without a match the reply is a fixed text, marked as unresolved.
 */
import type { help as client } from '../../../src/api/account/help.ts';
import { route, type Reply } from '../../http/routes.ts';
import { say, type Phrase } from '../../language.ts';
import type { Group } from '../../service.ts';

/**
 * Order matters, as the first matching pattern wins: "How does my team connect a source?" fits the
 * first two entries and gets the one about invitations. Stems of several languages share a pattern
 * because the question need not be in the interface language. They match inside words, so
 * "приглас" finds "пригласить". Keep the patterns free of the g flag, which would make test
 * remember its position between requests and miss matches.
 */
const ANSWERS: [about: RegExp, answer: Phrase][] = [
  [
    /invit|team|приглас|команд|шақыр|чакыр|taklif|jamoa|davet|ekip/i,
    {
      ru: 'Откройте **Профиль → Команда** и создайте ссылку-приглашение: она сработает один раз.',
      kk: '**Профиль → Команда** бөлімін ашып, шақыру сілтемесін жасаңыз: ол бір рет қана жарамды.',
      ky: '**Профиль → Команда** бөлүмүн ачып, чакыруу шилтемесин түзүңүз: ал бир гана жолу иштейт.',
      uz: '**Profil → Jamoa** boʻlimini oching va taklif havolasini yarating: u bir marta ishlaydi.',
      en: 'Open **Profile → Team** and create an invitation link; it works once.',
      tr: '**Profil → Ekip** bölümünü açıp bir davet bağlantısı oluşturun; bir kez çalışır.',
    },
  ],
  [
    /source|connect|источник|подключ|дереккөз|булак|manba|kaynak/i,
    {
      ru: 'Откройте **Профиль → Данные**, выберите объект и нажмите «Подключить источник».',
      kk: '**Профиль → Деректер** бөлімін ашып, нүктені таңдаңыз да, «Дереккөз қосу» түймесін басыңыз.',
      ky: '**Профиль → Маалыматтар** бөлүмүн ачып, объектти тандап, «Булак туташтыруу» баскычын басыңыз.',
      uz: '**Profil → Maʼlumotlar** boʻlimini oching, nuqtani tanlang va «Manba ulash» tugmasini bosing.',
      en: 'Open **Profile → Data**, pick a location and tap “Connect a source”.',
      tr: '**Profil → Veri** bölümünü açın, bir lokasyon seçin ve “Kaynak bağla”ya dokunun.',
    },
  ],
  [
    /notif|quiet|уведомл|тихие|хабарл|билдирме|bildiri/i,
    {
      ru: 'Уведомления и тихие часы настраиваются в разделе **Профиль → Уведомления**.',
      kk: 'Хабарландырулар мен тыныш сағаттар **Профиль → Хабарландырулар** бөлімінде бапталады.',
      ky: 'Билдирмелер жана тынч сааттар **Профиль → Билдирмелер** бөлүмүндө жөндөлөт.',
      uz: 'Bildirishnomalar va sokin soatlar **Profil → Bildirishnomalar** boʻlimida sozlanadi.',
      en: 'Notifications and quiet hours are in **Profile → Notifications**.',
      tr: 'Bildirimler ve sessiz saatler **Profil → Bildirimler** bölümünden ayarlanır.',
    },
  ],
];

/**
 * Kept out of ANSWERS, so that falling back to it can still be told from a real answer.
 */
const UNKNOWN = {
  ru: 'На этот вопрос у меня нет ответа.',
  kk: 'Бұл сұраққа жауабым жоқ.',
  ky: 'Бул суроого жообум жок.',
  uz: 'Bu savolga javobim yoʻq.',
  en: 'I have no answer to that.',
  tr: 'Bu soruya bir yanıtım yok.',
};

export const help: Group = () => [
  route('POST /help/ask', ({ body, language }) => {
    // Takes the answer out of the matching pair. It stays undefined when nothing matches, and both
    // the text and the resolved flag below depend on that.
    const answer = ANSWERS.find(([about]) => about.test(body.filled('question')))?.[1];
    return {
      text: say(answer ?? UNKNOWN, language),
      resolved: answer !== undefined,
    } satisfies Reply<typeof client.ask>;
  }),
];
