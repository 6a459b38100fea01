/** A one-off question, or a request to keep watching something. */
export type StarterKind = 'question' | 'assignment';

export type AgentSuggestion = { label: string; prompt: string; kind: StarterKind };

export type WatchTemplate = { title: string; prompt: string; icon: string; color: string };

export type FocusItem = { question: string; caption: string; kind: StarterKind };

export type SuggestionsReply = {
  items: AgentSuggestion[];
  watch: WatchTemplate[];
  focus: FocusItem[];
  /** Null while the service is still building the lists. */
  generated_at: string | null;
};

export type PromptQuestion = {
  id: string;
  short: string;
  /** The full prompt. */
  ask: string;
  caption: string;
  /** The organisation's data cover the question only in part. */
  partial: boolean;
};

export type PromptGoal = {
  id: string;
  title: string;
  icon: string;
  palette: string;
  questions: PromptQuestion[];
};

export type PromptLibrary = { goals: PromptGoal[] };
