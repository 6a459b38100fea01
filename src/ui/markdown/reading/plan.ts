import { blockLines, lineFields } from './blockLines';
import { leadingNumber, tidyFigure } from './figures';
import { stripMarks } from './marks';

export type PlanRow = {
  label: string;
  fact: string;
  plan: string;
  /** As written or worked out: above 100 once the plan is exceeded. */
  percent: number | null;
  percentText: string | null;
};

export type PlanLine = { text: string } | { row: PlanRow };

export function parsePlan(content: string): PlanLine[] {
  return blockLines(content).map(parsePlanLine);
}

/** Reads "label | fact | plan | percent"; the percent may be left out. */
export function parsePlanLine(line: string): PlanLine {
  const [label = '', fact = '', plan = '', share = ''] = lineFields(line).map(stripMarks);
  if (!label || !fact || !plan) return { text: line.trim() };
  return { row: { label, fact, plan, ...(writtenPercent(share) ?? percentOf(fact, plan)) } };
}

function writtenPercent(share: string) {
  const written = leadingNumber(share);
  if (!written) return null;
  const percentText = tidyFigure(share);
  return {
    percent: written.value,
    percentText: percentText.endsWith('%') ? percentText : `${percentText}%`,
  };
}

/** Units of which people write thousandths: "1,250 кг" is little more than one, "1,250 ₸" more than a thousand. */
const FINE_UNIT = /\d\s?(?:кг|л|т|млн|млрд|kg|l|t|mln|mlrd|bn)(?![\p{L}\d])/iu;

function percentOf(fact: string, plan: string) {
  const [, decimalMark] = /([.,])\d\d?(?!\d)/.exec(`${fact} ${plan}`) ?? [];
  const written = share(fact, plan);
  const grouped = share(ungrouped(fact, decimalMark), ungrouped(plan, decimalMark));
  const [likely, other] = FINE_UNIT.test(plan) ? [written, grouped] : [grouped, written];
  // No goal is exceeded ten times: "950 kg" of "1,200 kg" is grouped by thousands after all, and "4,250" of "5" isn't.
  const percent = likely !== null && likely < 1000 ? likely : (other ?? likely);
  return { percent, percentText: percent === null ? null : tidyFigure(`${Math.round(percent)}%`) };
}

/** Without the commas and points between groups of three digits. */
function ungrouped(figure: string, decimalMark?: string): string {
  return figure.replace(/(?<=\d)[.,](?=\d{3}(?!\d))/g, (mark) =>
    mark === decimalMark ? mark : '',
  );
}

function share(fact: string, plan: string): number | null {
  const done = leadingNumber(fact);
  const goal = leadingNumber(plan);
  // Pieces can't be measured against money, nor anything against a plan of nothing.
  if (!done || !goal || goal.value <= 0 || done.rest !== goal.rest) return null;
  return (done.value / goal.value) * 100;
}

/** The plan as it is shown beside the fact: "1 500 ₸" next to "1 200 ₸" is "1 500". */
export function planWithoutSharedUnit(fact: string, plan: string): string {
  const words = plan.trim().split(/\s+/);
  const unit = words.at(-1) ?? '';
  const shared = words.length > 1 && !/\d/.test(unit) && unit === fact.trim().split(/\s+/).at(-1);
  return shared ? words.slice(0, -1).join(' ') : plan.trim();
}
