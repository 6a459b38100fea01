/*
 * Runs the two steps of connecting a source inside one sheet: the catalogue list, then the form of
 * the picked system. Whether a form target is set decides which step is shown, and the animated
 * wrapper is keyed by the system so that each switch fades in. A system with a custom kind skips
 * the second step: the sheet closes first, and the caller is told once it has been dismissed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { useFollowUp } from '@/ui/sheet/followUp';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { Sheet } from '@/ui/sheet/Sheet';
import { colors } from '@/ui/tokens/colors';
import type { SystemEntry } from '../catalogue/systemEntry';
import { useSysName } from '../catalogue/systemTexts';
import type { Catalog } from '../catalogue/useCatalog';
import { CatalogList } from './CatalogList';
import { connectTarget, type CatalogPoint, type ConnectTarget } from './catalogPoints';
import { ConnectForm } from './ConnectForm';
import type { Connected } from './useConnect';

type Props = {
  visible: boolean;
  orgId: string;
  points: CatalogPoint[];
  catalog: Catalog;
  onClose: () => void;
  onConnected: (result: Connected, sys: SystemEntry) => void;
  /** For a system with a wizard of its own; called once the sheet is gone. */
  onOpenCustom: (kind: string) => void;
};

/** Connects a source to points: the catalogue, then the picked system's form. */
export function SourceCatalogSheet(props: Props) {
  return <CatalogFlow key={useOpeningKey(props.visible)} {...props} />;
}

/**
 * Holds the state of the whole flow beneath the opening key, so a new key drops the query, the
 * picked system and the busy flag together.
 */
function CatalogFlow({
  visible,
  orgId,
  points,
  catalog,
  onClose,
  onConnected,
  onOpenCustom,
}: Props) {
  const t = useT();
  const sysName = useSysName();
  // Kept here and not in the list, so the search is still there after going back from a form.
  const [query, setQuery] = useState('');
  // Null shows the list. The target is computed once, at the pick, so later changes to the points
  // do not reach an open form.
  const [form, setForm] = useState<ConnectTarget | null>(null);
  const [busy, setBusy] = useState(false);
  const afterClose = useFollowUp();

  // The follow-up is registered before onClose, so it is already waiting when the sheet reports
  // its dismissal.
  function pick(sys: SystemEntry) {
    const { custom } = sys;
    if (!custom) return setForm(connectTarget(sys, points));
    afterClose.later(() => onOpenCustom(custom));
    onClose();
  }

  // Back exists only on an idle form: leaving during a request would unmount the form that reports
  // its end.
  return (
    <Sheet
      card
      visible={visible}
      name="source_catalog"
      title={form ? sysName(form.sys) : t('mng.cat.title')}
      backgroundColor={colors.bg}
      dirty={busy}
      showClose={!busy}
      onBack={form && !busy ? () => setForm(null) : undefined}
      onClose={onClose}
      onDismissed={afterClose.run}
    >
      <Animated.View key={form?.sys.id} entering={FadeIn.duration(180)} style={styles.fill}>
        {form ? (
          <ConnectForm
            {...form}
            orgId={orgId}
            onConnected={(result) => onConnected(result, form.sys)}
            onDone={onClose}
            onBusyChange={setBusy}
          />
        ) : (
          <CatalogList
            catalog={catalog}
            points={points}
            query={query}
            onQueryChange={setQuery}
            onPick={pick}
          />
        )}
      </Animated.View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
