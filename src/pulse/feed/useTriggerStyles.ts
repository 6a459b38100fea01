/*
 * Keeps a draft style apart from the confirmed ones: `edit` starts the draft from what the row
 * shows now, and only `onDone` copies it into `overrides`, so closing discards it.
 */
import { useState } from 'react';
import { triggerStyleOf, type PulseFeedEntry, type TriggerStyle } from './feedEntry';

/** The icons that the user gave to trigger rows; they last as long as the screen. */
export function useTriggerStyles() {
  const [overrides, setOverrides] = useState<Partial<Record<string, TriggerStyle>>>({});
  const [editing, setEditing] = useState<{ id: string; style: TriggerStyle } | null>(null);
  return {
    overrides,
    edit: (entry: PulseFeedEntry) =>
      setEditing({ id: entry.id, style: triggerStyleOf(entry, overrides[entry.id]) }),
    editor: {
      style: editing?.style ?? null,
      // A change that arrives after closing leaves the editor closed, since null stays null.
      onChange: (style: TriggerStyle) => setEditing((old) => old && { ...old, style }),
      onClose: () => setEditing(null),
      onDone() {
        if (editing) setOverrides({ ...overrides, [editing.id]: editing.style });
        setEditing(null);
      },
    },
  };
}
