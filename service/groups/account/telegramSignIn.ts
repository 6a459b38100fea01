/*
 * Runs the messenger sign-in in three steps over one map of challenges. Starting stores a
 * challenge and returns its id, a poll token and the page's address; the button on the page marks
 * it confirmed; the client keeps polling until it receives tokens or an error.
 */
import { randomUUID } from 'node:crypto';
import type { auth, TelegramChallenge } from '../../../src/api/account/auth.ts';
import { Failure, notFound } from '../../http/failure.ts';
import { openRoute, type Reply } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { hasOrganisations } from '../../world/people.ts';
import { botPage } from './bot.ts';

const VALID_MINUTES = 10;

type PollReply = Reply<typeof auth.telegramPoll>;

/**
 * The id is part of the page's address, while the token goes just to the client that started, and
 * polling needs both. The deadline is in epoch milliseconds, comparable with clock.ms().
 */
type Challenge = { token: string; until: number; confirmed: boolean };

/** Signing in through the messenger: a page of the service stands for the bot. */
export const telegramSignIn: Group = ({ world, clock, sessions, address }) => {
  const challenges = new Map<string, Challenge>();

  return [
    openRoute('POST /auth/telegram/start', () => {
      const id = randomUUID();
      const until = clock.later({ minutes: VALID_MINUTES });
      const token = randomUUID();
      challenges.set(id, { token, until, confirmed: false });
      return {
        challenge_id: id,
        poll_token: token,
        bot_url: `${address()}/auth/telegram/bot/${id}`,
        expires_at: new Date(until).toISOString(),
      } satisfies TelegramChallenge;
    }),

    ...botPage(
      '/auth/telegram/bot',
      {
        ru: 'Войти в Pelmora?',
        kk: 'Pelmora-ға кіресіз бе?',
        ky: 'Pelmora’га киресизби?',
        uz: 'Pelmoraga kirasizmi?',
        en: 'Sign in to Pelmora?',
        tr: 'Pelmora’ya giriş yapılsın mı?',
      },
      (id) => {
        const challenge = challenges.get(id);
        if (!challenge) throw notFound('TELEGRAM_AUTH_INVALID');
        challenge.confirmed = true;
      },
    ),

    openRoute('POST /auth/telegram/poll', ({ body }) => {
      const challenge = challenges.get(body.text('challenge_id'));
      // An unknown id ends here too: its token reads as undefined, which differs from the text
      // sent.
      if (challenge?.token !== body.text('poll_token')) throw notFound('TELEGRAM_AUTH_INVALID');
      // Comes before the confirmed check, so a confirmation does not rescue a late poll. The limit
      // itself is already late: a challenge started at 12:00 fails at exactly 12:10.
      if (challenge.until <= clock.ms()) {
        throw new Failure('TELEGRAM_AUTH_EXPIRED', 410, { ru: 'Время вышло', en: 'Time is up' });
      }
      if (!challenge.confirmed) return { status: 'pending' } satisfies PollReply;
      const person = world.people.find(({ telegram }) => telegram);
      if (!person)
        throw new Failure('USER_INACTIVE', 403, { ru: 'Аккаунт не привязан', en: 'No account' });
      // A challenge gives tokens once; polling again with the same id finds nothing and fails as
      // invalid.
      challenges.delete(body.text('challenge_id'));
      const login = {
        tokens: sessions.issue(person.id),
        has_orgs: hasOrganisations(world, person),
      };
      return { status: 'complete', login } satisfies PollReply;
    }),
  ];
};
