/*
 * Shows a running job: a progress card fed from the mode and the job, with captions below it. The
 * count of prepared items and the job's summary belong to the building mode alone, and the summary
 * also waits until a newly created widget is done.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { EditorProgressCard } from '../cards/EditorProgressCard';
import { isBuilt, isChanged, progressCardProps } from '../cards/jobProgress';
import { TASK_CARD_LAYOUT } from '../cards/TaskCard';
import type { ChangeChat } from '../changeChat/useDashboardChangeChat';

/** The running job's progress card and its captions. */
export function PlanBlock({
  chat,
  onToggle,
}: {
  chat: ChangeChat;
  onToggle: (open: boolean) => void;
}) {
  const t = useT();
  const { job, mode } = chat;
  const building = mode === 'building';
  const changed = job?.items.filter(isChanged) ?? [];
  // With five items, four of them changed and three of those built, this is { ready: 3, total: 4
  // }. Without a job it is 0 of 0.
  const prepared = { ready: changed.filter(isBuilt).length, total: changed.length };
  const hasNewWidget = changed.some(
    ({ action, status }) => action === 'create' && status === 'done',
  );
  // The key includes the mode, so a new job or phase mounts a fresh card instead of keeping the
  // old one's state.
  return (
    <>
      <EditorProgressCard
        key={`${job?.id}:${mode}`}
        {...progressCardProps(mode, chat.isQuestion, job, t)}
        prepared={building ? prepared : undefined}
        onToggle={onToggle}
      />
      <Animated.View layout={TASK_CARD_LAYOUT} style={styles.captions}>
        <AppText variant="caption">{t('editor.chatBackground')}</AppText>
        {building && hasNewWidget && (
          <Private>
            <AppText variant="caption">{job?.summary}</AppText>
          </Private>
        )}
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({ captions: { gap: 6, marginTop: 10, paddingHorizontal: 4 } });
