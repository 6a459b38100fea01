/*
 * Renders the fixed cards around a widget conversation: the introduction for a new widget, the
 * first requests to choose from, and the confirmation that a version was saved. The components
 * keep no state; what they show follows from their props and the translations. A picked suggestion
 * leaves through `onPick`, so starting a request is left to the parent. One style sheet at the end
 * serves them, and its `row` lays out both the logo line and the saved line.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { CheckIcon } from '@/ui/icons/icons';
import { PelmoraLogoMark } from '@/ui/icons/PelmoraLogoMark';
import { Wordmark } from '@/ui/icons/Wordmark';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { radii } from '@/ui/tokens/shape';
import { listGroupTitle } from '@/ui/tokens/textStyles';
import { QuestionOptions } from '../dashboardChat/QuestionOptions';

/**
 * Built once at module level, so renders reuse the same animation object instead of making a new
 * one.
 */
export const TURN_FADE = FadeIn.duration(220);
const INTRO_FADE = FadeIn.duration(240);

/**
 * `children` are placed inside the fading card, below the text, and therefore appear together with
 * it.
 */
export function CreateIntro({ children }: { children?: ReactNode }) {
  const t = useT();
  return (
    <Animated.View entering={INTRO_FADE} style={styles.intro}>
      <View style={styles.row}>
        <PelmoraLogoMark size={32} />
        <Wordmark height={16} />
      </View>
      <AppText role="heading" style={styles.introTitle}>
        {t('editor.createIntroTitle')}
      </AppText>
      <AppText style={styles.introText}>{t('editor.createIntroText')}</AppText>
      {children}
    </Animated.View>
  );
}

type SuggestionsProps = {
  isNew: boolean;
  edits: readonly string[];
  onPick: (text: string) => void;
};

/** First requests to pick from; `edits` are those for an existing widget. */
export function Suggestions({ isNew, edits, onPick }: SuggestionsProps) {
  const t = useT();
  // `as const` keeps `n` a literal 1, 2 or 3, so the three keys can be checked as exact names
  // instead of plain strings. For a new widget `edits` is ignored.
  const options = isNew ? ([1, 2, 3] as const).map((n) => t(`editor.createSuggestion${n}`)) : edits;
  return (
    <View style={styles.suggestions}>
      {isNew && <AppText style={listGroupTitle}>{t('editor.createSuggestionsTitle')}</AppText>}
      <QuestionOptions options={options} onPick={onPick} />
      {!isNew && <AppText variant="caption">{t('editor.versionHintNote')}</AppText>}
    </View>
  );
}

/** A version of 0 means that its number could not be loaded. */
export function VersionSaved({ v }: { v: number }) {
  // Called before the early return because React needs the same hooks in the same order on each
  // render, also when `v` changes from 0 to a number.
  const t = useT();
  if (v === 0) return null;
  // Version 1 is worded as a creation, and a later one, such as 2, as an applied change.
  return (
    <View style={[styles.row, styles.saved]}>
      <CheckIcon size={16} color={colors.ok} />
      <AppText style={styles.savedText}>
        {t(v === 1 ? 'editor.widgetCreatedVersion' : 'editor.changeAppliedVersion', { v })}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  intro: { gap: 10, padding: 20, borderRadius: radii.card, backgroundColor: colors.widgetDark },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  introTitle: {
    marginTop: 6,
    fontFamily: fonts.bodySemi,
    fontSize: 20,
    lineHeight: 26,
    color: colors.splashInk,
  },
  introText: { fontSize: 14, lineHeight: 20, color: withAlpha(colors.splashInk, 0.75) },
  suggestions: { gap: 10 },
  saved: { padding: 14, borderRadius: radii.control, backgroundColor: colors.okSoft },
  savedText: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 14, color: colors.ok },
});
