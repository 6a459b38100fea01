/*
 * Builds the welcome view: a title and hint, optional cards from the host, example questions, and
 * templates for things to watch. While the suggestions load, the same layout is drawn with
 * placeholders inside a labelled skeleton shell, and the cards are held back. Questions and
 * templates go to separate callbacks, so the host can treat them differently.
 */
import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { AgentSuggestion, WatchTemplate } from '@/api/agent/starters';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { AgentAvatar } from '@/looks/avatars/AgentAvatar';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Skeleton, SkeletonLines, SkeletonShell } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { chevronColor, colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { AGENT_ICONS, AgentIcon } from '../kit/AgentIcon';
import { homeStyles } from '../kit/rowStyles';
import type { SuggestionsState } from '../stores/suggestions';
import { watchTemplates, type Industry } from './examples';
import { QuestionRows } from './QuestionRows';

type Props = {
  suggestions: readonly AgentSuggestion[];
  watch?: readonly WatchTemplate[];
  state?: SuggestionsState;
  industry: Industry;
  /** Shown under the title. */
  cards?: ReactNode;
  /**
   * Gets the full prompt of a suggestion, or the chip's own text for a built-in example.
   */
  onExample: (text: string) => void;
  onTemplate: (prompt: string) => void;
};

const AVATAR = 40;

/** What somebody sees who has asked nothing yet. */
export function AgentWelcome(props: Props) {
  const { suggestions, watch = [], state, industry, cards, onExample, onTemplate } = props;
  const t = useT();
  // Also computed while loading, since the number of templates sets the number of placeholder
  // rows. With an empty watch list the four built-in templates give four rows.
  const templates = useLocalized(watchTemplates)(watch, industry);
  const loading = state === 'loading';

  // Shared by both states, so the sections keep their order when loading ends. With cards above,
  // the questions shrink to one row, but not during loading, when the cards are hidden. The
  // template rows are keyed by prompt, so prompts must differ within the list.
  const offers = (
    <>
      <QuestionRows
        {...{ suggestions, industry, loading }}
        single={Boolean(cards) && !loading}
        onPick={onExample}
      />
      <AppText style={homeStyles.group}>{t('agent.watchTitle')}</AppText>
      <View style={homeStyles.box}>
        {templates.map((template, index) => (
          <View key={template.prompt} style={index > 0 && homeStyles.divided}>
            {loading ? <PlaceholderRow /> : <TemplateRow template={template} onPick={onTemplate} />}
          </View>
        ))}
      </View>
    </>
  );

  // The touch handler sits on the outer view and sees touches that start on its children too, so
  // starting a scroll or pressing a row also closes the keyboard. It does not claim the touch, and
  // the row still gets its press.
  return (
    <View onTouchStart={() => Keyboard.dismiss()}>
      <AppText role="heading" style={styles.title}>
        {t('agent.welcomeTitle')}
      </AppText>
      <AppText style={styles.hint}>{t('agent.welcomeHint')}</AppText>
      {!loading && cards}
      {loading ? <SkeletonShell label={t('agent.welcomeLoading')}>{offers}</SkeletonShell> : offers}
    </View>
  );
}

/**
 * The prompt shown under the title is the very text that is passed on when the row is tapped.
 */
function TemplateRow({
  template,
  onPick,
}: {
  template: WatchTemplate;
  onPick: Props['onTemplate'];
}) {
  return (
    <TapTarget onPress={() => onPick(template.prompt)} style={styles.row}>
      <AgentAvatar icon={template.icon} color={template.color} size={AVATAR} />
      <View style={styles.texts}>
        <AppText style={styles.name}>{template.title}</AppText>
        <AppText style={styles.prompt}>{template.prompt}</AppText>
      </View>
      <AgentIcon path={AGENT_ICONS.chev} size={18} color={chevronColor} />
    </TapTarget>
  );
}

/**
 * Uses the row style and avatar size of TemplateRow, so that the padding and the left column stay
 * where they are once the real rows come in. Change both together.
 */
function PlaceholderRow() {
  return (
    <View style={styles.row}>
      <Skeleton width={AVATAR} height={AVATAR} />
      <View style={styles.bars}>
        <SkeletonLines widths={[40, 85]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: {
    paddingHorizontal: 16,
    textAlign: 'center',
    fontFamily: fonts.bodyBold,
    fontSize: 24,
    lineHeight: 30,
  },
  hint: {
    paddingTop: 6,
    paddingHorizontal: 32,
    paddingBottom: 10,
    textAlign: 'center',
    lineHeight: 21,
    color: colors.textSecondary,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 10,
  },
  texts: { flex: 1, gap: 1 },
  bars: { flex: 1, gap: 8 },
  name: { fontFamily: fonts.bodySemi, lineHeight: 20 },
  prompt: { fontSize: 13.5, lineHeight: 18, color: colors.textSecondary },
});
