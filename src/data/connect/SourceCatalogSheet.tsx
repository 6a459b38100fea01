import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useT } from '../../i18n/translate';
import type { Point } from '../../session/points';
import { useFollowUp } from '../../ui/sheet/followUp';
import { useOpeningKey } from '../../ui/sheet/openingKey';
import { Sheet } from '../../ui/sheet/Sheet';
import { colors } from '../../ui/tokens/colors';
import type { SystemEntry } from '../catalogue/systemEntry';
import { useSysName } from '../catalogue/systemTexts';
import type { Catalog } from '../catalogue/useCatalog';
import { CatalogList } from './CatalogList';
import { ConnectForm } from './ConnectForm';
import type { Connected } from './useConnect';

type Props = {
  visible: boolean;
  orgId: string;
  point: Point;
  catalog: Catalog;
  /** The plugin id of each of the point's bindings. */
  connectedIds: string[];
  onClose: () => void;
  onConnected: (result: Connected, sys: SystemEntry) => void;
  /** For a system with a wizard of its own; called once the sheet is gone. */
  onOpenCustom: (kind: string) => void;
};

/** Connects a source to one point: the catalogue, then the picked system's form. */
export function SourceCatalogSheet(props: Props) {
  return <CatalogFlow key={useOpeningKey(props.visible)} {...props} />;
}

function CatalogFlow({
  visible,
  orgId,
  point,
  catalog,
  connectedIds,
  onClose,
  onConnected,
  onOpenCustom,
}: Props) {
  const t = useT();
  const sysName = useSysName();
  const [query, setQuery] = useState('');
  const [selected, setSelected] = useState<SystemEntry | null>(null);
  const [busy, setBusy] = useState(false);
  const afterClose = useFollowUp();

  function pick(sys: SystemEntry) {
    const { custom } = sys;
    if (!custom) return setSelected(sys);
    afterClose.later(() => onOpenCustom(custom));
    onClose();
  }

  return (
    <Sheet
      card
      visible={visible}
      name="source_catalog"
      title={selected ? sysName(selected) : t('mng.cat.title')}
      backgroundColor={colors.bg}
      dirty={busy}
      showClose={!busy}
      onBack={selected && !busy ? () => setSelected(null) : undefined}
      onClose={onClose}
      onDismissed={afterClose.run}
    >
      <Animated.View key={selected?.id} entering={FadeIn.duration(180)} style={styles.fill}>
        {selected ? (
          <ConnectForm
            sys={selected}
            orgId={orgId}
            points={[point]}
            onConnected={(result) => onConnected(result, selected)}
            onDone={onClose}
            onBusyChange={setBusy}
          />
        ) : (
          <CatalogList
            catalog={catalog}
            connectedIds={connectedIds}
            hasCity={Boolean(point.city)}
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
