import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { AnswerFeedback } from '@/api/assistant/chat';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetTextInput } from '@/ui/sheet/sheetContent';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { ReasonChips } from './ReasonChips';
import type { Rating } from './reasons';

export type FeedbackTarget = {
  messageId: string;
  conversationId: string;
  rating: Rating;
  /** What is stored on the answer now. */
  feedback?: AnswerFeedback | null;
};

type Props = {
  target: FeedbackTarget | null;
  onClose: () => void;
  /** Rejects when the service didn't store it. */
  onSave: (messageId: string, feedback: AnswerFeedback) => Promise<unknown>;
};

export function AnswerFeedbackSheet({ target, onClose, onSave }: Props) {
  const t = useT();
  // Outlives `target`, so that the sheet doesn't change while it slides away.
  const [shown, setShown] = useState(target);
  const [saving, setSaving] = useState(false);
  if (target && target !== shown) setShown(target);
  const opening = useOpeningKey(target !== null, `${target?.messageId}/${target?.rating}`);
  const liked = shown?.rating !== 'down';

  async function save(feedback: AnswerFeedback) {
    if (!target || saving) return false;
    setSaving(true);
    const { ok } = await saveWithFeedback(() => onSave(target.messageId, feedback), {
      saved: t(liked ? 'chat.likeThanks' : 'chat.dislikeThanks'),
      placement: 'bar',
    });
    setSaving(false);
    if (ok) onClose();
    return ok;
  }

  return (
    <Sheet
      name="chat_feedback"
      visible={target !== null}
      title={t(liked ? 'chat.likeTitle' : 'chat.dislikeTitle')}
      dirty={saving}
      onClose={onClose}
    >
      {shown && <FeedbackForm key={opening} target={shown} saving={saving} onSave={save} />}
    </Sheet>
  );
}

type FormProps = {
  target: FeedbackTarget;
  saving: boolean;
  onSave: (feedback: AnswerFeedback) => Promise<boolean>;
};

function FeedbackForm({ target, saving, onSave }: FormProps) {
  const t = useT();
  const { messageId, rating, feedback: stored } = target;
  const [form, setForm, settle] = useKeptInput(`feedback/${messageId}/${rating}`, {
    reason: stored?.rating === rating ? stored.reason : null,
    comment: stored?.comment ?? '',
  });

  return (
    <>
      <ReasonChips
        rating={rating}
        chosen={[form.reason]}
        onPress={(reason) => setForm({ ...form, reason })}
      />
      <SheetTextInput
        multiline
        maxLength={2000}
        value={form.comment}
        onChangeText={(comment) => setForm({ ...form, comment })}
        aria-label={t('chat.feedbackComment')}
        placeholder={t('chat.feedbackComment')}
        placeholderTextColor={colors.textTertiary}
        style={styles.comment}
      />
      <Button
        label={t('common.save')}
        haptic={false}
        disabled={saving}
        onPress={() => onSave({ rating, ...form }).then(settle)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  comment: {
    minHeight: 92,
    maxHeight: 160,
    marginBottom: 16,
    padding: 14,
    borderRadius: 14,
    backgroundColor: colors.bg,
    fontFamily: fonts.body,
    fontSize: 16,
    color: colors.text,
    textAlignVertical: 'top',
  },
});
