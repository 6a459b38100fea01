import { Failure } from '../../http/failure.ts';
import type { Fields } from '../../http/fields.ts';
import type { System } from './systems.ts';

const REFUSED = {
  ru: 'Система не приняла эти данные',
  en: 'The system did not accept these details',
};

/**
 * Plays the outside system, for the values that were sent. It takes anything except a secret that contains "wrong",
 * the login "guest", and an address without a dot.
 */
export function checkAccess(system: System, sent: Fields) {
  const refuse = (reason: string, data?: unknown) =>
    new Failure(`${system.id.toUpperCase()}_${reason}`, 422, REFUSED, data);
  const secrets = system.credentials?.filter(({ secure }) => secure) ?? [];
  if (sent.optional('server')?.includes('.') === false) throw refuse('SERVER_NOT_FOUND');
  if (sent.optional('url')?.includes('.') === false)
    throw new Failure('SETTINGS_URL_INVALID', 422, REFUSED);
  if (secrets.some(({ key }) => sent.optional(key)?.includes('wrong'))) throw refuse('AUTH_FAILED');
  if (sent.optional('login') === 'guest')
    throw refuse('PERMISSION_DENIED', {
      missing_rights: [{ code: 'B_RPT', name: 'View reports' }],
    });
}
