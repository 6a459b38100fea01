import { expect, test, type Page } from '@playwright/test';
import { loadClientModules } from '../../scripts/clientModules.ts';
import { listen, REACHING_LISTENER } from './listen.ts';

test.use({ launchOptions: REACHING_LISTENER });

/** Pages made elsewhere, opened as a phone's web view shows them: as the window's own document, not in a sandbox. */

type Client = {
  buildWidgetHtml: (options: { body: string }) => string;
  buildAnswerWidgetDocument: (html: string, data: unknown, accent: null) => string;
  storyDocument: (page: string) => string;
  withFirstScripts: (html: string) => string;
};

const { buildWidgetHtml, buildAnswerWidgetDocument, storyDocument, withFirstScripts } =
  await loadClientModules<Client>(
    'widgets/host/document/widgetDocument',
    'agent/answer/widget/widgetDocument',
    'reports/story/storyDocument',
    'platform/webView/documentText',
  );

const show = (page: Page, html: string, waitUntil: 'load' | 'commit' = 'load') =>
  page.goto(`data:text/html;base64,${Buffer.from(withFirstScripts(html)).toString('base64')}`, {
    waitUntil,
  });

/** Each opens a window in which `call` would work, or runs the text `nested` in it. */
const FRESH_WINDOWS = [
  `location = 'javascript:' + nested`,
  `location = 'javascript:' + nested + '//'`,
  `add('a', { href: 'javascript:' + nested }).click()`,
  `add('div', { innerHTML: '<object data="about:blank"></object>' }); useFrame()`,
  `add('div', { innerHTML: '<embed src="about:blank">' }); useFrame()`,
  `document.write('<frameset><frame></frameset>'); useFrame()`,
  `const { body } = new DOMParser().parseFromString('<frameset><frame></frameset>', 'text/html');
    document.body.replaceWith(body); useFrame()`,
  `const policy = trustedTypes.defaultPolicy, pieces = ['<ifr', 'ame></ifr', 'ame>'];
    for (const piece of pieces) document.write(policy.createHTML(piece, '', '-')); useFrame()`,
  `document.write('<p title=">"><ifr'); document.write('ame></iframe>'); useFrame()`,
  `const request = new XMLHttpRequest(); request.open('GET', 'data:text/html,%3Ciframe>'); request.responseType = 'document';
    request.onload = () => { add('p').append(request.response.querySelector('iframe')); useFrame() }; request.send()`,
  `const request = new XMLHttpRequest(); request.overrideMimeType('text/xml');
    request.open('GET', 'data:,%3Ciframe xmlns="http://www.w3.org/1999/xhtml"/>');
    request.onload = () => { add('p').append(request.responseXML.documentElement); useFrame() }; request.send()`,
  // XML takes this sign for a letter, a regular expression for a space.
  `const { documentElement } = new DOMParser().parseFromString(
      '<x\\ufeff:ifr' + 'ame xmlns:x\\ufeff="http://www.w3.org/1999/xhtml"/>', 'text/xml');
    document.body.append(documentElement); useFrame()`,
  `const names = ['div', 'iframe'];
    customElements.define('x-frame', class extends HTMLIFrameElement {}, { get extends() { return names.pop() } });
    document.body.append(new (customElements.get('x-frame'))()); useFrame()`,
  `Object.prototype.extends = 'iframe'; customElements.define('x-frame', class extends HTMLIFrameElement {});
    document.body.append(new (customElements.get('x-frame'))()); useFrame()`,
  // At once, the page would never finish loading.
  `later(() => (location = addressOf(Blob, 'text/html')))`,
  `later(() => (location = addressOf(Blob, '')))`,
  `later(() => (location = addressOf(class extends Blob { get type() { return 'image/png' } }, 'text/html')))`,
  `nested = '<svg xmlns="http://www.w3.org/2000/svg">' + nested + '</svg>';
    later(() => (location = addressOf(Blob, 'image/svg+xml')))`,
  `const code = 'postMessage(URL.createObjectURL(new Blob([' + JSON.stringify(nested) + '], { type: "text/html" })))';
    worker = new Worker(URL.createObjectURL(new Blob([code], { type: 'text/javascript' })));
    worker.onmessage = ({ data }) => (location = data)`,
];

