import { useEffect, useState } from 'react';
import { useT } from '@/i18n/translate';
import { useCurrentOrgId } from '@/session/currentOrg';
import { Sheet } from '@/ui/sheet/Sheet';
import type { Dashboard } from '../dashboard';
import { ChooseSource, type SourceSearch } from './ChooseSource';
import type { CopySource } from './copySource';
import { NewDashboardForm } from './NewDashboardForm';

type Props = {
  visible: boolean;
  onClose: () => void;
  onCreated: (dashboard: Dashboard) => void;
  /** Called once the sheet is gone, for whoever has nothing to copy yet. */
  onGoToAi?: () => void;
};

/** Creates a dashboard of the current organisation as a copy of another one. */
export default function NewDashboardSheet({ visible, onClose, onCreated, onGoToAi }: Props) {
  const t = useT();
  const [creating, setCreating] = useState(false);
  const [leavingForAi, setLeavingForAi] = useState(false);

  function goToAi() {
    setLeavingForAi(true);
    onClose();
  }

  function finishLeaving() {
    if (!leavingForAi) return;
    setLeavingForAi(false);
    onGoToAi?.();
  }

  return (
    <Sheet
      card
      name="dashboard_new"
      title={t('dash.newFromTitle')}
      visible={visible}
      dirty={creating}
      showClose={!creating}
      onClose={onClose}
      onDismissed={finishLeaving}
    >
      <NewDashboard
        creating={creating}
        onCreating={setCreating}
        onClose={onClose}
        onCreated={onCreated}
        onGoToAi={goToAi}
      />
    </Sheet>
  );
}

type NewDashboardProps = {
  creating: boolean;
  onCreating: (creating: boolean) => void;
  onClose: () => void;
  onCreated: (dashboard: Dashboard) => void;
  onGoToAi: () => void;
};

/** Mounted only while the sheet is open, so that each opening starts fresh. */
function NewDashboard({ onClose, onGoToAi, ...form }: NewDashboardProps) {
  const orgId = useCurrentOrgId();
  const [openedIn] = useState(orgId);
  const [search, setSearch] = useState<SourceSearch>({ place: 'own', text: '' });
  const [source, setSource] = useState<CopySource | null>(null);

  useEffect(() => {
    // What was chosen belongs to the organisation that it was chosen in.
    if (orgId !== openedIn) onClose();
  }, [orgId, openedIn, onClose]);

  if (!source) {
    return (
      <ChooseSource search={search} onSearch={setSearch} onChoose={setSource} onGoToAi={onGoToAi} />
    );
  }
  return (
    <NewDashboardForm
      {...form}
      source={source}
      onDropSource={() => setSource(null)}
      onClose={onClose}
    />
  );
}
