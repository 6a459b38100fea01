/*
 * Lists suggested next messages, each a button that passes its text to `onAsk`. An offer becomes a
 * full-width card with a bell and a title, and any other suggestion a small chip. Rows appear in
 * the order given, so sorting is up to the caller; `answerFollowups` builds a list of this type
 * with the offers in front.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { FollowupRow } from '@/conversation/FollowupRow';
import { useT } from '@/i18n/translate';
import { BellIcon, ChevronRightIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { chevronColor, colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { rowCard } from '@/ui/tokens/shape';
import type { Suggestion } from './text/answerParts';

const BELL = '#F2A516';

type Props = {
  /**
   * Texts must differ from one another, since each is the React key of its row.
   */
  suggestions: readonly Suggestion[];
  /**
   * Blocks and dims all rows together.
   */
  disabled: boolean;
  onAsk: (text: string) => void;
};

export function Followups({ suggestions, disabled, onAsk }: Props) {
  const title = useT()('agent.offerTitle');
  // This return has to stay below the hook, so that the hooks run in the same order when the list
  // becomes empty or fills up.
  if (suggestions.length === 0) return null;
  return (
    <FollowupRow column testID="agent-followups">
      {suggestions.map(({ text, offer }) => (
        <Pressable
          key={text}
          role="button"
          aria-label={offer ? `${title}. ${text}` : text}
          disabled={disabled}
          style={({ pressed }) => [
            offer ? styles.offer : styles.chip,
            (pressed || disabled) && styles.dimmed,
          ]}
          onPress={() => {
            tap();
            // Only the suggestion's own text is sent; the title is for the screen and the
            // accessible label.
            onAsk(text);
          }}
        >
          {offer ? (
            <>
              <BellIcon size={20} color={BELL} />
              <View style={styles.texts}>
                <AppText style={styles.title}>{title}</AppText>
                <AppText style={styles.offered}>{text}</AppText>
              </View>
              <ChevronRightIcon size={16} color={chevronColor} />
            </>
          ) : (
            <AppText style={styles.question}>{text}</AppText>
          )}
        </Pressable>
      ))}
    </FollowupRow>
  );
}

const styles = StyleSheet.create({
  offer: { ...rowCard, alignSelf: 'stretch', alignItems: 'center', paddingHorizontal: 16 },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.bodySemi },
  offered: { fontSize: 14, lineHeight: 19, color: colors.textSecondary },
  chip: {
    maxWidth: '100%',
    paddingVertical: 9,
    paddingHorizontal: 14,
    borderRadius: 19,
    backgroundColor: colors.brandSoft,
  },
  question: { fontFamily: fonts.bodyMedium, fontSize: 14, lineHeight: 19, color: colors.brand },
  dimmed: { opacity: 0.65 },
});
