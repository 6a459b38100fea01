/*
 * Shows the user's message in a bubble and, when `onQuote` is given, lets a selected part of it be
 * quoted. Selecting text stores it in `fragment`, which brings up the link that hands it on.
 * Without `onQuote` the selection is not tracked and no link appears.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Private } from '../../ui/feedback/Private';
import { AppText } from '../../ui/text/AppText';
import { colors } from '../../ui/tokens/colors';
import { QuoteLink } from './QuoteLink';

type Props = { children: string; onQuote?: (fragment: string) => void };

export function UserBubble({ children, onQuote }: Props) {
  const [fragment, setFragment] = useState('');
  return (
    <Private style={styles.bubble}>
      <AppText
        selectable
        onSelectFragment={onQuote && setFragment}
        onAskFragment={onQuote}
        style={styles.text}
      >
        {children}
      </AppText>
      {onQuote && fragment !== '' && (
        <QuoteLink
          onPress={() => {
            onQuote(fragment);
            // Hides the link again, so the same fragment isn't offered twice.
            setFragment('');
          }}
        />
      )}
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
  text: { lineHeight: 22 },
});
