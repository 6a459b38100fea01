/*
 * Renders the newest exchange of the widget chat: the user's message stays on top, and the phase
 * picks the block under it, be it a confirmation card, the running plan, a failure text or the
 * answer. The phase checks exclude one another, so a phase change swaps the block while the
 * message remains mounted. What is shown comes from the chat state, and the engine is called only
 * from the two buttons of the confirmation card.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { AgentPlan } from '@/conversation/progress/AgentPlan';
import { planSteps } from '@/conversation/progress/planSteps';
import { useT } from '@/i18n/translate';
import { useMe } from '@/session/me';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase, radii } from '@/ui/tokens/shape';
import { listGroupTitle } from '@/ui/tokens/textStyles';
import type { WidgetChatEngine } from '../widgetJob/widgetChatEngine';
import type { WidgetChatState } from '../widgetJob/widgetChatState';
import { TURN_FADE, VersionSaved } from './chatCards';
import { AiResponse, EditorUserMessage } from './turns';

/**
 * isNew picks the plan's title, and dashboard is only quoted in the confirmation text.
 */
type Props = {
  state: WidgetChatState;
  engine: WidgetChatEngine;
  isNew: boolean;
  dashboard: string;
};

/** The latest request and what has become of it. */
export function CurrentTurn({ state, engine, isNew, dashboard }: Props) {
  const t = useT();
  // A blank name, even one made of spaces, falls back to the email because of the trim.
  const me = useMe();
  // review is optional. Its two surface rows appear only in the surface_review and parity stages
  // of the thinking phase, and each row gets its status and message by spreading its target.
  const { phase, request, steps, review } = state;
  // planSteps gets the index of the last step along with the list: with 4 steps that is 3, with
  // none it is -1. The saved version's number is the length of the list, so 5 versions give 5; the
  // list must already hold the new version when the phase turns to answered.
  return (
    <>
      <EditorUserMessage
        text={request}
        authorName={me.name.trim() || me.email.trim()}
        authorAvatarUrl={me.avatarUrl}
        requestedAt={state.requestedAt}
      />
      {phase === 'confirming' && (
        <Animated.View entering={TURN_FADE} style={styles.card}>
          <AppText style={listGroupTitle}>{t('editor.createConfirmTitle')}</AppText>
          <Private>
            <AppText>{t('editor.createConfirmText', { request, dashboard })}</AppText>
          </Private>
          <Button label={t('editor.createConfirmAction')} onPress={() => void engine.confirm()} />
          <Button variant="ghost" label={t('editor.createRefineAction')} onPress={engine.refine} />
        </Animated.View>
      )}
      {phase === 'thinking' && (
        <>
          <AgentPlan
            title={t(isNew ? 'editor.creatingWidgetTitle' : 'editor.editingTitle')}
            steps={planSteps(steps, steps.length - 1)}
          />
          {(review?.phase === 'surface_review' || review?.phase === 'parity') && (
            <View style={styles.card}>
              <ReviewRow name={t('editor.surfaceScopeMobile')} {...review.targets.mobile} />
              <ReviewRow name={t('editor.surfaceScopeDesktop')} {...review.targets.desktop} />
            </View>
          )}
          <AppText variant="caption">{t('editor.serverJobContinues')}</AppText>
        </>
      )}
      {phase === 'error' && (
        <Animated.View role="alert" aria-live="polite" entering={TURN_FADE} style={styles.failure}>
          <AppText style={styles.failureText}>{state.failure}</AppText>
        </Animated.View>
      )}
      {phase === 'answered' && (
        <Animated.View entering={TURN_FADE} style={styles.answer}>
          <AiResponse
            text={state.answer}
            notice={state.notice}
            respondedAt={state.respondedAt}
            durationMs={state.durationMs}
          />
          <VersionSaved v={state.versions.length} />
        </Animated.View>
      )}
    </>
  );
}

/**
 * One surface's line in the review. Skipped gets the same check mark as accepted, since neither
 * leaves work to wait for; a status that has not arrived yet shows the spinner.
 */
function ReviewRow({
  name,
  status,
  message,
}: {
  name: string;
  /**
   * Also serves as the caption when there is no message.
   */
  status?: string;
  message?: string | null;
}) {
  const t = useT();
  // A failure replaces the row's own message with a general text and lifts the one-line limit, so
  // the whole text can wrap. Other messages are cut to one line, which keeps the row from growing
  // as they change.
  const failed = status === 'failed';
  return (
    <View style={styles.review}>
      {status === 'accepted' || status === 'skipped' ? (
        <CheckIcon size={20} color={colors.ok} />
      ) : (
        <RainbowSpinner size={20} />
      )}
      <View style={styles.reviewTexts}>
        <AppText style={styles.reviewName}>{name}</AppText>
        <AppText variant="caption" numberOfLines={failed ? undefined : 1}>
          {failed ? t('common.unexpectedError') : message || status}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, gap: 10, padding: 16 },
  answer: { gap: 12 },
  failure: { padding: 14, borderRadius: radii.control, backgroundColor: colors.badSoft },
  failureText: { fontSize: 14, lineHeight: 20, color: colors.bad },
  review: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  reviewTexts: { flex: 1 },
  reviewName: { fontFamily: fonts.bodySemi, fontSize: 14 },
});
