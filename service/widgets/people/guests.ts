import { sum } from '../../figures/venueDay.ts';
import { chart, COUNT } from '../chart.ts';
import { comparedWith, growth, ofVenue } from '../compare.ts';
import type { Drawing } from '../drawing.ts';
import { change, hero, rows, section } from '../pieces.ts';
import { WORDS } from '../words.ts';

export const guests: Drawing = {
  title:
    'Новые и постоянные гости | Жаңа және тұрақты қонақтар | Жаңы жана туруктуу коноктор | Yangi va doimiy mehmonlar | New and returning guests | Yeni ve sadık misafirler',

  draw(figures, teller) {
    const { t, whole, percent } = teller;
    const all = sum(figures.days, (day) => day.guests);
    const fresh = sum(figures.days, (day) => day.newGuests);
    const newWord = t('Новые | Жаңа | Жаңы | Yangi | New | Yeni');
    const oldWord = t('Постоянные | Тұрақты | Туруктуу | Doimiy | Returning | Sadık');
    return {
      background: 'porcelain-02',
      summary: hero(
        whole(all),
        change(
          growth(figures, (day) => day.guests),
          teller,
        ),
        t(comparedWith(figures)),
      ),
      picture: chart({
        kind: 'waffle',
        title: t(WORDS.guests),
        data: [
          { key: 'old', label: oldWord, values: { guests: all - fresh } },
          { key: 'new', label: newWord, values: { guests: fresh } },
        ],
        series: [{ id: 'guests', label: t(WORDS.guests), field: 'guests', format: COUNT }],
      }),
      details: section(
        newWord,
        rows(
          figures.venues.map(({ name, pointId }) => {
            const here = ofVenue(figures, pointId).days;
            const share = sum(here, (day) => day.newGuests) / sum(here, (day) => day.guests);
            return { name, value: percent(share), share };
          }),
        ),
      ),
    };
  },
};
