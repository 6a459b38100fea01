/*
 * Shows segmented controls and chips with labels of very different length, to see how they fit.
 * Each choice lives in the section's own state and is handed back to its control as the value.
 */
import { useState } from 'react';
import { Chip } from '@/ui/controls/Chip';
import { Segmented } from '@/ui/controls/Segmented';
import { State, States } from '../States';

const PERIODS = [
  { value: 'day', label: 'Күн' },
  { value: 'week', label: 'Апта' },
  { value: 'month', label: 'Ай' },
  { value: 'custom', label: 'Башка мезгил' },
];

const VIEWS = [
  { value: 'feed', label: 'Bildirim akışı' },
  { value: 'schedules', label: 'Zamanlanmış raporlar' },
];

/**
 * Each label also serves as the key and as the value compared, so no two may be alike.
 */
const FILTERS = [
  'Баары',
  'Түшкөн акча',
  'Ortalama sepet tutarı',
  'Менеджерлердин жана кассирлердин иштөө убактысы боюнча кеңири отчёт',
];

export default function ChoicesSection() {
  const [period, setPeriod] = useState('week');
  // Two controls set this. The one named "none chosen" keeps a value outside its options, so a
  // press there shows only in the compact one.
  const [view, setView] = useState('feed');
  const [filter, setFilter] = useState('Түшкөн акча');
  return (
    <States>
      <State name="segments">
        <Segmented options={PERIODS} value={period} onChange={setPeriod} />
      </State>
      <State name="compact">
        <Segmented compact options={VIEWS} value={view} onChange={setView} />
      </State>
      <State name="none chosen">
        <Segmented options={VIEWS} value="gone" onChange={setView} />
      </State>
      <State name="chips" row>
        {FILTERS.map((label) => (
          <Chip
            key={label}
            label={label}
            selected={label === filter}
            onPress={() => setFilter(label)}
          />
        ))}
        <Chip disabled label="Жеткиликсиз" onPress={() => {}} />
      </State>
    </States>
  );
}