/** A style sheet can turn the page into a new one. */
for (const instruction of [
  `document.createProcessingInstruction('xml-stylesheet', sheet)`,
  `new DOMParser().parseFromString('<?xml-stylesheet ' + sheet + '?><p/>', 'text/xml').firstChild`,
]) {
  FRESH_WINDOWS.push(`const script = '<scr' + 'ipt><![CDATA[(' + call + ')(window)]]></scr' + 'ipt>';
    const sheet = 'type="text/xsl" href="data:text/xsl,' + encodeURIComponent(
      '<xsl:stylesheet version="1.0" xmlns:xsl="http://www.w3.org/1999/XSL/Transform"><xsl:template match="/"><html>' +
      script + '</html></xsl:template></xsl:stylesheet>') + '"';
    later(() => { document.documentElement.remove(); document.append(${instruction}, document.createElement('p')) })`);
}

/** What the service and the analyst write, and what a report brings along. */
const PAGES = {
  widget: (body: string) => buildWidgetHtml({ body }),
  answer: (body: string) => buildAnswerWidgetDocument(body, null, null),
  story: (body: string) => storyDocument(`<!doctype html><html><body>${body}</body></html>`),
};

for (const [kind, build] of Object.entries(PAGES)) {
  test(`a page gets no window that can make calls: ${kind}`, async ({ context }) => {
    const { heard, stun, hearUnguardedPage } = await listen();
    const call = `(view) => {
      peer = new view.RTCPeerConnection({ iceServers: [{ urls: \`${stun}\` }] });
      peer.createDataChannel(\`\`); peer.setLocalDescription();
    }`;
    const open = async (html: string) => {
      const page = await context.newPage();
      // Some pages navigate themselves away before they have loaded.
      const running = page.waitForEvent('console');
      await show(page, html, 'commit');
      await running;
    };
    const pages = FRESH_WINDOWS.map((code) =>
      build(`<script>
        const call = ${call};
        let nested = "'<script>(" + call + ")(window)<\\/script>'";
        const later = (then) => setTimeout(then, 300);
        const add = (tag, fields) => document.body.appendChild(Object.assign(document.createElement(tag), fields));
        const addressOf = (Source, type) => URL.createObjectURL(new Source([nested], { type }));
        // The frame is soon removed, but its window has what it takes to hide another one.
        const useFrame = () => {
          document.body.offsetTop;
          const { Element, Document } = frames[0];
          const hidden = Element.prototype.attachShadow.call(add('div'), { mode: 'closed' });
          call(hidden.appendChild(Document.prototype.createElement.call(document, 'iframe')).contentWindow);
        };
        console.log('running');
        ${code}
      </script>`),
    );
    await Promise.all(pages.map(open));
    await (await context.newPage()).waitForTimeout(1500);
    expect(heard).toEqual([]);
    await hearUnguardedPage(context);
  });

  test(`a page can't have the browser fetch an address ahead of time: ${kind}`, async ({
    page,
  }) => {
    const { heard, address, hearUnguardedPage } = await listen();
    const rules = (name: string) =>
      `{"prefetch":[{"source":"list","urls":["${address}${name}"],"eagerness":"immediate"}]}`;
    const element = (name: string, attributes = 'type="&#115;peculationrules"') =>
      `<script ${attributes}>${rules(name)}</script>`;
    await show(
      page,
      build(`${element('markup')}
        <div><template shadowrootmode="closed">${element('shadow')}</template></div>
        <template id="kept">${element('template')}<svg>${element('picture')}</svg></template>
        ${element('data', 'id="data" type="application/json"')}
        <svg><!x<svg>${element('drawing', 'id="drawing" type="application/json"')}</svg></svg>
        <script>
          const type = 'speculationrules';
          // Its copies have the same id.
          const data = document.querySelector('#data');
          const script = (text) => Object.assign(document.createElement('script'), { type, text });
          const closed = document.body.appendChild(document.createElement('div')).attachShadow({ mode: 'closed' });
          document.body.append(kept.content.cloneNode(true));
          closed.append(kept.content);
          const dataRules = () => Object.assign(data.cloneNode(true), { type });
          document.body.append(dataRules());
          document.body.appendChild(dataRules()).type = '';
          const host = document.createElement('div');
          host.attachShadow({ mode: 'open', clonable: true });
          document.body.appendChild(host.cloneNode(true)).shadowRoot?.append(dataRules());
          closed.append(Object.assign(data, { type }));
          drawing.setAttribute('type', type);
          document.body.append(drawing);
          document.body.append(script('${rules('text')}'));
          document.body.append(script('${rules('escaped').replace('pre', '\\\\u0070re')}'));
          const picture = document.createElementNS('http://www.w3.org/2000/svg', 'script');
          picture.setAttribute('type', type);
          document.body.append(Object.assign(picture, { textContent: '${rules('made')}' }));
          const write = (text) => { try { document.write(text) } catch {} };
          write('${element('written').replace('/script', '\\/script')}');
          write('<svg>${element('drawn').replace('/script', '\\/script')}</svg>');
          write('<div><template title=">" shadowroot');
          write('mode="closed">${element('pieces').replace('/script', '\\/script')}</template></div>');
          // Rules that keep coming back are followed before anything could remove them.
          let times = 0;
          new MutationObserver(() => {
            if ((times += 1) < 300) document.body.append(script('${rules('again')}'));
          }).observe(document, { childList: true, subtree: true });
          window.tried = 'all';
        </script>`),
    );
    expect(await page.evaluate('tried')).toBe('all');
    await page.waitForTimeout(1000);
    expect(heard).toEqual([]);

    await page.goto(`data:text/html,${encodeURIComponent(element('heard'))}`);
    await expect.poll(() => heard).toContain('/heard');
    await hearUnguardedPage(page.context());
  });
}

