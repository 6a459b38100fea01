/*
 * Builds what a guest sees behind a public link: a table of daily revenue, or a notice that the
 * link is gone. It also turns the request headers into a visit record. The public route in
 * shares.ts records the visit first and then asks for the page. Both pages go through one HTML
 * shell that sets the status.
 */
import { randomUUID } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';
import type { PublicLinkVisitRecord } from '../../../src/api/dashboards/dashboardShares.ts';
import { FileReply } from '../../http/routes.ts';
import { say, type Language } from '../../language.ts';
import { money } from '../../numbers.ts';
import { html, type Markup } from '../../widgets/markup.ts';
import { WORDS } from '../../widgets/words.ts';

const GONE = {
  ru: 'Эта ссылка больше не работает.',
  kk: 'Бұл сілтеме енді жұмыс істемейді.',
  ky: 'Бул шилтеме эми иштебейт.',
  uz: 'Bu havola endi ishlamaydi.',
  en: 'This link no longer works.',
  tr: 'Bu bağlantı artık çalışmıyor.',
};

/** A plain stand-in for the page that the hosted service shows to guests. */
export function publicPage(
  name: string,
  days: { day: string; revenue: number }[],
  language: Language,
): FileReply {
  const rows = days.map(
    ({ day, revenue }) =>
      html`<tr>
        <td>${day}</td>
        <td align="right">${money(revenue, language)}</td>
      </tr>`,
  );
  return page(
    html`<h1>${name}</h1>
      <h2>${say(WORDS.revenue, language)}</h2>
      <table width="100%">
        ${rows}
      </table>`,
    200,
  );
}

/**
 * Status 410 serves expired, deleted and unknown links alike, since the public route does not tell
 * them apart.
 */
export function gonePage(language: Language): FileReply {
  return page(html`<h1>${say(GONE, language)}</h1>`, 410);
}

export function visitOf(headers: IncomingHttpHeaders, visited_at: string): PublicLinkVisitRecord {
  const agent = headers['user-agent'] ?? '';
  // The order of the names matters, as the first match wins. Android agents also mention Linux,
  // iPhone ones mention Mac, and Chrome ones mention Safari, so the more specific name has to come
  // first. An agent with none of them gives null.
  const first = (...names: string[]) => names.find((name) => agent.includes(name)) ?? null;
  return {
    id: randomUUID(),
    country_code: null,
    ip_address: '127.0.0.1',
    device: first('Android', 'iPhone', 'Windows', 'Mac', 'Linux'),
    browser: first('Firefox', 'Chrome', 'Safari'),
    visited_at,
  };
}

function page(body: Markup, status: number): FileReply {
  const document = html`<!doctype html><meta name="viewport" content="width=device-width" />
    <title>Pelmora</title>
    <body style="font-family: sans-serif; max-width: 480px; margin: auto; padding: 20px">
      ${body}
    </body>`;
  // Buffer.from encodes as UTF-8 by default, which has to agree with the charset declared here.
  return new FileReply(Buffer.from(document.text), 'text/html; charset=utf-8', status);
}
