import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { Assignment } from '../../api/agent/assignment';
import { Composer } from '../../composer/Composer';
import { createMessageDraft, useMessageDraft } from '../../composer/message/messageDraft';
import { EMPTY_MESSAGE } from '../../composer/message/outgoingMessage';
import { useT } from '../../i18n/translate';
import type { RouteParams } from '../../lib/routes';
import { sessionGuard } from '../../lib/state/sessionReset';
import type { ChatTenant } from '../../session/chatTenant';
import { Private } from '../../ui/feedback/Private';
import { CloseIcon } from '../../ui/icons/icons';
import { COMPOSER_SCREEN_OFFSET } from '../../ui/screen/layoutOffsets';
import { AppText } from '../../ui/text/AppText';
import { colors } from '../../ui/tokens/colors';
import { tap } from '../../ui/tokens/haptics';
import { assignmentShortTitle } from '../labels/assignmentLabels';
import { agentDraft, useRestoredDrafts } from '../stores/agentDrafts';
import type { DialogEngine } from './engine/dialogEngine';

/** The message being written in this dialog, and what the rest of the screen puts into it. */
export function useDialogDraft(
  tenant: ChatTenant,
  params: RouteParams['agent-dialog'],
  dialogId = params.dialogId,
) {
  useRestoredDrafts(tenant);
  const { assignmentId, question, attachments, resume } = params;
  const isBlank = !(dialogId || assignmentId || question || attachments?.length || resume);
  const [newDialogDraft] = useState(() => suggestedDraft(params.draft));
  const draft = dialogId ? agentDraft(tenant, dialogId) : newDialogDraft;
  const [focusRequest, setFocusRequest] = useState(params.draft || isBlank ? 1 : 0);
  const focus = () => setFocusRequest((count) => count + 1);

  // Nobody could open this dialog again, so the home's composer gets what was written in it.
  const keepWritten = useEffectEvent(() => {
    if (!dialogId && draft.hasOwnWords()) agentDraft(tenant, null).giveBack(draft.get());
  });
  const [isSameSession] = useState(sessionGuard);
  useEffect(() => () => void (isSameSession() && keepWritten()), [isSameSession]);

  // Written after the dialog could not be created, and before a retry did that.
  const moveWritten = useEffectEvent(() => {
    const written = newDialogDraft.get();
    draft.giveBack(written);
    newDialogDraft.accept(written);
  });
  useEffect(() => {
    if (dialogId) moveWritten();
  }, [dialogId]);

  return {
    draft,
    focusRequest,
    setQuote(fragment: string) {
      const text = fragment.trim();
      draft.setQuote(text ? { text } : null);
      focus();
    },
    compose(text: string) {
      draft.suggest(text);
      focus();
    },
    /** For a text that could not be sent from elsewhere on the screen. */
    giveBack(text: string) {
      draft.giveBack({ ...EMPTY_MESSAGE, text });
      focus();
    },
  };
}

function suggestedDraft(text = '') {
  const draft = createMessageDraft();
  draft.suggest(text);
  return draft;
}

type Props = {
  writing: ReturnType<typeof useDialogDraft>;
  engine: DialogEngine;
  active: boolean;
  thinking: boolean;
  unavailable: boolean;
  assignment: Assignment | null;
  onHeight: (height: number) => void;
};

export function DialogComposer(props: Props) {
  const { writing, engine, active, thinking, unavailable, assignment, onHeight } = props;
  const { draft, focusRequest } = writing;
  const t = useT();
  const { quote } = useMessageDraft(draft);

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
