/** The structured part of an AI answer, rendered beside its text. */
export type AnswerPresentation = {
  summary?: string;
  metrics?: AnswerMetric[];
  chart?: AnswerChartData | null;
  hypotheses?: AnswerHypothesis[];
  evidence?: AnswerEvidence[];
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
};

/** A possible explanation that the data do not confirm. */
export type AnswerHypothesis = { text: string; basis?: string };

export type AnswerFollowup = { label: string; prompt: string };
