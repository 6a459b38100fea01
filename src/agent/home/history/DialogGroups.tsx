import { memo, useMemo } from 'react';
import { View } from 'react-native';
import type { AgentDialog } from '@/api/agent/dialog';
import { useT } from '@/i18n/translate';
import { longList } from '@/platform/display/longList';
import { inBlocks } from '@/ui/lists/rowBlocks';
import { AppText } from '@/ui/text/AppText';
import { homeStyles } from '../../kit/rowStyles';
import { groupDialogs } from '../../labels/dialogLabels';
import type { DialogListState } from '../../stores/dialogList';
import type { HomeActions } from '../homeActions';
import { AgentDialogRow } from './AgentDialogRow';

type Common = { jobs: DialogListState['jobs']; now: Date; actions: HomeActions };

type Props = Common & {
  dialogs: readonly AgentDialog[];
  /** How many of them to mount. */
  count: number;
};

/** The dialogs under the days of their last messages. */
export function DialogGroups({ dialogs, count, ...common }: Props) {
  const t = useT();
  const { now } = common;
  // By hand: React Compiler would cache it with the loop below, and give every block new rows for each page.
  const groups = useMemo(
    () => inBlocks<AgentDialog, Group>(groupDialogs(dialogs, now)),
    [dialogs, now],
  );
  return groups
    .filter(({ blocks }) => blocks.some(({ start }) => start < count))
    .map(({ key, title, blocks }) => (
      <View key={key}>
        <AppText style={homeStyles.group}>{t(title)}</AppText>
        {blocks
          .filter(({ start }) => start < count)
          .map((block) => (
            <Block
              key={block.key}
              {...common}
              dialogs={block.rows}
              count={Math.min(block.rows.length, count - block.start)}
            />
          ))}
      </View>
    ));
}

type Group = ReturnType<typeof groupDialogs>[number];

/** A new page renders and lays out only the last block, however many there are. */
const Block = memo(function Block({ dialogs, count, jobs, now, actions }: Props) {
  return (
    <View style={longList.row}>
      {dialogs.slice(0, count).map((dialog) => (
        <AgentDialogRow
          key={dialog.id}
          dialog={dialog}
          thinking={jobs[dialog.id]?.answer === null}
          now={now}
          onOpen={actions.openDialog}
          onAction={actions.onDialogAction}
        />
      ))}
    </View>
  );
});
