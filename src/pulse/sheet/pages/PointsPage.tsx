/*
 * Lists locations as checkboxes, with a row on top that selects all of them. It keeps no state:
 * ticks are worked out from the chosen ids, and a press hands the parent a complete new list.
 */
import { useT } from '@/i18n/translate';
import { toggleId } from '@/lib/idLists';
import type { Point } from '@/session/points';
import { CheckIcon } from '@/ui/icons/icons';
import { RowGroup } from '@/ui/lists/RowGroup';
import { colors } from '@/ui/tokens/colors';
import { PressableRow } from '../parts/PressableRow';

type Props = {
  points: readonly Point[];
  chosen: readonly string[];
  onChange: (ids: string[]) => void;
};

export function PointsPage({ points, chosen, onChange }: Props) {
  const t = useT();
  // The top row sends this whole list on each press, so pressing it again doesn't untick anything.
  // The length check matters because `every` is true for an empty array, which would tick the row
  // when there are no locations.
  const all = points.map(({ id }) => id);
  return (
    <RowGroup>
      <Row
        label={t('pulse.allLocations')}
        checked={all.length > 0 && all.every((id) => chosen.includes(id))}
        onPress={() => onChange(all)}
      />
      {points.map(({ id, name, city }) => (
        <Row
          key={id}
          label={name}
          caption={city}
          checked={chosen.includes(id)}
          onPress={() => onChange(toggleId(chosen, id))}
        />
      ))}
    </RowGroup>
  );
}

function Row({
  checked,
  ...row
}: {
  label: string;
  caption?: string | null;
  checked: boolean;
  onPress: () => void;
}) {
  return (
    <PressableRow
      {...row}
      masked
      haptic={false}
      control={{ role: 'checkbox', 'aria-checked': checked }}
    >
      {checked && <CheckIcon size={20} color={colors.brand} />}
    </PressableRow>
  );
}
