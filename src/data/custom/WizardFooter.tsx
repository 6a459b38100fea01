import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { StatusNote } from '@/ui/forms/StatusNote';
import { WizardCta } from '../forms/wizardParts';
import type { Wizard } from './useSourceWizard';

type Props = {
  wizard: Pick<Wizard<unknown>, 'busy' | 'found' | 'error' | 'done'>;
  canProbe: boolean;
  canConnect: boolean;
  onProbe: () => void;
  onConnect: () => void;
  onFinish: () => void;
  /** What to do about the error, where that takes more than its text. */
  remedy?: ReactNode;
};

/** How the last attempt went, and the button for the next step. */
export function WizardFooter({ wizard, canProbe, onProbe, remedy, ...cta }: Props) {
  const t = useT();
  const { busy, found, error, done } = wizard;
  return (
    <>
      {error && <StatusNote kind="bad" text={error.text} />}
      {remedy}
      {done && <StatusNote kind="ok" text={t('csrc.connected')} />}
      {found ? (
        <WizardCta {...cta} done={done} connecting={busy} />
      ) : (
        <Button
          label={t('csrc.check')}
          disabled={!canProbe}
          loading={busy}
          onPress={onProbe}
          style={styles.button}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 18 } });
