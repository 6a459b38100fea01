/*
 * Keeps device tokens in a map of its own and the messenger link on the person's record. Linking
 * begins with an address that carries the person's id; pressing the button on that page writes the
 * username, and from then on the status and link routes report the account as linked.
 */
import type { push as pushApi } from '../../../src/api/account/push.ts';
import { Failure } from '../../http/failure.ts';
import { route, type Reply } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { personOf } from '../../world/access.ts';
import { botPage } from './bot.ts';

type LinkReply = Reply<typeof pushApi.telegramLink>;

/** Device tokens, which nothing here sends to, and the messenger channel. */
export const push: Group = ({ world, address }) => {
  const devices = new Map<
    string,
    { personId: string; platform: string; timezone: string | null }
  >();

  return [
    route('POST /push/tokens', ({ personId, body }) => {
      const platform = body.text('platform');
      // The token is the key, so registering it again replaces the entry: a device passed to
      // another person belongs to whoever registered last.
      devices.set(body.text('token'), { personId, platform, timezone: body.optional('timezone') });
    }),

    route('POST /push/tokens/revoke', ({ body }) => {
      // Deleting an unknown token does nothing, so a repeated revoke succeeds as well.
      devices.delete(body.text('token'));
    }),

    route('GET /push/telegram', (call) => {
      const { telegram } = personOf(world, call);
      return { linked: telegram !== null, username: telegram } satisfies Reply<
        typeof pushApi.telegramStatus
      >;
    }),

    route('POST /push/telegram/link', (call) => {
      const person = personOf(world, call);
      if (person.telegram) return { linked: true, link_url: null } satisfies LinkReply;
      return {
        linked: false,
        link_url: `${address()}/push/telegram/bot/${person.id}`,
      } satisfies LinkReply;
    }),

    ...botPage(
      '/push/telegram/bot',
      {
        ru: 'Получать уведомления здесь?',
        kk: 'Хабарландыруларды осында аласыз ба?',
        ky: 'Билдирмелерди ушул жерден аласызбы?',
        uz: 'Bildirishnomalarni shu yerda olasizmi?',
        en: 'Get notifications here?',
        tr: 'Bildirimler buraya gelsin mi?',
      },
      (id) => {
        // The callback receives just the id from the path, so it builds the small object that
        // personOf needs for its lookup.
        personOf(world, { personId: id }).telegram = 'mindal_owner';
      },
    ),

    route('DELETE /push/telegram', (call) => {
      const person = personOf(world, call);
      // Without an address, the person could not use the e-mail sign-in after losing the messenger
      // link.
      if (!person.email) {
        throw new Failure('EMAIL_REQUIRED_TO_UNLINK', 409, {
          ru: 'Сначала укажите почту',
          en: 'Add an e-mail first',
        });
      }
      person.telegram = null;
    }),
  ];
};
