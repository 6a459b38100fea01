/*
 * Takes a new organisation from a written wish to its first dashboard through two jobs. The
 * planning job turns the prompts into widget names; once the user confirms, the building job takes
 * that result as its input and creates the dashboard. Both jobs share one id, which is how a
 * plan's reply finds its build and how a second confirmation is refused. Changing a plan starts a
 * new one that carries the earlier prompts along. The reply functions work out progress from the
 * number of steps done.
 */
import type { FirstDashboardPlan } from '../../../src/api/dashboards/firstDashboard.ts';
import type { WidgetBulkJob } from '../../../src/api/dashboards/widgetJobs.ts';
import { RESTAURANTS } from '../../figures/restaurants.ts';
import type { Trade } from '../../figures/trade.ts';
import { Failure } from '../../http/failure.ts';
import { route, type Call } from '../../http/routes.ts';
import type { Job, JobOwner } from '../../jobs/job.ts';
import { say, type Language, type Phrase } from '../../language.ts';
import type { Group } from '../../service.ts';
import type { WidgetName } from '../../widgets/catalogue.ts';
import { LIBRARY_ENTRIES } from '../../widgets/libraryEntries.ts';
import { widgetTitle } from '../../widgets/render.ts';
import { jobOwnerOf } from '../../world/access.ts';
import { createDashboard, placeEverywhere } from '../../world/dashboard.ts';
import { inLanguage } from '../../world/names.ts';
import type { Organisation } from '../../world/records.ts';
import { planChanges } from './plan.ts';

/** The first request, then every change to its plan. */
type Planning = { prompts: string[]; previousId: string | null };
type Plan = { widgets: WidgetName[] };
type PlanJob = Job<Planning, Plan>;
type BuildJob = Job<Plan, null>;

const STEPS_PER_WIDGET = 2;

/**
 * The number of lines sets the number of planning steps, so an added line also makes planning a
 * step longer.
 */
const PLANNING: Phrase[] = [
  {
    ru: 'Изучаю подключённые данные',
    kk: 'Қосылған деректерді қарап жатырмын',
    ky: 'Туташтырылган маалыматтарды карап жатам',
    uz: 'Ulangan maʼlumotlarni koʻryapman',
    en: 'Looking through the connected data',
    tr: 'Bağlı verileri inceliyorum',
  },
  {
    ru: 'Подбираю виджеты',
    kk: 'Виджеттерді таңдап жатырмын',
    ky: 'Виджеттерди тандап жатам',
    uz: 'Vidjetlarni tanlayapman',
    en: 'Choosing the widgets',
    tr: 'Widget’ları seçiyorum',
  },
  {
    ru: 'Проверяю, что цифры считаются',
    kk: 'Сандардың есептелетінін тексеріп жатырмын',
    ky: 'Сандардын эсептелерин текшерип жатам',
    uz: 'Raqamlar hisoblanishini tekshiryapman',
    en: 'Checking that the figures can be calculated',
    tr: 'Rakamların hesaplanabildiğini kontrol ediyorum',
  },
];

const NAME = {
  ru: 'Главное за день',
  kk: 'Күннің басты сандары',
  ky: 'Күндүн башкы сандары',
  uz: 'Kunning asosiy raqamlari',
  en: 'The day at a glance',
  tr: 'Bir bakışta gün',
};

const UNDERSTANDING = {
  ru: 'Вы хотите каждый день видеть главное о продажах и быстро замечать, что изменилось.',
  kk: 'Сіз күн сайын сатылымның ең маңыздысын көріп, өзгерістерді тез байқағыңыз келеді.',
  ky: 'Сиз күн сайын сатуунун эң маанилүүсүн көрүп, өзгөрүүлөрдү тез байкагыңыз келет.',
  uz: 'Siz har kuni sotuvning eng muhimini koʻrib, oʻzgarishlarni tez payqamoqchisiz.',
  en: 'You want to see what matters about sales every day, and to notice changes quickly.',
  tr: 'Satışlarla ilgili önemli olanı her gün görmek ve değişiklikleri hızla fark etmek istiyorsunuz.',
};

const NOT_READY = {
  ru: 'План ещё не готов. Подождите немного и попробуйте снова.',
  kk: 'Жоспар әлі дайын емес. Сәл күтіп, қайталап көріңіз.',
  ky: 'План азырынча даяр эмес. Бир аз күтүп, кайра аракет кылыңыз.',
  uz: 'Reja hali tayyor emas. Biroz kutib, qayta urinib koʻring.',
  en: 'The plan isn’t ready yet. Wait a little and try again.',
  tr: 'Plan henüz hazır değil. Biraz bekleyip tekrar deneyin.',
};

