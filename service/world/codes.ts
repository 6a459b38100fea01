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
      const left = last ? COOLDOWN_SECONDS - (clock.ms() - last.at) / 1000 : 0;
      if (left > 0) {
        throw new Failure(
          'AUTH_CODE_COOLDOWN',
          429,
          'Код уже отправлен. Новый можно запросить чуть позже. | Код жіберілді. Жаңасын сәл кейінірек сұрай аласыз. | Код жөнөтүлдү. Жаңысын бир аздан кийин сурасаңыз болот. | Kod yuborilgan. Yangisini birozdan keyin so‘rashingiz mumkin. | A code is on its way. You can ask for a new one a little later. | Kod gönderildi. Birazdan yenisini isteyebilirsiniz.',
          { retry_in_seconds: Math.ceil(left) },
        );
      }
      const code = String(randomInt(0, 1_000_000)).padStart(6, '0');
      sent.set(email, { code, at: clock.ms(), attempts: 0 });
      deliver(email, code);
      return COOLDOWN_SECONDS;
    },

    /** Accepts the code last sent to the address, once. */
    accept(email: string, code: string) {
      const last = sent.get(email);
      if (last && clock.ms() - last.at > VALID_MINUTES * 60_000) {
        throw new Failure(
          'AUTH_CODE_EXPIRED',
          400,
          'Код устарел, запросите новый. | Кодтың мерзімі өтті, жаңасын сұраңыз. | Коддун мөөнөтү бүттү, жаңысын сураңыз. | Kod eskirgan, yangisini so‘rang. | The code has expired. Ask for a new one. | Kodun süresi doldu, yenisini isteyin.',
        );
      }
      if (last && last.attempts >= ATTEMPTS) {
        throw new Failure(
          'AUTH_CODE_ATTEMPTS_EXCEEDED',
          429,
          'Слишком много попыток, запросите новый код. | Әрекет тым көп, жаңа код сұраңыз. | Аракет өтө көп, жаңы код сураңыз. | Urinishlar juda ko‘p, yangi kod so‘rang. | Too many attempts. Ask for a new code. | Çok fazla deneme. Yeni bir kod isteyin.',
        );
      }
      if (last?.code !== code) {
        if (last) last.attempts += 1;
        throw new Failure('AUTH_CODE_INVALID', 400, 'Неверный код | The code is not right');
      }
      sent.delete(email);
    },

    /** The code last sent to an address, for tests. */
    last: (email: string) => sent.get(email)?.code ?? null,
  };
}
