/*
 * Lays out goals as rows of two tiles, with a collapsible panel of questions under each row.
 * Tapping a tile sets the one open id, the row that holds that goal opens its panel, and the
 * panel's measured height comes back to reveal, which scrolls the sheet if the panel's end is out
 * of view. Scroll offset, viewport height and grid position sit in a ref, since they are needed
 * only at that moment and should not cause a render.
 */
import { useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';
import type { PromptGoal } from '@/api/agent/starters';
import { Collapsible } from '@/ui/motion/Collapsible';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { useTimers } from '@/ui/timing/timers';
import { colors } from '@/ui/tokens/colors';
import { TILE_GAP, TILE_HEIGHT } from './goalLook';
import { GoalPanel } from './GoalPanel';
import { GoalTile } from './GoalTile';

/**
 * Shared by the panel's animation and the delay in reveal. A shorter delay would scroll before the
 * content has its full height.
 */
const PANEL_MS = 360;

type Props = { lead: ReactNode; goals: readonly PromptGoal[]; onPick: (ask: string) => void };

/** Goals two to a row; the open one shows its questions under its row. */
export function GoalGrid({ lead, goals, onPick }: Props) {
  const [openId, setOpenId] = useState<string | null>(null);
  // Kept here and not in the panel, so a goal whose questions were all shown stays that way after
  // it is closed and opened again.
  const [unfolded, setUnfolded] = useState<readonly string[]>([]);
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const view = useRef({ offset: 0, height: 0, gridTop: 0 });
  const timers = useTimers();
  // Each even index starts a pair and each odd one adds nothing: five goals give rows of 2, 2 and
  // 1.
  const rows = goals.flatMap((_, index) => (index % 2 ? [] : [goals.slice(index, index + 2)]));

  // Runs when an open panel reports its height, which happens again when its hidden questions
  // unfold. Clearing the timers first leaves just the latest request to scroll.
  function reveal(row: number, panelHeight: number) {
    timers.clearAll();
    // Until the panel has grown, and one above it has closed, the content is too short to scroll that far.
    timers.later(() => {
      const { offset, height, gridTop } = view.current;
      // Counts rows at their closed height, as one panel at most is open. With gridTop 120, row 1
      // and a panel of 250, bottom is 120 + 2 * 114 + 250 = 598. In a viewport of 500 at offset 0
      // that exceeds 492, so the sheet scrolls to 598 - 500 + 24 = 122.
      const bottom = gridTop + (row + 1) * (TILE_HEIGHT + TILE_GAP) + panelHeight;
      if (height > 0 && bottom > offset + height - 8)
        scroll.current?.scrollTo({ y: bottom - height + 24 });
    }, PANEL_MS);
  }

  return (
    <SheetScroll
      ref={scroll}
      scrollEventThrottle={32}
      onScroll={({ nativeEvent }) => (view.current.offset = nativeEvent.contentOffset.y)}
      onLayout={({ nativeEvent }) => (view.current.height = nativeEvent.layout.height)}
      contentContainerStyle={gridStyles.page}
    >
      {lead}
      <View
        style={gridStyles.rows}
        onLayout={({ nativeEvent }) => (view.current.gridTop = nativeEvent.layout.y)}
      >
        {rows.map((pair, row) => (
          <GoalRow
            key={pair[0]?.id}
            pair={pair}
            open={pair.find(({ id }) => id === openId)}
            onToggle={(id) => setOpenId((old) => (old === id ? null : id))}
            onPanelHeight={(height) => reveal(row, height)}
            renderPanel={(goal) => (
              <GoalPanel
                goal={goal}
                showsAll={unfolded.includes(goal.id)}
                onMore={(id) => setUnfolded([...unfolded, id])}
                onPick={onPick}
              />
            )}
          />
        ))}
      </View>
    </SheetScroll>
  );
}

type RowProps = {
  /**
   * Holds a single goal in the last row of an odd count; the empty second half still takes its
   * space, so the tile keeps its width.
   */
  pair: PromptGoal[];
  open: PromptGoal | undefined;
  onToggle: (id: string) => void;
  onPanelHeight: (height: number) => void;
  renderPanel: (goal: PromptGoal) => ReactNode;
};

/**
 * Reports a height only while open, so the layout of a closing panel can't start a scroll.
 */
function GoalRow({ pair, open, onToggle, onPanelHeight, renderPanel }: RowProps) {
  // A closing panel keeps its goal.
  const [last, setLast] = useState(open);
  // Setting state during render makes React run this component again before it shows the result,
  // so a newly opened goal never appears with the previous one's questions. The comparison ends
  // the loop.
  if (open && open !== last) setLast(open);
  return (
    <View>
      <View style={gridStyles.pair}>
        {[pair[0], pair[1]].map((goal, side) => (
          <View key={side} style={gridStyles.half}>
            {goal && <GoalTile goal={goal} open={goal === open} onToggle={onToggle} />}
          </View>
        ))}
      </View>
      <Collapsible open={open !== undefined} duration={PANEL_MS} surface={colors.card}>
        <View
          style={gridStyles.panel}
          onLayout={({ nativeEvent }) => open && onPanelHeight(nativeEvent.layout.height)}
        >
          {last && renderPanel(last)}
        </View>
      </Collapsible>
    </View>
  );
}

export const gridStyles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingBottom: 40 },
  rows: { gap: TILE_GAP },
  pair: { flexDirection: 'row', gap: TILE_GAP },
  half: { flex: 1 },
  panel: { paddingTop: TILE_GAP },
});
