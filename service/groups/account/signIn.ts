/*
 * Signs a person in with a code sent by e-mail and renews tokens. The routes are open because the
 * caller has no session yet.
 */
import type { auth, LoginReply } from '../../../src/api/account/auth.ts';
import { openRoute, type Reply } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { personByEmail, hasOrganisations } from '../../world/people.ts';

export const signIn: Group = ({ world, clock, codes, sessions }) => [
  openRoute('GET /health', () => ({ ready: true })),

  openRoute(
    'POST /auth/code/request',
    ({ body }) =>
      ({
        cooldown_seconds: codes.send(emailOf(body.text('email'))),
      }) satisfies Reply<typeof auth.requestCode>,
  ),

  openRoute('POST /auth/code/verify', ({ body }) => {
    const email = emailOf(body.text('email'));
    // Must precede the lookup and the issuing of tokens: a refusal that throws here leaves no
    // session behind.
    codes.accept(email, body.text('code'));
    const person = personByEmail(world, email, clock.iso());
    return {
      tokens: sessions.issue(person.id),
      has_orgs: hasOrganisations(world, person),
    } satisfies LoginReply;
  }),

  openRoute('POST /auth/refresh', ({ body }) => sessions.renew(body.text('refresh_token'))),
];

/**
 * Requesting and verifying both go through this, so capitals or stray spaces in one step still
 * lead to the same address.
 */
export const emailOf = (typed: string) => typed.trim().toLowerCase();
