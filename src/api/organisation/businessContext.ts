import { api } from '../client';
import { path } from '../path';

export type MetricRule = {
  id: string;
  title: string;
  method: string;
  value_preview?: string | null;
  confirmed_by?: string | null;
  confirmed_at?: string | null;
};

export type BusinessFact = { id: string; text: string; remembered_at: string };

/** What the AI has learnt about a business. */
export const businessContext = {
  get: (org: string) =>
    api<{ metric_rules: MetricRule[]; business_facts: BusinessFact[] }>(
      path`/orgs/${org}/business-context`,
    ),

  upsertMetricRule: (org: string, key: string, body: object) =>
    api(path`/orgs/${org}/metric-rules/${key}`, { method: 'PUT', body }),

  rememberFact: (org: string, text: string) =>
    api<BusinessFact>(path`/orgs/${org}/business-facts`, { method: 'POST', body: { text } }),

  forgetFact: (org: string, fact: string) =>
    api(path`/orgs/${org}/business-facts/${fact}`, { method: 'DELETE' }),
};
