import type { businessContext as client } from '../../../src/api/organisation/businessContext.ts';
import { notFound } from '../../http/failure.ts';
import { route, type Reply } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import type { Organisation } from '../../world/records.ts';
import { perRecord } from '../../world/perRecord.ts';

const RULES = [
  {
    id: 'average-bill',
    title: { ru: 'Средний чек', en: 'Average bill' },
    method: {
      ru: 'Выручка после скидок, делённая на число закрытых чеков. Банкеты и питание персонала не учитываются.',
      en: 'Revenue after discounts divided by closed bills. Banquets and staff meals are left out.',
    },
  },
];

const FACTS = [
  {
    id: 'terrace',
    text: {
      ru: 'Летняя терраса работает с мая по сентябрь.',
      en: 'The terrace is open from May to September.',
    },
  },
  {
    id: 'lunch',
    text: {
      ru: 'Бизнес-ланч подают по будням с 12 до 15.',
      en: 'Lunch sets are served on weekdays from 12 to 3.',
    },
  },
];

/** The calculation rules and facts that the AI has been told. */
export const businessContext: Group = ({ world, clock }) => {
  const told = perRecord(({ id }: Organisation) =>
    id === 'mindal' ? { rules: RULES, facts: [...FACTS] } : { rules: [], facts: [] },
  );
  const remembered_at = clock.iso();
  return [
    route('GET /orgs/:org/business-context', (call) => {
      const { rules, facts } = told(membershipOf(world, call).org);
      return {
        metric_rules: rules.map(({ id, title, method }) => ({
          id,
          title: say(title, call.language),
          method: say(method, call.language),
        })),
        business_facts: facts.map(({ id, text }) => ({
          id,
          text: say(text, call.language),
          remembered_at,
        })),
      } satisfies Reply<typeof client.get>;
    }),

    route('DELETE /orgs/:org/business-facts/:fact', (call) => {
      const known = told(membershipOf(world, call, 'user').org);
      if (!known.facts.some(({ id }) => id === call.param('fact')))
        throw notFound('FACT_NOT_FOUND');
      known.facts = known.facts.filter(({ id }) => id !== call.param('fact'));
    }),
  ];
};
