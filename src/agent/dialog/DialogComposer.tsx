/*
 * Connects the shared message composer to an agent dialog. Text and quote live in the draft that
 * comes in through writing, and a send passes them to the engine as a question. While the engine
 * is thinking, the input is locked and the stop action takes over. A quote in the draft appears
 * above the input with a button that clears it.
 */
import { Pressable, StyleSheet } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { Composer } from '@/composer/Composer';
import { useMessageDraft } from '@/composer/message/messageDraft';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { CloseIcon } from '@/ui/icons/icons';
import { COMPOSER_SCREEN_OFFSET } from '@/ui/screen/layoutOffsets';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { assignmentShortTitle } from '../labels/assignmentLabels';
import type { DialogEngine } from './engine/dialogEngine';
import type { useDialogDraft } from './useDialogDraft';

type Props = {
  /**
   * Typed from the hook's own return value, so a change there shows up here at compile time.
   */
  writing: ReturnType<typeof useDialogDraft>;
  engine: DialogEngine;
  active: boolean;
  thinking: boolean;
  /**
   * Locks the input for reasons other than thinking; this one doesn't bring up the stop action.
   */
  unavailable: boolean;
  /**
   * Changes the placeholder alone: a thread names its assignment, a plain dialog gets the general
   * text.
   */
  assignment: Assignment | null;
  onHeight: (height: number) => void;
};

export function DialogComposer(props: Props) {
  const { writing, engine, active, thinking, unavailable, assignment, onHeight } = props;
  const { draft, focusRequest } = writing;
  const t = useT();
  const { quote } = useMessageDraft(draft);

  // A send with no text and no attachments yields false and never reaches the engine, so a quote
  // alone can't be sent. One attachment without text is enough. Only the quote's text is passed
  // on.
  return (
    <Composer
      tone="white"
      bottomOffset={COMPOSER_SCREEN_OFFSET}
      active={active}
      placeholder={
        assignment
          ? t('agent.asgThreadPlaceholder', { title: assignmentShortTitle(assignment) })
          : t('agent.composerPlaceholder')
      }
      busyPlaceholder={t('agent.inputThinking')}
      thinking={thinking}
      disabled={thinking || unavailable}
      draft={draft}
      focusRequest={focusRequest}
      focusOnNative
      onSend={(text, attachments, quoted) =>
        (text !== '' || attachments.length > 0) && engine.ask(text, attachments, quoted?.text)
      }
      onStop={thinking ? engine.stop : undefined}
      onHeight={onHeight}
      accessory={
        quote && (
          <Private style={styles.quote}>
            <AppText numberOfLines={2} style={styles.quoted}>
              {quote.text}
            </AppText>
            <Pressable
              role="button"
              aria-label={t('chat.clearQuote')}
              hitSlop={12}
              onPress={() => {
                tap();
                draft.setQuote(null);
              }}
            >
              <CloseIcon size={18} color={colors.textTertiary} />
            </Pressable>
          </Private>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  quote: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginBottom: 8,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: colors.brandSoft,
  },
  quoted: { flex: 1, fontSize: 14, lineHeight: 19, color: colors.textSecondary },
});
