/*
 * Serves two kinds of ready-made questions for the agent. Both handlers open the organisation
 * first, then give sample texts to one fixed organisation id and empty lists to the others. The
 * stored texts hold pairs in several languages; `say` picks one language and the handler unpacks
 * the pair into the fields of the reply.
 */
import type { PromptLibrary, SuggestionsReply } from '../../../src/api/agent/starters.ts';
import { route } from '../../http/routes.ts';
import { requestLanguage, say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { agentState } from './agentState.ts';
import { focusOf, GOALS, SUGGESTIONS } from './samples/starters.ts';

/** What a member could ask. Only restaurants get any; the client has examples of its own for the rest. */
export const agentStarters: Group = ({ clock, stateOf }) => {
  const { open } = stateOf(agentState);

  return [
    route('GET /orgs/:org/agent/suggestions', (call) => {
      const { org } = open(call);
      const reply = { items: [], watch: [], focus: [], generated_at: clock.ago({ hours: 2 }) };
      const { id, trade, points } = org;
      // `focusOf` needs a trade, so this id without one gets the empty reply too.
      if (id !== 'mindal' || !trade) return reply satisfies SuggestionsReply;
      return {
        ...reply,
        items: SUGGESTIONS.map((texts) => {
          const [label, prompt] = say(texts, call.language);
          return { label, prompt, kind: 'question' };
        }),
        focus: focusOf({ trade, points }, clock.ms()).map(({ kind, texts }) => {
          const [question, caption] = say(texts, call.language);
          return { question, caption, kind };
        }),
      } satisfies SuggestionsReply;
    }),

    route('GET /orgs/:org/agent/prompt-library', (call) => {
      // The language comes from the `locale` parameter here, not from `call.language` as above.
      const language = requestLanguage(call.query.get('locale') ?? undefined);
      const goals = open(call).org.id === 'mindal' ? GOALS : [];
      return {
        goals: goals.map(({ title, questions, ...goal }) => ({
          ...goal,
          title: say(title, language),
          questions: questions.map(({ partial = false, ...texts }, index) => {
            const [short, caption] = say(texts, language);
            const ask = `${short}? ${caption}.`;
            // The index counts from 0 within its goal, so inserting or moving a question changes
            // the ids of those after it.
            return { id: `${goal.id}-${index}`, short, caption, ask, partial };
          }),
        })),
      } satisfies PromptLibrary;
    }),
  ];
};
