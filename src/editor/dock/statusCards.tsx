/*
 * Provides the two taller forms of the status: a question with its options as buttons, and an
 * answer with its request quoted above it. Both have a fixed head and put their content in the
 * same height-limited scroll area, so a long text can't push the composer's surroundings away.
 * They keep no state and report taps through callbacks.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ChangeChatMessage } from '@/api/dashboards/dashboardChanges';
import { useT } from '@/i18n/translate';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { Private } from '@/ui/feedback/Private';
import { Markdown } from '@/ui/markdown/Markdown';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { CardLink } from '../cards/TaskCard';
import { MessageAuthor } from '../conversation/MessageAuthor';
import { TapButton } from '../TapButton';

type QuestionProps = {
  question: ChangeChatMessage;
  /**
   * Receives the option's own text, not its index.
   */
  answering: boolean;
  onAnswer: (option: string) => void;
};

/**
 * A question without options shows just its text. Index keys allow two options with equal text.
 */
export function QuestionCard({ question, answering, onAnswer }: QuestionProps) {
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <MessageAuthor createdAt={question.created_at} />
      </View>
      <Body>
        <AppText selectable style={styles.question}>
          {question.content}
        </AppText>
        {question.options?.map((option, index) => (
          <TapButton
            key={index}
            disabled={answering}
            style={styles.option}
            onPress={() => onAnswer(option)}
          >
            <AppText numberOfLines={2} style={styles.optionText}>
              {option}
            </AppText>
          </TapButton>
        ))}
      </Body>
    </View>
  );
}

type AnswerProps = {
  answer: ChangeChatMessage;
  /**
   * Missing or empty text leaves out the quoting line.
   */
  asked?: string;
  onFold: () => void;
  onHistory: () => void;
};

/**
 * The fold button and the history link are outside the scroll area, so they stay in reach however
 * long the answer is.
 */
export function AnswerCard({ answer, asked, onFold, onHistory }: AnswerProps) {
  const t = useT();
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <MessageAuthor createdAt={answer.created_at} />
        <TapButton
          label={t('dashEditor.foldAnswer')}
          hitSlop={8}
          style={styles.fold}
          onPress={onFold}
        >
          <DisclosureChevron open={false} />
        </TapButton>
      </View>
      <Body>
        {asked ? (
          <AppText numberOfLines={1} style={styles.asked}>
            {t('dashEditor.youAsked', { text: asked })}
          </AppText>
        ) : null}
        <Markdown>{answer.content}</Markdown>
      </Body>
      <CardLink label={t('dashEditor.allHistory')} onPress={onHistory} />
    </View>
  );
}

/**
 * Nested scrolling lets this area scroll inside another scroll view on Android. With taps
 * persisted as handled, an option reacts to the first tap while the keyboard is open, instead of
 * that tap only closing the keyboard.
 */
function Body({ children }: { children: ReactNode }) {
  return (
    <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.scroll}>
      <Private style={styles.body}>{children}</Private>
    </ScrollView>
  );
}

/**
 * The scroll area takes its content's height up to 262. With the head of 46, a question card is at
 * most 308 high; an answer card adds its link below.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 14 },
  head: { height: 46, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  fold: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.bg,
  },
  scroll: { maxHeight: 262 },
  body: { gap: 8, paddingBottom: 14 },
  question: { lineHeight: 21, marginBottom: 2 },
  option: {
    minHeight: 44,
    paddingHorizontal: 14,
    paddingVertical: 8,
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.brandSoft,
  },
  optionText: { fontFamily: fonts.bodyMedium, fontSize: 14, color: colors.brand },
  asked: { fontSize: 13, color: colors.textTertiary },
});
