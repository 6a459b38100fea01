import { StyleSheet, useWindowDimensions } from 'react-native';
import { useT } from '@/i18n/translate';
import { MovingView } from '@/platform/motion/movingView';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';

type Props = {
  /** "setup": before an organisation's first location there is nothing to show on a dashboard. */
  missing: 'widgets' | 'dashboards' | 'setup';
  /** Whether the user may add what is missing. */
  mayFill: boolean;
  /** Without it no action is offered. */
  onFill?: () => void;
};

/** Below this height the full-size picture pushes the button under the tab bar. */
const SHORT_WINDOW = 760;

/** Says why there are no widgets, and what one could do about it. */
export default function FeedEmpty({ missing, mayFill, onFill }: Props) {
  const t = useT();
  const texts = EMPTY_TEXTS[missing][mayFill ? 'own' : 'given'];
  const compact = useWindowDimensions().height < SHORT_WINDOW;
  return (
    <MovingView
      motion={FADE_IN}
      style={[
        styles.empty,
        compact && styles.wide,
        missing === 'widgets' && mayFill && styles.aboveEditorButton,
      ]}
    >
      <EmptyState
        fill
        compact={compact}
        image={EMPTY_IMAGES.dashboards}
        title={t(texts.title)}
        // Don't describe an action that isn't offered.
        sub={mayFill && !onFill ? undefined : t(texts.sub)}
        action={mayFill && onFill ? { label: t(ACTIONS[missing]), onPress: onFill } : undefined}
      />
    </MovingView>
  );
}

const ACTIONS = {
  widgets: 'dash.emptyBtn',
  dashboards: 'dash.newWithAi',
  setup: 'empty.continueSetup',
} as const;

const EMPTY_TEXTS = {
  widgets: {
    own: { title: 'dash.emptyTitle', sub: 'dash.emptyCaption' },
    given: { title: 'dash.emptyTitle', sub: 'empty.widgetsReadOnlySub' },
  },
  dashboards: {
    own: { title: 'empty.dashTitle', sub: 'empty.firstDashSub' },
    given: { title: 'empty.availableDashTitle', sub: 'empty.availableDashSub' },
  },
  setup: {
    own: { title: 'empty.pointsTitle', sub: 'empty.pointsSub' },
    given: { title: 'empty.availableDashTitle', sub: 'empty.availableDashSub' },
  },
} as const;

const FADE_IN = {
  frames: [
    { at: 0, opacity: 0 },
    { at: 1, opacity: 1 },
  ],
  ms: 320,
};

const styles = StyleSheet.create({
  empty: { flexGrow: 1 },
  wide: { marginHorizontal: -16 },
  aboveEditorButton: { paddingBottom: 24 },
});
