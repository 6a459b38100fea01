import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { Assignment } from '../../api/agent/assignment';
import type { ComposerAttachment } from '../../composer/attachments/attachment';
import { Composer } from '../../composer/Composer';
import { useDraft } from '../../composer/useDraft';
import { useT } from '../../i18n/translate';
import type { RouteParams } from '../../lib/routes';
import type { ChatTenant } from '../../session/chatTenant';
import { orgGuard } from '../../session/orgGuard';
import { Private } from '../../ui/feedback/Private';
import { CloseIcon } from '../../ui/icons/icons';
import { COMPOSER_SCREEN_OFFSET } from '../../ui/screen/layoutOffsets';
import { AppText } from '../../ui/text/AppText';
import { colors } from '../../ui/tokens/colors';
import { tap } from '../../ui/tokens/haptics';
import { assignmentShortTitle } from '../labels/assignmentLabels';
import { useUnsentQuestions } from '../stores/unsentQuestions';
import type { DialogEngine } from './engine/dialogEngine';

/** What the rest of the screen puts into the composer. */
export function useDialogDraft({
  draft,
  dialogId,
  assignmentId,
  question,
  attachments,
  resume,
}: RouteParams['agent-dialog']) {
  const isBlank = !(dialogId || assignmentId || question || attachments?.length || resume);
  const [prefill, setPrefill] = useState(draft ? { text: draft } : null);
  const [focusRequest, setFocusRequest] = useState(draft || isBlank ? 1 : 0);
  const [quote, setQuote] = useState<string | null>(null);
  const focus = () => setFocusRequest((count) => count + 1);
  return {
    prefill,
    focusRequest,
    quote,
    clearQuote: () => setQuote(null),
    setQuote(fragment: string) {
      setQuote(fragment.trim() || null);
      focus();
    },
    compose(text: string) {
      setPrefill({ text });
      focus();
    },
  };
}

type Props = {
  tenant: ChatTenant;
  dialogId: string | undefined;
  draft: ReturnType<typeof useDialogDraft>;
  engine: DialogEngine;
  active: boolean;
  thinking: boolean;
  unavailable: boolean;
  assignment: Assignment | null;
  onHeight: (height: number) => void;
};

export function DialogComposer({
  tenant,
  dialogId,
  draft,
  engine,
  active,
  thinking,
  unavailable,
  assignment,
  onHeight,
}: Props) {
  const t = useT();
  const { quote, clearQuote } = draft;
  const [typed, setTyped] = useDraft({ prefill: draft.prefill });
  const unsent = useUnsentQuestions(tenant, dialogId ?? null, (text) =>
    draft.compose(`${typed}\n${text}`.trim()),
  );

  // An organisation switch closes the screen without asking.
  const keepTyped = useEffectEvent(() => {
    if (typed.trim()) engine.keepDraft(typed);
  });
  useEffect(() => {
    const isSameOrg = orgGuard();
    return () => {
      if (!isSameOrg()) keepTyped();
    };
  }, []);

  function send(text: string, attachments: ComposerAttachment[]) {
    const accepted =
      (text !== '' || attachments.length > 0) && engine.ask(text, attachments, quote);
    if (accepted) clearQuote();
    return accepted;
  }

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
      draftText={typed}
      onDraftChange={setTyped}
      attachmentSource={dialogId ? unsent : undefined}
      focusRequest={draft.focusRequest}
      focusOnNative
      onSend={send}
      onStop={thinking ? engine.stop : undefined}
      onHeight={onHeight}
      accessory={
        quote && (
          <Private style={styles.quote}>
            <AppText numberOfLines={2} style={styles.quoted}>
              {quote}
            </AppText>
            <Pressable
              role="button"
              aria-label={t('chat.clearQuote')}
              hitSlop={12}
              onPress={() => {
                tap();
                clearQuote();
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
