/*
 * Puts a small proxy between the browser and the service that drops some requests for frames, and
 * checks that a card still gets its content in every engine.
 */
import { createServer, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { ENGINES, test } from './browser.ts';
import { personAt } from './person.ts';

/** The address of a line that passes everything on to a service, but loses the first request of each frame. */
async function startLossyLine(service: string) {
  const line = createServer((asked, response) => {
    const { url = '', method, headers } = asked;
    // The line keeps no count. It drops addresses that end in .html, so a repeated request gets
    // through if something, such as a query, follows the name.
    if (/^\/assets\/.*\.html$/.test(url)) return void asked.socket.destroy();
    const passedOn = request(service + url, { method, headers }, (reply) => {
      response.writeHead(reply.statusCode ?? 0, reply.headers);
      reply.pipe(response);
    });
    asked.pipe(passedOn.on('error', () => response.destroy()));
  });
  await new Promise<void>((resolve) => line.listen(0, '127.0.0.1', resolve));
  // The open server mustn't keep the test process alive.
  line.unref();
  return `http://127.0.0.1:${(line.address() as AddressInfo).port}`;
}

for (const engine of ENGINES) {
  test.describe(engine, () => {
    test.use({ engine, options: { scene: { widgets: 2 } } });

    test('cards are filled though the first request of their frames was lost', async ({
      browserDriver,
      service,
    }) => {
      const { signIn, see } = personAt(browserDriver);
      // Just the address is replaced, so the sign-in still uses the rest of the service.
      await signIn({ ...service, url: await startLossyLine(service.url) });
      await see('vs the same day last week');
    });
  });
}
