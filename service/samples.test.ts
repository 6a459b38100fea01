/*
 * Compares what different endpoints say about the same sample data: figures are cut out of one
 * text with a pattern and looked for in another. One service with a fixed time is shared by the
 * tests, and read fetches from it as a signed-in user. The test about joining later starts its
 * own. Most patterns fit the English wording, so rewording a sample text can break them.
 */
import { analyse } from './analyst/analyse.ts';
import { QUESTIONS } from './analyst/phrases.ts';
import { lastPeriod } from './figures/period.ts';
import { notificationFeed } from './groups/assistant/notificationFeed.ts';
import { sourceBindings } from './groups/data/sourceBindings.ts';
import { LANGUAGES, say, type Language } from './language.ts';
import { startService, type RunningService } from './start.ts';

// A newcomer sees nothing but the sample data, on many screens that must not contradict each other.

const NOW = Date.parse('2026-07-28T09:00:00Z');
let service: RunningService;

beforeAll(async () => {
  // The fixed time keeps the sample figures in step with NOW, which the tests also pass to
  // analyse.
  service = await startService({ now: () => new Date(NOW) });
});

afterAll(() => service.close());

async function read<T>(address: string, language: Language = 'en'): Promise<T> {
  const { access_token } = service.control.session();
  const reply = await fetch(`${service.url}/api/v1/orgs/mindal${address}`, {
    headers: { Authorization: `Bearer ${access_token}`, 'Accept-Language': language },
  });
  return (await reply.json()).data;
}

function owner() {
  const [org] = service.control.world.organisations;
  const [member] = org?.members ?? [];
  if (!org || !member) throw new Error('There is no sample organisation');
  return { org, member };
}

type Widgets = { widgets: { title: string; body_html: string }[] };
type Thread = { messages: { text: string; created_at: string }[] };

/** A widget of the main dashboard for the last day, week or month before a time, as plain text. */
async function widget(title: string, type: 'day' | 'week' | 'month', at = NOW) {
  // The month ignores the given time and uses the date of NOW; day and week take the start of the
  // last period before it.
  const { start } = type === 'month' ? { start: '2026-07-28' } : lastPeriod(type, at);
  const { widgets } = await read<Widgets>(
    `/dashboards/network/widgets?period=${type}&target_date=${start}`,
  );
  // A missing widget gives an empty text, so the expectation fails on content and not on a null
  // value.
  const page = widgets.find((one) => one.title === title)?.body_html ?? '';
  // Whole style and script elements are tried before single tags, so their content goes too. The
  // mountWidget script is kept, because some figures stand only in its data.
  return page.replace(/<(style|script)>.*?<\/\1>|<[^>]+>/gs, (tag) =>
    tag.includes('mountWidget') ? tag : ' ',
  );
}

const thread = (id: string, language?: Language) =>
  read<Thread>(`/agent/dialogs/${id}-aigerim`, language);

test('the agents, the reports and the dashboards tell the same', async () => {
  const morning = (await thread('morning')).messages.at(-1);
  // Takes the first bold amount that is followed by a colon and a percentage; slice(1) drops the
  // full match and leaves the two groups.
  const [total, change] = /\*\*(.*?)\*\*: (\S+?%)/.exec(morning?.text ?? '')?.slice(1) ?? [];
  // Looks the widget up at the message's own time, so that both speak of the same day.
  const shown = await widget('Revenue', 'day', Date.parse(morning?.created_at ?? ''));
  // The backslash before the change escapes its sign: a bare plus would be read as a repetition.
  expect(shown).toMatch(new RegExp(`^\\W*Revenue\\s+${total}\\s+\\${change}`));
  const [, place = '', deviation = ''] =
    /(\w+) deviates the most: (.*)\.$/.exec(morning?.text ?? '') ?? [];
  expect(shown).toMatch(new RegExp(`${place}\\s+\\${deviation}`));

  const weekly = (await thread('weekly')).messages.at(-1);
  const [, plan = '', first = ''] = /\*\*(.*?)\*\*.*most: (.*) and/.exec(weekly?.text ?? '') ?? [];
  const weekAt = Date.parse(weekly?.created_at ?? '');
  // These two read the data in the kept mountWidget script, hence the quotes and keys.
  expect(await widget('Plan', 'week', weekAt)).toContain(`"Reached","value":{"value":"${plan}"}`);
  expect(await widget('Best sellers', 'week', weekAt)).toContain(`"label":"${first}"`);

  const waiters = (await thread('waiters')).messages.at(-1)?.text ?? '';
  const [, waiter, venue] = /\*\*(\w+)\*\* of Mindal (\w+)/.exec(waiters) ?? [];
  expect(await widget('Top of the team', 'month')).toContain(`${waiter}, ${venue}:`);
});

test('the analyst confirms why its questions are suggested', async () => {
  type Focus = { kind: string; question: string; caption: string };
  const { focus } = await read<{ focus: Focus[] }>('/agent/suggestions');
  const questions = focus.filter(({ kind }) => kind === 'question');
  // Asks the analyst each suggested question and collects the sizes of its changes. Signs are
  // dropped because the number read from the caption below has none.
  const changes = questions.map(({ question }) =>
    analyse(question, { ...owner(), language: 'en', now: NOW }).presentation.metrics?.map(
      ({ change_percent = 0 }) => Math.abs(change_percent ?? 0),
    ),
  );
  // Each caption's first number must be among the changes for its own question; the order of the
  // questions counts, the order of the metrics does not.
  expect(changes).toEqual(
    questions.map(({ caption }) => expect.arrayContaining([Number(/[\d.]+/.exec(caption)?.[0])])),
  );
});

