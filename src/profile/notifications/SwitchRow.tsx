/*
 * Pairs a labelled row with a switch that passes `onChange` the opposite of the shown value and
 * doesn't wait for its promise.
 */
import { GroupRow } from '@/ui/lists/InsetGroup';
import { RowSwitch } from '@/ui/lists/ListRow';

type Props = {
  label: string;
  /** Undefined while it is loading. */
  value: boolean | undefined;
  onChange: (value: boolean) => Promise<unknown>;
};

export function SwitchRow({ label, value, onChange }: Props) {
  return (
    <GroupRow label={label}>
      <RowSwitch label={label} value={value} onToggle={() => void onChange(!value)} />
    </GroupRow>
  );
}