/** The dashboard that a new organisation starts with: first planned, then built once the user agrees. */
export const firstDashboard: Group = ({ world, clock, jobs }) => {
  const plans = jobs.define<Planning, Plan>({
    name: 'first-plan',
    notFound: 'BULK_PLAN_NOT_FOUND',
    steps: () => PLANNING.length,
    // With no widgets placed yet, `planChanges` puts the named widgets first, adds the starters
    // and stops at four. A prompt that names only the revenue widget gives revenue, venues and
    // bestsellers, as the repeat is dropped. Only the names are kept; the build places its own
    // widgets.
    finish: ({ input: { prompts } }) => ({
      widgets: planChanges([{ text: prompts.join(' ') }], [], 'day').map(
        ({ widget }) => widget.name,
      ),
    }),
  });

  const builds = jobs.define<Plan, null>({
    name: 'first-build',
    notFound: 'BULK_JOB_NOT_FOUND',
    // One step to begin with and two for each widget, so four widgets take 9. `buildReply` counts
    // back with the same numbers, and the two must change together.
    steps: ({ widgets }) => 1 + STEPS_PER_WIDGET * widgets.length,
    // The dashboard is made whole here, so the organisation has nothing of it while the steps run.
    finish({ input: { widgets }, owner }) {
      const org = world.organisations.find(({ id }) => id === owner.orgId);
      // Figures that are already there are kept; the sample fills in only when there are none.
      if (org) org.trade ??= tradeLikeTheSample(org);
      const dashboard = createDashboard({
        name: NAME,
        created_at: clock.iso(),
        created_by: owner.personId,
        point_ids: org?.points.map(({ id }) => id) ?? [],
        widgets: placeEverywhere(widgets),
      });
      org?.dashboards.unshift(dashboard);
      return null;
    },
  });

  /** A build has the id of its plan. */
  const reply = (owner: JobOwner, plan: PlanJob, language: Language) =>
    planReply(plan, builds.find(owner, plan.id), language);
  const ownerOf = (call: Call) => jobOwnerOf(world, call, 'regular');

  return [
    route('POST /orgs/:org/first-dashboard/plans', (call) => {
      const owner = ownerOf(call);
      const previousId = call.body.optional('previous_plan_id');
      // Each plan stores the prompts of those before it, so the third plan in a row holds three
      // and is made from all of them joined.
      const previous = previousId ? plans.get(owner, previousId).input.prompts : [];
      const prompts = [...previous, call.body.filled('prompt')];
      return reply(owner, plans.start(owner, { prompts, previousId }), call.language);
    }),

    route('GET /orgs/:org/first-dashboard/plans/latest', (call) => {
      const owner = ownerOf(call);
      const latest = plans.list(owner).at(-1);
      return latest ? reply(owner, latest, call.language) : null;
    }),

    route('GET /orgs/:org/first-dashboard/plans/:plan', (call) => {
      const owner = ownerOf(call);
      return reply(owner, plans.get(owner, call.param('plan')), call.language);
    }),

    route('POST /orgs/:org/first-dashboard/plans/:plan/confirm', (call) => {
      const owner = ownerOf(call);
      const plan = plans.get(owner, call.param('plan'));
      // A repeated confirmation gets the same 409 as an unfinished plan. Without the second check,
      // another build would be started under an id already in use.
      if (!plan.result || builds.find(owner, plan.id))
        throw new Failure('BULK_PLAN_NOT_READY', 409, NOT_READY);
      builds.start(owner, plan.result, plan.id);
      return reply(owner, plan, call.language);
    }),

    route('GET /orgs/:org/widget-bulk-jobs/:job', (call) =>
      buildReply(builds.get(ownerOf(call), call.param('job')), call.language),
    ),
  ];
};

/** A new organisation has no figures of its own, so its points sell what the sample restaurants do. */
function tradeLikeTheSample({ points }: Organisation): Trade {
  const { venues } = RESTAURANTS;
  return {
    ...RESTAURANTS,
    venues: points.flatMap(({ id, name }, index) => {
      // The samples are used in turn: if there were three, the fifth point, at index 4, would take
      // the second, since 4 % 3 is 1. With no samples the remainder is NaN, `like` is undefined
      // and the point gets no venue.
      const like = venues[index % venues.length];
      return like ? [{ ...like, pointId: id, name: inLanguage(name, 'en') }] : [];
    }),
  };
}

function planReply(plan: PlanJob, build: BuildJob | undefined, language: Language) {
  const { id, input, result, stepsDone } = plan;
  // A result outranks the job's status, and in the reply a build outranks both. The messages run
  // one past `stepsDone` to show the step in progress too: one line at 0 steps, all three from 2
  // on.
  const ended = result ? 'ready' : plan.status === 'failed' ? 'failed' : 'planning';
  return {
    id,
    status: build ? 'confirmed' : ended,
    prompt: input.prompts.at(-1) ?? '',
    previous_plan_id: input.previousId,
    messages: PLANNING.slice(0, stepsDone + 1).map((step) => say(step, language)),
    understanding: result && say(UNDERSTANDING, language),
    dashboard_name: result && say(NAME, language),
    items: (result?.widgets ?? []).map((name) => ({
      title: widgetTitle({ name }, language),
      period_type: 'day',
      brief: say(LIBRARY_ENTRIES[name].description, language),
    })),
    bulk_job_id: build?.id ?? null,
  } satisfies FirstDashboardPlan;
}

function buildReply({ status, input, stepsDone }: BuildJob, language: Language) {
  // At 0 steps this is -1, so no item is running yet. At 1 it is 0 and the first item runs; at 3
  // it is 1, so the first is done and the second runs.
  const built = Math.floor((stepsDone - 1) / STEPS_PER_WIDGET);
  const itemStatus = (index: number) =>
    index < built ? 'done' : index === built ? 'running' : 'pending';
  const running = stepsDone === 0 ? 'planning' : 'running';
  return {
    status: status === 'succeeded' ? 'done' : status === 'failed' ? 'failed' : running,
    items: input.widgets.map((name, index) => ({
      title: widgetTitle({ name }, language),
      status: itemStatus(index),
    })),
  } satisfies WidgetBulkJob;
}
