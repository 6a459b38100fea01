/*
 * Reads and changes the caller's own record, serves stored avatars and deletes accounts. Handlers
 * write straight to the shared world, so later requests see the change. A new e-mail address takes
 * two calls: the request notes it under the person's id and sends a code, and the confirmation
 * accepts the code and moves the address into the record. Deletion depends on which organisations
 * have this person as their sole admin.
 */
import type { auth, UserRecord } from '../../../src/api/account/auth.ts';
import { badRequest, Failure, notFound } from '../../http/failure.ts';
import { FileReply, route, type Call, type Reply } from '../../http/routes.ts';
import { LANGUAGES } from '../../language.ts';
import type { Group } from '../../service.ts';
import { personOf } from '../../world/access.ts';
import { avatarAddress } from '../../world/people.ts';
import type { Organisation, Picture } from '../../world/records.ts';
import { emailOf } from './signIn.ts';

/** The signed-in person's own record. */
export const account: Group = ({ world, codes }) => {
  /** Unconfirmed new addresses, by person. */
  const pendingEmails = new Map<string, string>();

  const owned = (personId: string) =>
    world.organisations.filter((org) => isOnlyDirector(org, personId));

  return [
    route('GET /auth/me', (call) => {
      const person = personOf(world, call);
      const { id, name, email, locale, is_support_team, agent_enabled, created_at } = person;
      return {
        id,
        name,
        email,
        avatar_url: avatarAddress(person),
        is_support_team,
        agent_enabled,
        created_at,
        locale,
        required_build: world.requiredBuild,
      } satisfies UserRecord;
    }),

    route('PATCH /auth/profile', (call) => {
      personOf(world, call).name = call.body.text('name');
    }),

    route('PUT /auth/locale', (call) => {
      personOf(world, call).locale = call.body.oneOf('locale', LANGUAGES);
    }),

    route('POST /auth/profile/avatar', (call) => {
      const person = personOf(world, call);
      person.avatar = pictureOf(call);
      return { avatar_url: avatarAddress(person) } satisfies Reply<typeof auth.uploadAvatar>;
    }),

    route('DELETE /auth/profile/avatar', (call) => {
      personOf(world, call).avatar = null;
    }),

    route('GET /people/:person/avatar', ({ param }) => {
      const person = world.people.find(({ id }) => id === param('person'));
      // An unknown person and one without a picture give the same error, so the client handles a
      // single case.
      if (!person?.avatar) throw notFound('AVATAR_NOT_FOUND');
      return new FileReply(person.avatar.bytes, person.avatar.type);
    }),

    route('POST /auth/profile/email/request', (call) => {
      const email = emailOf(call.body.text('email'));
      // The typed address has been trimmed and lower-cased by now, so retyping the current one
      // with capitals or spaces is still recognised when the record holds it in lower case.
      if (email === personOf(world, call).email) {
        throw new Failure('EMAIL_SAME', 409, {
          ru: 'Это ваш нынешний адрес.',
          kk: 'Бұл сіздің қазіргі мекенжайыңыз.',
          ky: 'Бул сиздин азыркы дарегиңиз.',
          uz: 'Bu sizning hozirgi manzilingiz.',
          en: 'This is your current address.',
          tr: 'Bu zaten sizin adresiniz.',
        });
      }
      if (world.people.some((person) => person.email === email)) {
        throw new Failure('EMAIL_ALREADY_TAKEN', 409, {
          ru: 'Этот адрес занят другим аккаунтом.',
          kk: 'Бұл мекенжай басқа аккаунтта.',
          ky: 'Бул дарек башка аккаунтта.',
          uz: 'Bu manzil boshqa hisobga tegishli.',
          en: 'Another account uses this address.',
          tr: 'Bu adresi başka bir hesap kullanıyor.',
        });
      }
      // Keyed by person, so a second request replaces the first and the confirmation applies to
      // the latest address.
      pendingEmails.set(call.personId, email);
      return { cooldown_seconds: codes.send(email) };
    }),

    route('POST /auth/profile/email/confirm', (call) => {
      const email = pendingEmails.get(call.personId) ?? '';
      // The result is not looked at, so a refused code can stop the change just by throwing; this
      // has to stay above the assignment.
      codes.accept(email, call.body.text('code'));
      personOf(world, call).email = email;
      pendingEmails.delete(call.personId);
    }),

    route(
      'GET /auth/account/deletion-preview',
      ({ personId }) =>
        ({
          owned_organizations: owned(personId).map(({ id, name }) => ({ id, name })),
        }) satisfies Reply<typeof auth.deletionPreview>,
    ),

    route('DELETE /auth/account', (call) => {
      const { personId, body } = call;
      personOf(world, call);
      const named = body.texts('delete_organization_ids');
      // Organisations that would lose their sole admin must be named as consent. Someone who owns
      // A and B but names A alone gets a 409, and nothing has been changed at that point.
      if (owned(personId).some(({ id }) => !named.includes(id))) {
        throw new Failure('ORGANIZATIONS_LEFT', 409, {
          ru: 'Остались организации',
          en: 'Organisations are left',
        });
      }
      // Taken before the filter below, since owned reads world.organisations. The list comes from
      // ownership and not from the request, so a named organisation with a second admin survives.
      const deleted = owned(personId);
      world.organisations = world.organisations.filter((org) => !deleted.includes(org));
      // The organisations that stay drop this person from their members, so that no membership
      // points to a removed record.
      for (const org of world.organisations) {
        org.members = org.members.filter((member) => member.personId !== personId);
      }
      world.people = world.people.filter(({ id }) => id !== personId);
    }),
  ];
};

/**
 * With two admins neither counts, so either may leave without deleting the organisation; with no
 * admins the answer is false.
 */
function isOnlyDirector({ members }: Organisation, personId: string): boolean {
  const directors = members.filter(({ role }) => role === 'admin');
  return directors.length === 1 && directors[0]?.personId === personId;
}

/** The image in a multipart form's "file" part. */
export function pictureOf({ files }: Call): Picture {
  const file = files.get('file');
  // A missing part fails here too: the optional call yields undefined, which the negation turns
  // into true.
  if (!file?.type.startsWith('image/')) throw badRequest('file');
  return { bytes: file.bytes, type: file.type };
}
