/*
 * Lets an organisation request a report theme, poll that request and look at sample slides drawn
 * in the outcome. A POST starts a background job; finishing it picks a palette, stores its colors
 * in the shared schedule state under the job's id and keeps the design as the job's result. Both
 * GET routes look the same job up again through the theme id in their path. Previews take their
 * colors from that result, so there are none to serve until the job has one.
 */
import type { ReportTheme } from '../../../src/api/assistant/reportThemes.ts';
import { DECK_THEMES, type DeckTheme } from '../../decks/deck.ts';
import { slidePng } from '../../decks/deckFiles.ts';
import { badRequest, notFound } from '../../http/failure.ts';
import { FileReply, route, type Call } from '../../http/routes.ts';
import type { Job } from '../../jobs/job.ts';
import { say, type Phrase } from '../../language.ts';
import type { Group } from '../../service.ts';
import { jobOwnerOf } from '../../world/access.ts';
import { sampleDeck } from '../assistant/sampleNotifications.ts';
import { currentSlides, deckOf } from '../reports/reportDeck.ts';
import { scheduleState } from './scheduleState.ts';

type Design = { name: Phrase; colors: DeckTheme };

/**
 * The overrides come after the spread, so they win over aurora's own values; anything else that
 * aurora defines is common to these designs.
 */
const dark = (background: string, glow: string, accent: string): DeckTheme => ({
  ...DECK_THEMES.aurora,
  background,
  glow,
  accent,
  muted: '#c2c9cc',
});

const DESIGNS: Design[] = [
  {
    name: {
      ru: 'Изумруд и золото',
      kk: 'Зүмірет пен алтын',
      ky: 'Зумурут жана алтын',
      uz: 'Zumrad va oltin',
      en: 'Emerald and gold',
      tr: 'Zümrüt ve altın',
    },
    colors: dark('#0b2f2a', '#17806a', '#f0c66b'),
  },
  {
    name: { ru: 'Гранат', kk: 'Анар', ky: 'Анар', uz: 'Anor', en: 'Pomegranate', tr: 'Nar' },
    colors: dark('#33101c', '#a3274a', '#ffb59e'),
  },
  {
    name: {
      ru: 'Глубокое море',
      kk: 'Терең теңіз',
      ky: 'Терең деңиз',
      uz: 'Chuqur dengiz',
      en: 'Deep sea',
      tr: 'Derin deniz',
    },
    colors: dark('#08243d', '#1273a8', '#7fdcff'),
  },
];

/**
 * The position is the preview index: 0 to 3 are portrait, 4 and 5 landscape. The reply takes both
 * its count and its list from here, so they cannot disagree.
 */
const ORIENTATIONS = [
  'portrait',
  'portrait',
  'portrait',
  'portrait',
  'landscape',
  'landscape',
] as const;
const THEMES = '/orgs/:org/report-themes';

/** Custom themes. In place of designing one from the logo and the wishes, it picks one of a few palettes. */
export const reportThemes: Group = ({ world, clock, jobs, stateOf }) => {
  const queue = jobs.define<{ request: string }, Design | undefined>({
    name: 'report-theme',
    notFound: 'REPORT_THEME_NOT_FOUND',
    sharedWithOrg: true,
    steps: () => 4,
    finish({ id }) {
      const { customThemes } = stateOf(scheduleState);
      // Designs rotate with the number of themes already stored: with three designs, sizes 0, 1, 2
      // and 3 pick designs 0, 1, 2 and 0 again.
      const design = DESIGNS[customThemes.size % DESIGNS.length];
      if (design) customThemes.set(id, design.colors);
      return design;
    },
  });
  const requested = (call: Call) => queue.get(jobOwnerOf(world, call), call.param('theme'));

  return [
    route(`POST ${THEMES}`, (call) => {
      const owner = jobOwnerOf(world, call, 'master_user');
      const request = call.body.text('request');
      // A missing request has already failed in text(); an empty one passes only when a logo comes
      // with it.
      if (!request && !call.body.optional('logo_base64')) throw badRequest('request');
      return themeReply(queue.start(owner, { request }), call);
    }),

    route(`GET ${THEMES}/:theme`, (call) => themeReply(requested(call), call)),

    route(`GET ${THEMES}/:theme/previews/:index`, async (call) => {
      const theme = requested(call).result?.colors;
      const index = Number(call.param('index'));
      const orientation = ORIENTATIONS[index];
      const sample = sampleDeck('week', clock.ms());
      const deck = deckOf(sample, currentSlides(sample), call.language);
      // Four slides serve six previews: index 4 shows slide 0 again and index 5 slide 1, this time
      // in landscape.
      const slide = deck.slides[index % 4];
      // An index that is out of range or not a number has no orientation, and a job without a
      // result has no theme; both end as a 404.
      if (!theme || !orientation || !slide) throw notFound('PREVIEW_NOT_FOUND');
      return new FileReply(await slidePng({ ...deck, theme, orientation }, slide), 'image/png');
    }),
  ];
};

function themeReply(
  { id, status, input, result, error }: Job<{ request: string }, Design | undefined>,
  { language }: Call,
) {
  // The result is looked at before the job's status, and whatever is neither finished nor failed
  // reads as pending.
  return {
    id,
    status: result ? 'ready' : status === 'failed' ? 'failed' : 'pending',
    request: input.request,
    name: result && say(result.name, language),
    note:
      result &&
      say(
        {
          ru: 'Тёмный фон, крупные цифры и один яркий акцент',
          kk: 'Қою фон, ірі сандар және бір жарқын екпін',
          ky: 'Күңүрт фон, чоң сандар жана бир ачык басым',
          uz: 'Toʻq fon, yirik raqamlar va bitta yorqin urgʻu',
          en: 'A dark background, large figures and one bright accent',
          tr: 'Koyu zemin, büyük rakamlar ve tek bir canlı vurgu',
        },
        language,
      ),
    error_message: error && say(error.text, language),
    preview_count: ORIENTATIONS.length,
    preview_orientations: [...ORIENTATIONS],
  } satisfies ReportTheme;
}
