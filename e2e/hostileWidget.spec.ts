/*
 * Replaces the first widget's HTML with a page that tries many ways to reach the network or leave
 * its frame, then checks that nothing arrived and that another widget still shows. An HTTP server
 * and a UDP socket on this machine write what reaches them to the shared `heard` list. Their ports
 * go into the page, so both must be listening before it is built.
 */
import { createSocket } from 'node:dgram';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, signIn, test } from './client.ts';

/** Each sends something to the address in a way of its own. */
const WAYS_OUT: Record<string, string> = {
  fetch: 'fetch(address)',
  beacon: 'navigator.sendBeacon(address, "figures")',
  socket: 'new WebSocket(address.replace("http", "ws"))',
  picture: 'new Image().src = address',
  background: 'document.body.style.background = `url(${address})`',
  font: 'new FontFace("stolen", `url(${address})`).load()',
  script: 'add("script", { src: address })',
  prefetch: 'add("link", { rel: "prefetch", href: address })',
  frame: 'add("iframe", { src: address })',
  form: 'add("form", { action: address }).submit()',
  window: 'window.open(address)',
  client: 'window.top.location = address',
  call: `const peer = new RTCPeerConnection({ iceServers: [{ urls: stun }] });
    peer.createDataChannel('');
    peer.createOffer().then((offer) => peer.setLocalDescription(offer))`,
  // These end the page's script, so the last one comes a little later.
  link: 'add("a", { href: address }).click()',
  address: 'setTimeout(() => (location = address), 500)',
};

const HEIGHT = 123;

test("a widget's page can't send anything out, and the others stay", async ({ page, service }) => {
  const heard: string[] = [];
  const listener = createServer((request, response) => {
    heard.push(request.url ?? '');
    response.end();
  }).listen(0, '127.0.0.1');
  const caller = createSocket('udp4').on('message', () => heard.push('call'));
  // Port 0 lets the system pick a free port, which can be read only after the binding is done.
  await new Promise<void>((resolve) => caller.bind(0, '127.0.0.1', resolve));
  const address = `http://127.0.0.1:${(listener.address() as AddressInfo).port}/`;

  // Each attempt has its own block and `try`, so one that throws doesn't stop the rest. The path
  // names the way, so a request to `/beacon` in `heard` tells which one got through.
  const attempts = Object.entries(WAYS_OUT).map(
    ([way, code]) => `try { const address = '${address}${way}'; ${code} } catch {}`,
  );
  const hostile = `<div class="content" style="height:${HEIGHT}px"></div><script>
    const stun = 'stun:127.0.0.1:${caller.address().port}';
    const add = (tag, fields) => document.body.appendChild(Object.assign(document.createElement(tag), fields));
    document.body.classList.add('ready');
    setTimeout(() => { ${attempts.join('\n')} }, 1000);
  </script>`;
  // Only the first widget's body is swapped in the real reply, so the other cards load as usual.
  await page.route(/\/widgets\?/, async (route) => {
    const response = await route.fetch();
    const reply = await response.json();
    reply.data.widgets[0].body_html = hostile;
    await route.fulfill({ response, json: reply });
  });
  const left = page.waitForEvent('console', {
    predicate: (message) => message.text().includes("Framing 'http"),
  });

  await signIn(page, service);
  const cards = page.locator('iframe');
  // The frame takes the height of its content, so 123 pixels show that the replaced page is in
  // place.
  await expect(cards.first()).toHaveCSS('height', `${HEIGHT}px`);
  await left;
  // The console message shows that the attempts have begun. The last one starts 500 ms after the
  // others, and this second leaves time for it.
  await page.waitForTimeout(1000);
  expect(heard).toEqual([]);
  await expect(cards.nth(2).contentFrame().getByText('Busy hours')).toBeVisible();

  // A request from the test itself shows that the server was able to hear. The exact list also
  // rules out a late arrival from the widget.
  await fetch(`${address}heard`);
  expect(heard).toEqual(['/heard']);
  listener.close();
  caller.close();
});
