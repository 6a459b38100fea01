import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ChatFeedback } from '../../api/assistant/chat';
import { useT } from '../../i18n/translate';
import { Button } from '../../ui/controls/Button';
import { saveWithFeedback } from '../../ui/feedback/saveFeedback';
import { Sheet } from '../../ui/sheet/Sheet';
import { SheetTextInput } from '../../ui/sheet/sheetContent';
import { colors } from '../../ui/tokens/colors';
import { fonts } from '../../ui/tokens/fonts';
import { ReasonChips } from './ReasonChips';
import type { Rating } from './reasons';

export type FeedbackTarget = {
  messageId: string;
  conversationId: string;
  rating: Rating;
  /** What is stored on the answer now. */
  feedback?: ChatFeedback | null;
};

type Props = {
  /** Keep its identity: a new object resets the form. */
  target: FeedbackTarget | null;
  onClose: () => void;
  /** Rejects when the service didn't store it. */
  onSave: (messageId: string, feedback: ChatFeedback) => Promise<unknown>;
};

export function AnswerFeedbackSheet({ target, onClose, onSave }: Props) {
  const t = useT();
  // Outlives `target`, so that the sheet doesn't change while it slides away.
  const [form, setForm] = useState(() => formFor(target));
  const [saving, setSaving] = useState(false);
  if (target && target !== form.target) setForm(formFor(target));
  const { rating, reason, comment } = form;

  async function save() {
    if (!target || saving) return;
    setSaving(true);
    const { ok } = await saveWithFeedback(
      () => onSave(target.messageId, { rating, reason, comment }),
      { saved: t(rating === 'up' ? 'chat.likeThanks' : 'chat.dislikeThanks'), placement: 'bar' },
    );
    setSaving(false);
    if (ok) onClose();
  }

  return (
    <Sheet
      name="chat_feedback"
      visible={target !== null}
      title={t(rating === 'up' ? 'chat.likeTitle' : 'chat.dislikeTitle')}
      dirty={saving}
      onClose={onClose}
    >
      <ReasonChips
        rating={rating}
        chosen={[reason]}
        onPress={(code) => setForm({ ...form, reason: code })}
      />
      <SheetTextInput
        multiline
        maxLength={2000}
        value={comment}
        onChangeText={(text) => setForm({ ...form, comment: text })}
        aria-label={t('chat.feedbackComment')}
        placeholder={t('chat.feedbackComment')}
        placeholderTextColor={colors.textTertiary}
        style={styles.comment}
      />
      <Button label={t('common.save')} haptic={false} disabled={saving} onPress={save} />
    </Sheet>
  );
}

function formFor(target: FeedbackTarget | null) {
  const rating = target?.rating ?? 'up';
  const stored = target?.feedback;
  const reason = stored?.rating === rating ? stored.reason : null;
  return { target, rating, reason, comment: stored?.comment ?? '' };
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
