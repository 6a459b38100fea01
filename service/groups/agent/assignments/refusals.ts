import { Failure } from '../../../http/failure.ts';

export const wrongStatus = () =>
  new Failure('AGENT_ASSIGNMENT_STATUS', 409, {
    ru: 'Поручение уже изменилось',
    en: 'The assignment has already changed',
  });

export const alreadyRunning = () =>
  new Failure('AGENT_ASSIGNMENT_BUSY', 409, {
    ru: 'Агент уже работает над выпуском',
    en: 'The agent is already working on a release',
  });

export const noChange = () =>
  new Failure('AGENT_ASSIGNMENT_NO_CHANGE', 409, {
    ru: 'Это изменение уже неактуально',
    en: 'This change is no longer current',
  });
