/*
 * Opens the automation wizard in each of its four starting points: two kinds, each new or being
 * changed. A button picks the opening and shows the wizard, and saving hides it again and prints
 * the draft on the page. The section keeps all of this in its own state and stores nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PULSE_AUTOMATIONS } from '@/pulse/demo/automations';
import { PULSE_RECIPIENTS } from '@/pulse/demo/recipients';
import type { WizardProps } from '@/pulse/sheet/sheetProps';
import LegacyAutomationWizard from '@/pulse/wizard/LegacyAutomationWizard';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/text/AppText';

type Opening = Pick<WizardProps, 'kind' | 'mode' | 'initialAutomation'>;

/**
 * The key is both the button's label and its React key. Only the openings in edit mode carry an
 * automation to start from.
 */
const OPENINGS: Record<string, Opening> = {
  'Start a report': { kind: 'scheduled_report', mode: 'create' },
  'Start a notification': { kind: 'event_notification', mode: 'create' },
  'Change a report': {
    kind: 'scheduled_report',
    mode: 'edit',
    initialAutomation: PULSE_AUTOMATIONS[1],
  },
  'Change a notification': {
    kind: 'event_notification',
    mode: 'edit',
    initialAutomation: PULSE_AUTOMATIONS[4],
  },
};

export default function AutomationWizardSection() {
  // The wizard is mounted from the start, though hidden, so it needs some opening before a button
  // is pressed.
  const [opening, setOpening] = useState<Opening>({ kind: 'scheduled_report', mode: 'create' });
  const [visible, setVisible] = useState(false);
  const [saved, setSaved] = useState('');
  return (
    <View style={{ padding: 20, gap: 12 }}>
      {Object.entries(OPENINGS).map(([label, next]) => (
        <Button
          key={label}
          label={label}
          onPress={() => {
            setOpening(next);
            setVisible(true);
          }}
        />
      ))}
      <AppText testID="saved-draft" variant="caption">
        {saved}
      </AppText>
      <LegacyAutomationWizard
        {...opening}
        visible={visible}
        recipients={PULSE_RECIPIENTS}
        onClose={() => setVisible(false)}
        onSave={async (draft) => {
          // The draft is printed whole, so that what the wizard hands over can be read from the
          // page.
          setSaved(JSON.stringify(draft, null, 2));
          setVisible(false);
        }}
      />
    </View>
  );
}
