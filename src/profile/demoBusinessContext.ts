import type { BusinessFact, MetricRule } from '@/api/organisation/businessContext';
import { BUSINESS_FACTS, CALC_ARTICLES, type Confirmations } from '@/session/demo/calcArticles';

/** A demo fact has a ready label in place of a date. */
export type ShownFact = BusinessFact & { when?: string };

/** The offline demo's rules are the articles confirmed in its chat. */
export function demoBusinessContext(confirmed: Confirmations): {
  metric_rules: MetricRule[];
  business_facts: ShownFact[];
} {
  return {
    metric_rules: CALC_ARTICLES.filter(({ id }) => confirmed[id]).map(({ value, ...article }) => ({
      ...article,
      value_preview: value,
      confirmed_by: confirmed[article.id],
    })),
    business_facts: BUSINESS_FACTS.map((fact) => ({ ...fact, remembered_at: '' })),
  };
}
