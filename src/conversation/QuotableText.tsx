/*
 * Offers two ways to quote: the text's own ask action calls `onQuote` directly, while a reported
 * selection is kept in `fragment` and brings up the link below. Without `onQuote` neither is wired
 * up.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { QuoteLink } from './QuoteLink';

type Props = { children: ReactNode; onQuote?: (fragment: string) => void };

/** Selectable message text. With `onQuote`, a selection can be asked about. */
export function QuotableText({ children, onQuote }: Props) {
  const [fragment, setFragment] = useState('');
  return (
    <>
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
            // Takes the link away, so one selection isn't sent twice.
            setFragment('');
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ text: { lineHeight: 22 } });
