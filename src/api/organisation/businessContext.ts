/*
 * Reads and changes what is kept about an organisation: its metric rules and its remembered facts.
 * Both arrive in one reply, so `rememberFact` and `forgetFact` fetch the whole context through
 * `get` when they need the current facts.
 */
import { api } from '../client';
import { deleteListed } from '../deleteListed';
import { path } from '../path';
import { id, listOf, shape, text, textOrNull } from '../reply';
import { isSameText } from '../sameText';
import { sendOnce } from '../sendOnce';

export type MetricRule = {
  id: string;
  title: string;
  method: string;
  value_preview?: string | null;
  confirmed_by?: string | null;
  confirmed_at?: string | null;
};

export type BusinessFact = { id: string; text: string; remembered_at: string };

const readContext = shape<{ metric_rules: MetricRule[]; business_facts: BusinessFact[] }>({
  metric_rules: listOf(
    shape<MetricRule>({
      id,
      title: text,
      method: text,
      value_preview: textOrNull,
      confirmed_by: textOrNull,
    }),
  ),
  business_facts: listOf(shape<BusinessFact>({ id, text, remembered_at: text })),
});

/** What the AI has learnt about a business. */
export const businessContext = {
  get: (org: string) => api(path`/orgs/${org}/business-context`).then(readContext),

  // A PUT under the caller's own key: saving the same rule again replaces it instead of adding
  // another.
  upsertMetricRule: (org: string, key: string, body: object) =>
    api(path`/orgs/${org}/metric-rules/${key}`, { method: 'PUT', body }),

  rememberFact: (org: string, text: string) =>
    sendOnce({
      kind: 'fact',
      key: [org, text],
      look: async () => (await businessContext.get(org)).business_facts,
      // The request carries no id of the client's own, so a fact that was already added can be
      // recognised only by its text.
      find: (added) => added.find((fact) => isSameText(fact.text, text)),
      send: () =>
        api<BusinessFact>(path`/orgs/${org}/business-facts`, { method: 'POST', body: { text } }),
    }),

  // A fact that is not found counts as forgotten if the list lacks it too; if it is still listed,
  // the deletion's error stands.
  forgetFact: (org: string, fact: string) =>
    deleteListed(
      path`/orgs/${org}/business-facts/${fact}`,
      fact,
      async () => (await businessContext.get(org)).business_facts,
    ),
};
