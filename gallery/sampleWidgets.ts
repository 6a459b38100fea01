/*
 * Supplies widgets to the sections that need a few, either built here or fetched from the address
 * given in the page's query.
 */
import { useEffect, useState } from 'react';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';

const TITLES = [
  'Выручка',
  'Продажи по точкам',
  'Загруженные часы',
  'Топ блюд',
  'План на месяц',
  'Отзывы гостей',
];

/**
 * Heights go round in threes, 120, 180 and 240, so neighbours differ: position 4 gives 120 + 1 *
 * 60 = 180.
 */
const SAMPLES = TITLES.map((title, position): LiveWidget => ({
  id: `sample-${position}`,
  title,
  body_html: `<div class="card" style="padding:20px;height:${120 + (position % 3) * 60}px"><h3>${title}</h3></div>`,
  error: null,
  version_id: '1',
  period_type: 'day',
  position,
}));

/** A few plain widgets, or those that the address names: "&widgets=http://localhost:8179/" gives a JSON list. */
export function useSampleWidgets() {
  const address = new URLSearchParams(window.location.search).get('widgets');
  // With an address the list starts empty, so the samples do not flash up before the reply.
  const [widgets, setWidgets] = useState<readonly LiveWidget[]>(address ? [] : SAMPLES);
  useEffect(() => {
    if (!address) return;
    void fetch(address)
      .then((reply) => reply.json())
      .then(setWidgets);
  }, [address]);
  return [widgets, setWidgets] as const;
}
