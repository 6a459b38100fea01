/*
 * Keeps at most one code for each address, in memory, so a restart forgets them all. `send`
 * overwrites the entry, which restarts its age and its count of attempts. `accept` checks age,
 * then attempts, then the code itself, and removes the entry on a match. A code that is too old or
 * tried too often stays stored, and keeps failing the same way, until `send` replaces it.
 */
import { randomInt } from 'node:crypto';
import { Failure } from '../http/failure.ts';
import type { Clock } from './clock.ts';

const COOLDOWN_SECONDS = 60;
const VALID_MINUTES = 120;
const ATTEMPTS = 5;

type Sent = { code: string; at: number; attempts: number };

export type Codes = ReturnType<typeof createCodes>;

/** Six-digit codes "sent" by e-mail: `deliver` shows them where the service runs. */
export function createCodes(clock: Clock, deliver: (email: string, code: string) => void) {
  const sent = new Map<string, Sent>();

  return {
    /** Sends a new code; returns the seconds until another may be asked for. */
    send(email: string): number {
      const last = sent.get(email);
      // 45.2 seconds after the last code, 14.8 are left; the failure reports 15, rounded up so
      // that a caller who waits that long is not refused again.
      const left = last ? COOLDOWN_SECONDS - (clock.ms() - last.at) / 1000 : 0;
      if (left > 0) {
        throw new Failure(
          'AUTH_CODE_COOLDOWN',
          429,
          {
            ru: 'Код уже отправлен. Новый можно запросить чуть позже.',
            kk: 'Код жіберілді. Жаңасын сәл кейінірек сұрай аласыз.',
            ky: 'Код жөнөтүлдү. Жаңысын бир аздан кийин сурасаңыз болот.',
            uz: 'Kod yuborilgan. Yangisini birozdan keyin soʻrashingiz mumkin.',
            en: 'A code is on its way. You can ask for a new one a little later.',
            tr: 'Kod gönderildi. Birazdan yenisini isteyebilirsiniz.',
          },
          { retry_in_seconds: Math.ceil(left) },
        );
      }
      // The upper bound is exclusive, so the range is 0 to 999999, and 42 becomes 000042.
      const code = String(randomInt(0, 1_000_000)).padStart(6, '0');
      // Stored before delivery, so the cooldown holds even if `deliver` throws.
      sent.set(email, { code, at: clock.ms(), attempts: 0 });
      deliver(email, code);
      return COOLDOWN_SECONDS;
    },

    /** Accepts the code last sent to the address, once. */
    accept(email: string, code: string) {
      const last = sent.get(email);
      if (last && clock.ms() - last.at > VALID_MINUTES * 60_000) {
        throw new Failure('AUTH_CODE_EXPIRED', 400, {
          ru: 'Код устарел, запросите новый.',
          kk: 'Кодтың мерзімі өтті, жаңасын сұраңыз.',
          ky: 'Коддун мөөнөтү бүттү, жаңысын сураңыз.',
          uz: 'Kod eskirgan, yangisini soʻrang.',
          en: 'The code has expired. Ask for a new one.',
          tr: 'Kodun süresi doldu, yenisini isteyin.',
        });
      }
      // Checked before the comparison: after five wrong codes, even the right one is refused.
      if (last && last.attempts >= ATTEMPTS) {
        throw new Failure('AUTH_CODE_ATTEMPTS_EXCEEDED', 429, {
          ru: 'Слишком много попыток, запросите новый код.',
          kk: 'Әрекет тым көп, жаңа код сұраңыз.',
          ky: 'Аракет өтө көп, жаңы код сураңыз.',
          uz: 'Urinishlar juda koʻp, yangi kod soʻrang.',
          en: 'Too many attempts. Ask for a new code.',
          tr: 'Çok fazla deneme. Yeni bir kod isteyin.',
        });
      }
      // An address with no stored code fails just as a wrong code does, but there is nothing to
      // count.
      if (last?.code !== code) {
        if (last) last.attempts += 1;
        throw new Failure('AUTH_CODE_INVALID', 400, {
          ru: 'Неверный код',
          en: 'The code is not right',
        });
      }
      // This makes the code single-use, and also lifts the cooldown for the address.
      sent.delete(email);
    },

    /** The code last sent to an address, for tests. */
    last: (email: string) => sent.get(email)?.code ?? null,
  };
}
