/*
 * Shows the prompt library in a sheet, choosing between a failure notice, placeholders, an empty
 * notice and the grid of goals. The state comes in from the caller, as do the handlers for picking
 * and retrying, so nothing is loaded here. The loading view borrows the grid's styles and tile
 * height, which keeps the layout steady when the real tiles arrive.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { Sheet } from '@/ui/sheet/Sheet';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { LoadFailed, Notice } from '../kit/Notice';
import type { PromptLibraryState } from '../stores/promptLibrary';
import { GoalGrid, gridStyles } from './GoalGrid';
import { TILE_HEIGHT } from './goalLook';

type ContentProps = {
  state: PromptLibraryState;
  /** Gets the full prompt; the caller closes the sheet. */
  onPick: (ask: string) => void;
  onRetry: () => void;
};

/**
 * Whatever is not content goes to the Sheet untouched through the rest props.
 */
type Props = ContentProps & { visible: boolean; onClose: () => void; onDismissed?: () => void };

export function PromptLibrarySheet({ state, onPick, onRetry, ...sheet }: Props) {
  const t = useT();
  return (
    <Sheet {...sheet} card bodyPadded={false} title={t('agent.promptLibrary')}>
      <Content state={state} onPick={onPick} onRetry={onRetry} />
    </Sheet>
  );
}

function Content({ state, onPick, onRetry }: ContentProps) {
  const t = useT();
  if (state.status === 'error') return <LoadFailed onRetry={onRetry} />;
  if (state.status === 'loading') return <Loading />;
  // Reached only after the error and loading returns, which narrow the state to the one that
  // carries a library.
  const { goals } = state.library;
  if (goals.length === 0)
    return <Notice title={t('agent.libEmptyTitle')} text={t('agent.libEmptyText')} />;
  // Adds up questions, not goals: two goals with 5 and 7 questions give 12.
  const count = goals.reduce((sum, { questions }) => sum + questions.length, 0);
  return <GoalGrid lead={<Lead count={count} />} goals={goals} onPick={onPick} />;
}

function Lead({ count }: { count?: number }) {
  const t = useT();
  // Splits the translated text around the number so that the number can have its own style
  // wherever a language puts it. "Pick from 12 ideas" gives "Pick from " and [" ideas"]; joining
  // the remainder with the count restores any later occurrence of it. Without a count the pieces
  // go unused, as a skeleton takes the line's place.
  const [before, ...after] = t('agent.libCount', { n: count ?? 0 }).split(String(count));
  return (
    <View style={styles.lead}>
      <AppText role="heading" style={styles.heading}>
        {t('agent.libHeading')}
      </AppText>
      {count === undefined ? (
        <Skeleton width={190} height={20} />
      ) : (
        <AppText style={styles.line}>
          {before}
          <AppText style={styles.count}>{count}</AppText>
          {after.join(String(count))}
        </AppText>
      )}
    </View>
  );
}

/**
 * Four rows of two stand in for the tiles, under the real heading.
 */
function Loading() {
  return (
    <View style={gridStyles.page}>
      <Lead />
      <View style={gridStyles.rows}>
        {[0, 1, 2, 3].map((row) => (
          <View key={row} style={gridStyles.pair}>
            <Skeleton height={TILE_HEIGHT} style={gridStyles.half} />
            <Skeleton height={TILE_HEIGHT} style={gridStyles.half} />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  lead: { gap: 4, paddingTop: 8, paddingBottom: 16 },
  heading: { fontFamily: fonts.bodyBold, fontSize: 26, lineHeight: 32 },
  line: { lineHeight: 20, color: colors.textTertiary },
  count: { fontFamily: fonts.bodySemi, color: colors.ok },
});
