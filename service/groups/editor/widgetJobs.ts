import type { WidgetSurface } from '../../../src/api/dashboards/period.ts';
import type { WidgetAgentJob } from '../../../src/api/dashboards/widgetJobs.ts';
import { PERIOD_TYPES, type PeriodType } from '../../figures/period.ts';
import { Failure } from '../../http/failure.ts';
import { route, type Call } from '../../http/routes.ts';
import type { Job } from '../../jobs/job.ts';
import { say, type Language, type Phrase } from '../../language.ts';
import type { Group } from '../../service.ts';
import { widgetTitle } from '../../widgets/render.ts';
import { dashboardOf, jobOwnerOf } from '../../world/access.ts';
import type { Dashboard, PlacedWidget } from '../../world/records.ts';
import { widgetOf } from '../dashboards/widgets.ts';
import { planChanges } from './plan.ts';
import { versionLog } from './widgetVersions.ts';

type Input = {
  dashboard: Dashboard;
  prompt: string;
  period: PeriodType;
  /** Null for a new widget. */
  widgetId: string | null;
  surfaces: WidgetSurface[];
};

type Result = { widget: PlacedWidget; answer: Phrase };

const STEPS = [
  {
    ru: 'Читаю формулу и данные виджета',
    kk: 'Виджеттің формуласы мен деректерін оқып жатырмын',
    ky: 'Виджеттин формуласын жана маалыматтарын окуп жатам',
    uz: 'Vidjet formulasi va maʼlumotlarini oʻqiyapman',
    en: 'Reading the widget’s formula and data',
    tr: 'Widget’ın formülünü ve verilerini okuyorum',
  },
  {
    ru: 'Собираю новую версию',
    kk: 'Жаңа нұсқасын жинап жатырмын',
    ky: 'Жаңы версиясын чогултуп жатам',
    uz: 'Yangi versiyani yigʻyapman',
    en: 'Building the new version',
    tr: 'Yeni sürümü oluşturuyorum',
  },
  {
    ru: 'Проверяю оформление',
    kk: 'Безендірілуін тексеріп жатырмын',
    ky: 'Жасалгасын текшерип жатам',
    uz: 'Bezagini tekshiryapman',
    en: 'Reviewing the design',
    tr: 'Tasarımı kontrol ediyorum',
  },
];

const ANSWERS = {
  created: {
    ru: 'Собрал виджет и сверил цифры с продажами.',
    kk: 'Виджетті жинап, сандарды сатылыммен салыстырдым.',
    ky: 'Виджетти чогултуп, сандарды сатуу менен салыштырдым.',
    uz: 'Vidjetni yigʻdim va raqamlarni sotuv bilan solishtirdim.',
    en: 'I built the widget and checked its figures against sales.',
    tr: 'Widget’ı oluşturdum ve rakamları satışlarla karşılaştırdım.',
  },
  renamed: {
    ru: 'Переименовал виджет. Расчёт прежний.',
    kk: 'Виджеттің атын өзгерттім. Есебі бұрынғыдай.',
    ky: 'Виджеттин атын өзгөрттүм. Эсеби мурдагыдай.',
    uz: 'Vidjet nomini oʻzgartirdim. Hisob avvalgidek.',
    en: 'I renamed the widget. The calculation is the same.',
    tr: 'Widget’ın adını değiştirdim. Hesaplama aynı.',
  },
  dark: {
    ru: 'Сделал карточку тёмной. Расчёт прежний.',
    kk: 'Карточканы күңгірт еттім. Есебі бұрынғыдай.',
    ky: 'Карточканы күңүрт кылдым. Эсеби мурдагыдай.',
    uz: 'Kartochkani toʻq qildim. Hisob avvalgidek.',
    en: 'The card is dark now. The calculation is the same.',
    tr: 'Kart artık koyu. Hesaplama aynı.',
  },
  light: {
    ru: 'Сделал карточку светлой. Расчёт прежний.',
    kk: 'Карточканы ашық түсті еттім. Есебі бұрынғыдай.',
    ky: 'Карточканы ачык түстүү кылдым. Эсеби мурдагыдай.',
    uz: 'Kartochkani och rangli qildim. Hisob avvalgidek.',
    en: 'The card is light now. The calculation is the same.',
    tr: 'Kart artık açık renk. Hesaplama aynı.',
  },
};