test('the stars add up to the number of reviews', async () => {
  const shown = await widget('Reviews', 'week');
  const [, count] = /new reviews: (\d+)/.exec(shown) ?? [];
  // Only the first five matches are added up, one for each star rating, so that numbers further
  // down cannot enter the sum.
  const rows = [...shown.matchAll(/★\s+(\d+)\s/g)].slice(0, 5).map(([, given]) => Number(given));
  expect(rows.reduce((sum, given) => sum + given, 0)).toBe(Number(count));
});

test('only reviews that are counted are quoted', async () => {
  for (const day of [1, 2, 3, 4]) {
    // Steps back one day at a time; 86,400,000 is a day in milliseconds.
    const shown = await widget('Reviews', 'day', NOW - day * 86_400_000);
    const counts = [...shown.matchAll(/(★+)\s+(\d+)\s/g)].slice(0, 5);
    const quoted = [...shown.matchAll(/(★+) \w+, /g)].map(([, stars]) => stars);
    // The ratings with a count above zero must include each quoted rating. A day without quotes
    // passes.
    expect(counts.filter(([, , count]) => count !== '0').map(([, stars]) => stars)).toEqual(
      expect.arrayContaining(quoted),
    );
  }
});

test.each(LANGUAGES)('texts in %s end as sentences do', async (language) => {
  // Each question is asked as it is and with the Russian word for yesterday added, in whatever
  // language the rest is.
  const answers = Object.values(QUESTIONS).flatMap((question) =>
    ['', ' (вчера)'].map(
      (day) =>
        analyse(say(question, language) + day, { ...owner(), language, now: NOW }).presentation
          .summary,
    ),
  );
  const feed = await read<{ body_md: string }[]>('/notifications', language);
  const dialogs = await read<{ id: string }[]>('/agent/dialogs', language);
  // These threads are read by id besides the listed dialogs, so they are checked even when the
  // list leaves them out.
  const threads = ['morning', 'voids', 'weekly', 'reviews', 'plan'].map((id) => `${id}-aigerim`);
  const said = await Promise.all(
    [...dialogs.map(({ id }) => id), ...threads].map((id) =>
      read<Thread>(`/agent/dialogs/${id}`, language),
    ),
  );
  const memory = await read<{ entries: { text: string }[] }>('/agent/memory', language);
  // Notices are split into paragraphs so that each one has to end properly, not just the last;
  // empty and absent texts are dropped.
  const texts = [
    ...answers,
    ...feed.flatMap(({ body_md }) => body_md.split('\n\n')),
    ...said.flatMap(({ messages }) => messages.map(({ text }) => text)),
    ...memory.entries.map(({ text }) => text),
  ].filter(Boolean);
  // Without this, the check below would also pass on an empty list.
  expect(texts.length).toBeGreaterThan(40);
  // The character before the final mark must not be a full stop, so "Done." passes while "Done.."
  // and three dots fail. Comparing with an empty list shows the offending texts when it fails.
  expect(texts.filter((text) => !/[^.][.!?]$/.test(text ?? ''))).toEqual([]);
});

test('who joins later finds no earlier notices, and hears only of their own points', async () => {
  // A service of its own: the samples must not count someone who joins before they are first read.
  const { control, close } = await startService({ now: () => new Date(NOW) });
  const [org] = control.world.organisations;
  const invite = { role: 'user', label: 'A waiter', dashboard_ids: ['almaty'] };
  const { data } = (await control.callAs('aigerim', 'POST', '/orgs/mindal/invites', invite)) as {
    data: { url: string };
  };
  // The token is the last part of the invitation's address.
  const token = data.url.split('/').at(-1);
  await control.callAs('serik', 'POST', `/invites/${token}/accept`);
  const notices = () => control.callAs('serik', 'GET', '/orgs/mindal/notifications');
  // Read once before the delivery, to show that joining brings no older notices along.
  expect(await notices()).toMatchObject({ data: [] });
  const texts = { title: 'News', body: '' };
  control
    .stateOf(notificationFeed)
    .deliver('mindal', { kind: 'news', texts: { ru: texts, en: texts } });
  // Exactly one notice is expected, so an older one turning up now would fail as well.
  expect(await notices()).toMatchObject({ data: [{ title: 'News' }] });

  // afterAll closes only the shared service, so this one has to be closed here.
  await close();

  // The organisation object was taken before the invitation; the new member is found because
  // accepting adds to that same object.
  const waiter = org?.members.find(({ personId }) => personId === 'serik');
  if (!org || !waiter) throw new Error('The invitation was not accepted');
  const asker = { org, member: waiter, language: 'en', now: NOW } as const;
  // The first row holds the headings and is skipped. The names are sorted below because their
  // ranking is not what is tested.
  const [, ...rows] = analyse('Compare the locations', asker).table;
  expect(rows.map(([place]) => place).sort()).toEqual(['Abay', 'Dostyk']);
});

test('every location with sales has a source for them', () => {
  for (const org of service.control.world.organisations) {
    const sources = service.control.stateOf(sourceBindings).of(org);
    // Only sources of these two categories count as delivering sales.
    const fed = sources.filter(({ system }) => ['pos', 'pg'].includes(system.category));
    const points = org.trade?.venues.map(({ pointId }) => pointId) ?? [];
    // Lists the points without such a source, so a failure names them. An organisation without
    // trade has no points and passes.
    expect(points.filter((id) => !fed.some(({ pointId }) => pointId === id))).toEqual([]);
  }
});
