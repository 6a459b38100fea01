/*
 * Shows the user's own message as a tinted bubble on the right, at most 85% wide, with its text
 * inside `Private` and open to quoting. The bubble's `gap` parts the text from the quote link that
 * a selection brings up.
 */
import { StyleSheet } from 'react-native';
import { Private } from '@/ui/feedback/Private';
import { colors } from '@/ui/tokens/colors';
import { QuotableText } from './QuotableText';

type Props = { children: string; onQuote?: (fragment: string) => void };

export function UserBubble({ children, onQuote }: Props) {
  return (
    <Private style={styles.bubble}>
      <QuotableText onQuote={onQuote}>{children}</QuotableText>
    </Private>
  );
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'flex-end',
    maxWidth: '85%',
    gap: 8,
    paddingHorizontal: 15,
    paddingVertical: 11,
    borderRadius: 20,
    borderTopRightRadius: 6,
    // The page is nearly the same tint.
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#D9DEFB',
    backgroundColor: colors.brandSoft,
  },
});