const REVIEWED = {
  ru: 'Всё читается',
  kk: 'Бәрі анық оқылады',
  ky: 'Баары даана окулат',
  uz: 'Hammasi oʻqiladi',
  en: 'Everything is legible',
  tr: 'Her şey okunaklı',
};
const REVIEWING = {
  ru: 'Проверяю отступы и подписи',
  kk: 'Шегіністер мен жазуларды тексеріп жатырмын',
  ky: 'Аралыктарды жана жазууларды текшерип жатам',
  uz: 'Oraliqlar va yozuvlarni tekshiryapman',
  en: 'Checking spacing and labels',
  tr: 'Boşlukları ve etiketleri kontrol ediyorum',
};

/** The widget agent: one widget made or changed by a job of kind "widget". The word "fail" fails its review. */
export const widgetJobs: Group = ({ world, jobs, stateOf }) => {
  const queue = jobs.define<Input, Result>({
    name: 'widget',
    notFound: 'WIDGET_AGENT_JOB_NOT_FOUND',
    steps: () => STEPS.length,
    finish({ input: { dashboard, prompt, period, widgetId, surfaces }, owner, createdAt }) {
      const existing = widgetId ? [widgetOf(dashboard, widgetId)] : [];
      const [operation] = planChanges([{ text: prompt, widgetId }], existing, period);
      if (!operation || /\bfail\b|сбой/i.test(prompt))
        throw new Failure('WIDGET_VISUAL_REVIEW_REJECTED', 422, {
          ru: 'Версия не прошла проверку',
          en: 'The version did not pass review',
        });

      const { widget } = operation;
      const request = { text: prompt, personId: owner.personId, at: createdAt, surfaces };
      if (operation.action === 'create') {
        dashboard.widgets = [...dashboard.widgets, widget];
        stateOf(versionLog).save(widget, ANSWERS.created, request);
        return { widget, answer: ANSWERS.created };
      }
      // This agent only edits, so "remove the labels" must not remove the widget.
      const edit = operation.action === 'update' ? operation.edit : { tone: 'light' as const };
      const answer = edit.title ? ANSWERS.renamed : ANSWERS[edit.tone ?? 'light'];
      stateOf(versionLog).save(widget, answer, request, edit);
      return { widget, answer };
    },
  });

  function start(call: Call, subject: Omit<Input, 'prompt'>) {
    const input = { ...subject, prompt: call.body.filled('prompt') };
    return jobReply(
      queue.start(jobOwnerOf(world, call), input, call.body.filled('progress_id')),
      call.language,
    );
  }

  return [
    route('POST /orgs/:org/dashboards/:dash/widgets/create-job', (call) =>
      start(call, {
        dashboard: dashboardOf(world, call, 'regular').dashboard,
        period: call.body.oneOf('period_type', PERIOD_TYPES),
        widgetId: null,
        surfaces: ['mobile', 'desktop'],
      }),
    ),

    route('POST /orgs/:org/dashboards/:dash/widgets/:widget/edit-job', (call) => {
      const { dashboard } = dashboardOf(world, call, 'regular');
      const widget = widgetOf(dashboard, call.param('widget'));
      const scope = call.body.oneOf('scope', ['mobile', 'desktop', 'both'] as const);
      return start(call, {
        dashboard,
        period: widget.period_type,
        widgetId: widget.id,
        surfaces: scope === 'both' ? ['mobile', 'desktop'] : [scope],
      });
    }),

    route('GET /orgs/:org/widget-agent-jobs/:job', (call) =>
      jobReply(queue.get(jobOwnerOf(world, call), call.param('job')), call.language),
    ),
  ];
};

function jobReply(job: Job<Input, Result>, language: Language): WidgetAgentJob {
  const { result, stepsDone } = job;
  const edit_plan = { presentation_targets: job.input.surfaces, data_change: false };
  const targets = {
    mobile: { status: 'accepted', message: say(REVIEWED, language) },
    desktop: { status: 'reviewing', message: say(REVIEWING, language) },
  };
  return {
    id: job.id,
    status: job.status,
    steps: STEPS.slice(0, stepsDone + 1).map((step) => say(step, language)),
    review_progress: stepsDone === STEPS.length - 1 ? { phase: 'surface_review', targets } : null,
    edit_plan,
    created_at: job.createdAt,
    completed_at: job.endedAt,
    error: job.error && { code: job.error.code },
    result: result && {
      widget_id: result.widget.id,
      version_id: result.widget.version_id,
      title: widgetTitle(result.widget, language),
      answer: say(result.answer, language),
      edit_plan,
    },
  };
}
