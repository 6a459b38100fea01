import type { businessContext as client } from '../../../src/api/organisation/businessContext.ts';
import { notFound } from '../../http/failure.ts';
import { route, type Reply } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { WORDS } from '../../widgets/words.ts';
import { membershipOf } from '../../world/access.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Organisation } from '../../world/records.ts';

const RULES = [
  {
    id: 'average-bill',
    title: WORDS.bill,
    method: {
      ru: 'Выручка после скидок, делённая на число закрытых чеков. Банкеты и питание персонала не учитываются.',
      kk: 'Жеңілдіктен кейінгі түсім жабылған чектер санына бөлінеді. Банкеттер мен қызметкерлер тамағы есептелмейді.',
      ky: 'Арзандатуудан кийинки киреше жабылган чектердин санына бөлүнөт. Банкеттер жана кызматкерлердин тамагы эсептелбейт.',
      uz: 'Chegirmadan keyingi tushum yopilgan cheklar soniga boʻlinadi. Banketlar va xodimlar ovqati hisobga olinmaydi.',
      en: 'Revenue after discounts divided by closed checks. Banquets and staff meals are left out.',
      tr: 'İndirim sonrası ciro, kapanan fiş sayısına bölünür. Ziyafetler ve personel yemekleri sayılmaz.',
    },
  },
];

const FACTS = [
  {
    id: 'terrace',
    text: {
      ru: 'Летняя терраса работает с мая по сентябрь.',
      kk: 'Жазғы терраса мамырдан қыркүйекке дейін жұмыс істейді.',
      ky: 'Жайкы терраса майдан сентябрга чейин иштейт.',
      uz: 'Yozgi terrasa maydan sentabrgacha ishlaydi.',
      en: 'The terrace is open from May to September.',
      tr: 'Teras mayıstan eylüle kadar açık.',
    },
  },
  {
    id: 'lunch',
    text: {
      ru: 'Бизнес-ланч подают по будням с 12 до 15.',
      kk: 'Бизнес-ланч жұмыс күндері 12-ден 15-ке дейін беріледі.',
      ky: 'Бизнес-ланч иш күндөрү 12ден 15ке чейин берилет.',
      uz: 'Biznes-lanch ish kunlari 12 dan 15 gacha beriladi.',
      en: 'Lunch sets are served on weekdays from 12 to 3.',
      tr: 'Öğle menüsü hafta içi 12 ile 15 arasında sunulur.',
    },
  },
];

/** The calculation rules and facts that the AI has been told. */
export const businessContext: Group = ({ world, clock }) => {
  const memory = perRecord(({ id }: Organisation) =>
    id === 'mindal' ? { rules: RULES, facts: [...FACTS] } : { rules: [], facts: [] },
  );
  const remembered_at = clock.iso();
  return [
    route('GET /orgs/:org/business-context', (call) => {
      const { rules, facts } = memory(membershipOf(world, call).org);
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
      const known = memory(membershipOf(world, call, 'user').org);
      if (!known.facts.some(({ id }) => id === call.param('fact')))
        throw notFound('FACT_NOT_FOUND');
      known.facts = known.facts.filter(({ id }) => id !== call.param('fact'));
    }),
  ];
};
