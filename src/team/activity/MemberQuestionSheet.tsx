/*
 * Shows one question a member asked the AI, with its answer, in a sheet. The parent controls it
 * through messageId: an id makes the sheet visible and names what to load, null hides it. The
 * loaded question goes to QuestionBody, and until there is one a LoadCard shows progress or
 * failure with a retry.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { activity, type MemberQuestion } from '@/api/organisation/activity';
import { chatDayLabel, fmtTime24 } from '@/i18n/dates';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useLoad } from '@/lib/async/useLoad';
import { Private } from '@/ui/feedback/Private';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { Markdown } from '@/ui/markdown/Markdown';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { LoadCard } from '../kit/LoadCard';

type Props = { orgId: string; userId: string; messageId: string | null; onClose: () => void };

/** One of the member's questions to the AI, with its answer. */
export function MemberQuestionSheet({ orgId, userId, messageId, onClose }: Props) {
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  // The key joins all three ids, so a change of organisation, member or message gives a different
  // key; without a message it is null. The fallback to an empty string is there for the
  // parameter's type, as no key is formed for a null id.
  const { status, data, retry } = useLoad(messageId && `${orgId}:${userId}:${messageId}`, () =>
    activity.question(orgId, userId, messageId ?? ''),
  );
  // Data is tested before status, so a question that is present is shown whatever the status says.
  // The bottom padding adds 24 to the safe area: an inset of 34 gives 58, which lets the last
  // lines scroll clear of the screen's edge.
  return (
    <Sheet
      card
      contentPanning
      visible={messageId !== null}
      title={t('act.q.title')}
      backgroundColor={colors.bg}
      onClose={onClose}
    >
      <SheetScroll
        // It holds only text, which a keyboard could not scroll otherwise.
        tabIndex={0}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      >
        {data ? (
          <QuestionBody data={data} />
        ) : (
          <LoadCard status={status} loading="act.loading" failed="act.q.failed" onRetry={retry} />
        )}
      </SheetScroll>
    </Sheet>
  );
}

/**
 * Mounted only when data exists, so it needs no check for a missing question. The question is
 * drawn as plain text and the answer as Markdown; an empty or missing answer gets a caption
 * instead of a blank card.
 */
function QuestionBody({ data }: { data: MemberQuestion }) {
  const t = useT();
  // An empty day label drops the time along with the day, while the conversation title stays.
  const day = useLocalized(chatDayLabel)(data.asked_at);
  return (
    <Private>
      <View style={styles.origin}>
        {day ? <AppText variant="caption">{`${day}, ${fmtTime24(data.asked_at)}`}</AppText> : null}
        <AppText variant="caption">{data.conversation_title}</AppText>
      </View>
      <GroupLabel>{t('act.q.question')}</GroupLabel>
      <View style={styles.card}>
        <AppText selectable>{data.question}</AppText>
      </View>
      <GroupLabel>{t('act.q.answer')}</GroupLabel>
      <View style={styles.card}>
        {data.answer ? (
          <Markdown>{data.answer}</Markdown>
        ) : (
          <AppText variant="caption">{t('act.q.noAnswer')}</AppText>
        )}
      </View>
    </Private>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16 },
  origin: { marginTop: 14, marginLeft: 4, gap: 2 },
  card: { ...cardBase, padding: 14 },
});
