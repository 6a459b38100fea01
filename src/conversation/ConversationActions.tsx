/*
 * Shows a conversation's title in a scrolling sheet and, below it, the page that `page` picks. The
 * rename page keeps a draft, sends it through `source.update` and hands the result to `onUpdated`;
 * the files page loads `source.files()` and leaves the look of each file to `renderFile`. A rename
 * isn't cancelled when the sheet closes, so its outcome is routed by guards taken when it was
 * sent.
 */
import { Fragment, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { failureMessage } from '@/api/errors';
import { useT } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { sessionGuard } from '@/lib/state/sessionReset';
import { orgGuard } from '@/session/orgGuard';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { notifySaved, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { SheetScroll, SheetTextInput } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { failure } from '@/ui/tokens/haptics';

export type ConversationSource<Updated, File> = {
  update(patch: { title: string } | { pinned: boolean }): Promise<Updated>;
  files(): Promise<File[]>;
};

type Props<Updated, File> = {
  conversation: { id: string; title: string };
  page: 'rename' | 'files';
  source: ConversationSource<Updated, File>;
  onUpdated: (updated: Updated) => void;
  renderFile: (file: File) => ReactNode;
};

/** The rename or files page of a conversation, for a tall sheet. */
export function ConversationActions<Updated, File extends { id: string }>(
  props: Props<Updated, File>,
) {
  return (
    <SheetScroll contentContainerStyle={styles.page}>
      <Private>
        <AppText variant="bodyMedium">{props.conversation.title}</AppText>
      </Private>
      {props.page === 'rename' ? <RenamePage {...props} /> : <FilesPage {...props} />}
    </SheetScroll>
  );
}

function RenamePage<Updated, File>({ conversation, source, onUpdated }: Props<Updated, File>) {
  const t = useT();
  // The key holds the id, so a draft for one conversation doesn't turn up in another.
  const [text, setText, settle] = useKeptInput(`chatName/${conversation.id}`, conversation.title);
  const [status, setStatus] = useState<'idle' | 'saving' | 'failed'>('idle');
  // Shown only while `status` is 'failed', so an old reason needn't be cleared when a new try
  // starts.
  const [reason, setReason] = useState('');
  const isMounted = useMountGuard();
  // Spaces alone don't count: "  " trims to '' and can't be saved, while " Sales " is sent as
  // "Sales".
  const title = text.trim();
  const canSave = status !== 'saving' && title !== '';

  function save() {
    // The keyboard's done key calls this too, and the button's `disabled` doesn't stop that key.
    if (!canSave) return;
    setStatus('saving');
    // Both guards are taken before the request, so they compare with the session and organisation
    // that sent it, not with those in place when the answer comes.
    const isSameSession = sessionGuard();
    const isSameOrg = orgGuard();
    source.update({ title }).then(
      (updated) => {
        // The notice doesn't depend on the page being mounted: a rename that ends after the sheet
        // has closed is still confirmed.
        if (isSameOrg()) notifySaved(t('chat.conversationSaved'));
        settle(true);
        setStatus('idle');
        if (isMounted()) onUpdated(updated);
      },
      (error: unknown) => {
        settle(false);
        // On screen, the text under the button gives the reason. Once the page is gone a notice
        // has to do it, and only for the session that asked.
        if (isMounted()) failure();
        else if (isSameSession()) notifySaveFailed(error);
        setReason(failureMessage(error));
        setStatus('failed');
      },
    );
  }

  return (
    <>
      <SheetTextInput
        autoFocus
        selectTextOnFocus
        maxLength={80}
        aria-label={t('chat.conversationName')}
        value={text}
        onChangeText={setText}
        returnKeyType="done"
        onSubmitEditing={save}
        style={styles.field}
      />
      <Button label={t('common.save')} haptic={false} disabled={!canSave} onPress={save} />
      {status === 'failed' && <FailureText text={reason} />}
    </>
  );
}

function FilesPage<Updated, File extends { id: string }>(props: Props<Updated, File>) {
  const t = useT();
  const files = useLoad(props.conversation.id, () => props.source.files());
  if (files.status === 'loading') {
    return (
      <RainbowSpinner size={22} accessibilityLabel={t('common.loading')} style={styles.spinner} />
    );
  }
  if (files.status === 'error') {
    return (
      <>
        <FailureText text={t('common.unexpectedError')} />
        <Button variant="ghost" label={t('chat.retry')} onPress={files.retry} />
      </>
    );
  }
  if (files.data.length === 0) return <AppText variant="caption">{t('chat.noFiles')}</AppText>;
  // The fragment carries the key, so `renderFile` needn't set one.
  return files.data.map((file) => <Fragment key={file.id}>{props.renderFile(file)}</Fragment>);
}

function FailureText({ text }: { text: string }) {
  return (
    <AppText role="alert" variant="caption">
      {text}
    </AppText>
  );
}

const styles = StyleSheet.create({
  page: { gap: 14, padding: 20, paddingBottom: 40 },
  field: {
    padding: 14,
    borderRadius: 14,
    backgroundColor: colors.bg,
    fontFamily: fonts.body,
    fontSize: 16,
    color: colors.text,
  },
  spinner: { alignSelf: 'center', marginVertical: 24 },
});