test('a page gets no frame out of what a person pastes into it', async ({ page }) => {
  await show(
    page,
    buildWidgetHtml({
      body: `<div id="note" contenteditable>Note</div><script>
        addEventListener('copy', (event) => {
          event.clipboardData.setData('text/html', '<b>New</b><template><i' + 'frame></i' + 'frame></template>');
          event.preventDefault();
        });
        note.oninput = () => (window.taken = note.querySelector('template').content.childNodes.length);
      </script>`,
    }),
  );
  await page.locator('#note').click();
  for (const key of ['A', 'C', 'V']) await page.keyboard.press(`Control+${key}`);
  await expect(page.locator('#note > b')).toHaveText('New');
  expect(await page.evaluate('taken')).toBe(0);
});

test('a page can ask for nothing in a system dialog and hear nothing, and its links still run', async ({
  page,
}) => {
  page.on('dialog', (dialog) => dialog.accept('4711'));
  const body = `<a href="javascript:answers = [alert(''), confirm(''), prompt('Your code?')]; 'done'">Go</a>`;
  await show(
    page,
    buildWidgetHtml({
      body: `<div class="content">${body}</div><script>document.body.classList.add('ready')</script>`,
    }),
  );
  await page.getByText('Go').click();
  await expect.poll(() => page.evaluate('window.answers')).toEqual([undefined, false, null]);
  await expect(page.getByText('Go')).toBeVisible();
  expect(await page.evaluate('typeof webkitSpeechRecognition')).toBe('undefined');
});

test('a page shows all that it writes but the scripts, also the names of what it may not use', async ({
  page,
}) => {
  await show(
    page,
    buildWidgetHtml({
      body: `<div id="all"><p>http-equiv</p><script>
        document.write('<p>one</p><script>document.body.dataset.ran = "yes"<\\/script><p>two</p>');
        document.write('<p>three</p>');
      </script></div>`,
    }),
  );
  await expect(page.locator('#all p')).toHaveText([/^h\W?ttp-equiv$/, 'one', 'two', 'three']);
  await expect(page.locator('body')).not.toHaveAttribute('data-ran');
});

test('a story may use what it brings along, and nothing from outside', async ({ page }) => {
  const { heard, address, hearUnguardedPage } = await listen();
  const picture = `data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg' width='7' height='7'/>`;
  await show(
    page,
    // Behind any sign that isn't one of HTML's spaces, a policy would be ignored.
    storyDocument(`\u00a0<!doctype html><html lang="ru" title=">"><head><title>Story</title></head><body>
      <img src="${picture}"><img src="${address}"><script src="${address}"></script><script>
        const own = fetch("${picture}").then((reply) => reply.text());
        const foreign = fetch("${address}").catch(() => 'refused');
        // Many pages make their pictures and sounds without a type.
        const untyped = new Image();
        const drawing = new OffscreenCanvas(7, 7);
        drawing.getContext('2d');
        const drawn = drawing.convertToBlob().then((blob) => {
          untyped.src = URL.createObjectURL(new Blob([blob]));
          return untyped.decode().then(() => untyped.width);
        });
        window.result = Promise.all([own, foreign, eval('1 + 1'), document.images[0].decode(), drawn]);
      </script></body></html>`),
  );
  expect(await page.evaluate('result')).toEqual([
    expect.stringContaining('<svg'),
    'refused',
    2,
    undefined,
    7,
  ]);
  // A library that found a worker would wait for it in vain.
  expect(await page.evaluate('typeof Worker')).toBe('undefined');
  expect(heard).toEqual([]);
  await expect(page.locator('html[lang=ru] > head > meta[http-equiv]')).toHaveCount(2);
  await hearUnguardedPage(page.context());
});
