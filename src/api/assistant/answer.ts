/*
 * Builds a typed presentation from an unknown reply, with `readPresentation` nesting the readers
 * of its parts. Details such as units and periods fall back to undefined, so a missing one doesn't
 * spoil the part that it belongs to. Metrics name their evidence by id, and both sides pass
 * through `evidenceId` so that they can be matched.
 */
import {
  flag,
  id,
  listOrEmpty,
  number,
  numberOrNull,
  orElse,
  orNull,
  shape,
  string,
  strings,
  text,
} from '../reply';

/** The structured part of an AI answer, rendered beside its text. */
export type AnswerPresentation = {
  summary?: string;
  metrics?: AnswerMetric[];
  chart?: AnswerChartData | null;
  hypotheses?: AnswerHypothesis[];
  evidence?: AnswerEvidence[];
  /**
   * Unlike the other lists here, this one is not optional, so it can be looped over without a
   * check.
   */
  followups: AnswerFollowup[];
  verified?: boolean;
};

export type AnswerMetric = {
  label: string;
  value: number;
  unit?: string;
  precision?: number;
  change_percent?: number | null;
  comparison_label?: string;
  period?: string;
  method?: string;
  caveats: string[];
  /** The `AnswerEvidence` behind the number. */
  evidence_ids: string[];
};

export type AnswerChartData = {
  kind?: string;
  title?: string;
  unit?: string;
  points: { label: string; value: number }[];
};

export type AnswerEvidence = {
  id: string;
  label: string;
  source_names: string[];
  checked_at: string;
  data_updated_at?: string;
  method?: string;
  dashboard_id?: string;
  widget_id?: string;
};

/** A possible explanation that the data do not confirm. */
export type AnswerHypothesis = { text: string; basis?: string };

export type AnswerFollowup = { label: string; prompt: string };

const optionalText = orElse(string, undefined);
/**
 * Turns a numeric id into text: 7 in a metric's `evidence_ids` and "7" as an evidence's `id` both
 * come out as "7". Left as they were, a strict comparison would miss the pair.
 */
const evidenceId = (value: unknown) => (typeof value === 'number' ? String(value) : id(value));

/**
 * `value` has no fallback, whereas an unreadable `precision` becomes undefined and
 * `change_percent` can be null.
 */
const readMetric = shape<AnswerMetric>({
  label: text,
  value: number,
  unit: optionalText,
  precision: orElse(number, undefined),
  change_percent: numberOrNull,
  comparison_label: optionalText,
  period: optionalText,
  method: optionalText,
  caveats: strings,
  evidence_ids: listOrEmpty(evidenceId),
});

const readChart = shape<AnswerChartData>({
  kind: optionalText,
  title: optionalText,
  unit: optionalText,
  points: listOrEmpty(shape<AnswerChartData['points'][number]>({ label: text, value: number })),
});

const readEvidence = shape<AnswerEvidence>({
  id: evidenceId,
  label: text,
  source_names: strings,
  checked_at: text,
  data_updated_at: optionalText,
  method: optionalText,
  dashboard_id: optionalText,
  widget_id: optionalText,
});

/**
 * Hypothesis texts and both fields of a follow-up use plain `string`, without the fallback that
 * `optionalText` wraps around it.
 */
export const readPresentation = shape<AnswerPresentation>({
  summary: optionalText,
  metrics: listOrEmpty(readMetric),
  chart: orNull(readChart),
  hypotheses: listOrEmpty(shape<AnswerHypothesis>({ text: string, basis: optionalText })),
  evidence: listOrEmpty(readEvidence),
  followups: listOrEmpty(shape<AnswerFollowup>({ label: string, prompt: string })),
  verified: flag,
});
