/*
 * Builds the conflict errors that the assignment routes throw when a request no longer fits the
 * state of the assignment. Each call makes a new Failure with its own code and a text in six
 * languages.
 */
import { Failure } from '../../../http/failure.ts';

/**
 * Thrown on running an assignment that is not active and on launching one that is not a draft.
 */
export const wrongStatus = () =>
  new Failure('AGENT_ASSIGNMENT_STATUS', 409, {
    ru: 'Поручение уже изменилось',
    kk: 'Тапсырма өзгеріп кеткен',
    ky: 'Тапшырма өзгөрүп кеткен',
    uz: 'Topshiriq allaqachon oʻzgargan',
    en: 'The assignment has already changed',
    tr: 'Görev zaten değişti',
  });

export const alreadyRunning = () =>
  new Failure('AGENT_ASSIGNMENT_BUSY', 409, {
    ru: 'Агент уже работает над выпуском',
    kk: 'Агент шығарылымды дайындап жатыр',
    ky: 'Агент чыгарылышты даярдап жатат',
    uz: 'Agent sonni tayyorlamoqda',
    en: 'The agent is already working on a release',
    tr: 'Ajan zaten bir bülten hazırlıyor',
  });

/**
 * Thrown when a decision arrives and no change is pending.
 */
export const noChange = () =>
  new Failure('AGENT_ASSIGNMENT_NO_CHANGE', 409, {
    ru: 'Это изменение уже неактуально',
    kk: 'Бұл өзгеріс енді өзекті емес',
    ky: 'Бул өзгөртүү эми актуалдуу эмес',
    uz: 'Bu oʻzgarish endi dolzarb emas',
    en: 'This change is no longer current',
    tr: 'Bu değişiklik artık geçerli değil',
  });
