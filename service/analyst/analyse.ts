/*
 * Answers a typed question in one pass: the wording yields a topic, a period and perhaps some
 * points of sale, the figures are read for those, and the topic's finding supplies summary,
 * numbers and table. That finding is then laid out twice, as Markdown text and as a structured
 * presentation, while its table is also handed over raw for a file. Without a topic or figures the
 * result is a short apology with an empty table.
 */
import type { AnswerPresentation } from '../../src/api/assistant/answer.ts';
import { readFigures, type Figures } from '../figures/figures.ts';
import { createFormatter } from '../formatter.ts';
import { say, type Language } from '../language.ts';
import { mayOpen, visiblePointIds } from '../world/access.ts';
import type { Member, Organisation } from '../world/records.ts';
import { bestSellers, comparePoints, revenue, reviews, type Finding } from './findings.ts';
import { PHRASES, QUESTIONS } from './phrases.ts';
import { periodOf, TOPICS, topicOf, type Topic } from './question.ts';

export type Asker = { org: Organisation; member: Member; language: Language; now: number };

export type Analysis = {
  /** Null for a question that the sample analyst has no answer to; `text` then says so. */
  topic: Topic | null;
  /** Markdown. */
  text: string;
  presentation: AnswerPresentation;
  /** The answer's figures with a header row, for a file; empty without a topic. */
  table: string[][];
};

/**
 * The keys are the topics themselves, so a new topic needs an entry here before `analyse` can look
 * it up.
 */
const FINDINGS = { revenue, bestSellers, comparePoints, reviews };

/** Answers a few kinds of question from the same figures as the widgets; of the points that it names, if any. */
export function analyse(question: string, asker: Asker): Analysis {
  const { org, member, language, now } = asker;
  const topic = topicOf(question);
  const followups = TOPICS.filter((other) => other !== topic).map((other) => {
    const prompt = say(QUESTIONS[other], language);
    return { label: prompt, prompt };
  });
  const visible = visiblePointIds(org, member);
  // Only points that the member may see can match, and the name must occur exactly, including
  // case. A question that names none of them covers all visible points.
  const named = org.points
    .filter(({ id, name }) => visible.includes(id) && question.includes(name))
    .map(({ id }) => id);
  const pointIds = named.length > 0 ? named : visible;
  const figures = readFigures(org.trade, pointIds, periodOf(question, now), now, language);
  // An unknown topic offers all the topics as follow-ups; a known one without figures offers none,
  // and its topic is returned as null too.
  if (!topic || !figures) {
    const text = say(topic ? PHRASES.noData : PHRASES.onlySample, language);
    return { topic: null, text, presentation: { followups: topic ? [] : followups }, table: [] };
  }

  const finding = FINDINGS[topic](figures, createFormatter(language));
  return {
    topic,
    text: [finding.summary, markdownTable(finding.table), ...(finding.notes ?? [])].join('\n\n'),
    presentation: { ...present(finding, figures, asker), followups },
    table: finding.table,
  };
}

function present(finding: Finding, figures: Figures, { org, member, now }: Asker) {
  const { t, date } = createFormatter(figures.language);
  const days = figures.period.spans.map(({ day }) => date(day));
  // The set folds equal ends together: a single day reads as one date, not as a range from that
  // date to itself.
  const period = [...new Set([days[0], days.at(-1)])].join(' – ');
  // A span that ends before hour 24 is a day still under way, which adds a caveat to the metrics.
  const unfinished = figures.period.spans.some(({ until }) => until < 24);
  return {
    summary: finding.summary,
    metrics: finding.metrics.map((metric) => ({
      ...metric,
      period,
      method: finding.method,
      caveats: unfinished ? [t(PHRASES.unfinishedDay)] : [],
      evidence_ids: ['source'],
    })),
    chart: finding.chart,
    hypotheses: finding.hypotheses,
    evidence: [
      {
        id: 'source',
        label: t(PHRASES.evidence),
        source_names: figures.venues.map(({ name }) => name),
        checked_at: new Date(now).toISOString(),
        data_updated_at: new Date(now - 7 * 60_000).toISOString(),
        dashboard_id: org.dashboards.find((dashboard) => mayOpen(dashboard, member))?.id,
      },
    ],
    verified: true,
  } satisfies Omit<AnswerPresentation, 'followups'>;
}

function markdownTable([head = [], ...rows]: string[][]): string {
  // Aligns the first column, the labels, by default and the figures to the right.
  const rule = head.map((_, column) => (column === 0 ? '---' : '--:'));
  return [head, rule, ...rows].map((cells) => `| ${cells.join(' | ')} |`).join('\n');
}
