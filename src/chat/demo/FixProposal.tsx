/*
 * Shows the proposed correction as quotable text with two buttons, for figures that now match and
 * for those still wrong. It keeps no state: both buttons report through `onResolve` and stay until
 * the parent passes `resolved` as true.
 */
import { StyleSheet, View } from 'react-native';
import { QuotableText } from '@/conversation/QuotableText';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { VERIFY_FIX_PROPOSAL } from './demoTexts';

/**
 * `matches` is true only for the first button. `createDemoFlow` marks the fix resolved for either
 * answer, so the choice can be made once.
 */
type Props = {
  resolved: boolean;
  onResolve: (matches: boolean) => void;
  onQuote: (fragment: string) => void;
};

export function FixProposal({ resolved, onResolve, onQuote }: Props) {
  const t = useT();
  return (
    <View style={styles.stack}>
      <QuotableText onQuote={onQuote}>{VERIFY_FIX_PROPOSAL}</QuotableText>
      {!resolved && (
        <View style={styles.buttons}>
          <Button
            label={t('chat.nowMatches')}
            haptic={false}
            onPress={() => onResolve(true)}
            style={styles.half}
          />
          <Button
            variant="ghost"
            label={t('chat.stillWrong')}
            haptic={false}
            onPress={() => onResolve(false)}
            style={styles.half}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { gap: 12 },
  buttons: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
});
