/*
 * Shows a question with its files and, if it was stopped, a caption with an optional button to go
 * on. That button sends the same question again through the retry action, built from what the item
 * still holds.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { OnlyYouNote } from '../../assignment/cards/OnlyYouNote';
import { AgentPill } from '../../kit/AgentPill';
import type { DialogState } from '../engine/dialogCore';
import type { QuestionItem } from '../engine/dialogItems';
import { AgentQuestion } from './AgentQuestion';
import type { RowActions } from './useRowActions';

type Props = {
  item: QuestionItem;
  /**
   * Set for the last row while nothing is being answered; the stopped caption itself shows without
   * it.
   */
  canContinue: boolean;
  fileIds: DialogState['fileIds'] | undefined;
  actions: RowActions;
};

export function QuestionRow({ item, canContinue, fileIds, actions }: Props) {
  const t = useT();
  const { files } = actions;

  // Turns an attachment path into a source to load. The result is null when the path has no file
  // id yet or when the dialog has no id to build a URL from.
  function remoteFile(path: string) {
    const id = fileIds?.[path];
    const url = id && files.fileUrl(id);
    return url ? { url, key: files.fileKey(id) } : null;
  }

  // Passes the item's own key along, so the request stays tied to this question. A question
  // without attachments sends undefined for paths, not an empty list.
  function askAgain() {
    const { text, local, attachments, quote, key } = item;
    const paths = attachments.length > 0 ? attachments.map(({ path }) => path) : undefined;
    actions.onRetry({ question: text, attachments: local, paths, quote, questionKey: key });
  }

  return (
    <View style={styles.row}>
      <AgentQuestion item={item} remoteFile={remoteFile} onOpenImage={actions.onOpenImage} />
      <OnlyYouNote dialogId={actions.dialogId} style={styles.note} />
      {item.stopped && (
        <View style={styles.stopped}>
          <AppText variant="caption">{t('agent.stopped')}</AppText>
          {canContinue && (
            <AgentPill kind="primary" size="sm" label={t('agent.asgResume')} onPress={askAgain} />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-end', gap: 6 },
  note: { marginTop: -1 },
  stopped: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
