/*
 * A chat that sends one question at a time and shows each answer under its question. The composer
 * hands its text to `ask`, which adds an exchange once the service has replied; the list then
 * grows and scrolls to its end. The exchanges live in this component's state alone, so they go
 * when it unmounts. When the newest answer did not resolve the question, a button opens the
 * support link.
 */
import { useRef, useState, type ComponentRef } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { track } from '@/analytics/analytics';
import { help } from '@/api/account/help';
import { unexpectedErrorMessage } from '@/api/errors';
import { Composer } from '@/composer/Composer';
import { UserBubble } from '@/conversation/UserBubble';
import { getLocale } from '@/i18n/locale';
import { useT } from '@/i18n/translate';
import type { ScreenProps } from '@/lib/routes';
import { links } from '@/platform/system/links';
import { buildSettings } from '@/platform/version/buildSettings';
import { Button } from '@/ui/controls/Button';
import { notifyFailed, saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { Markdown } from '@/ui/markdown/Markdown';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { PushHeader } from '@/ui/screen/PushHeader';
import { colors } from '@/ui/tokens/colors';

type Exchange = { question: string; text: string; resolved: boolean };

/** Questions about the app itself. The service keeps no history of them. */
export default function HelpChatScreen({ navigation }: ScreenProps<'help-chat'>) {
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  // Only ever appended to, which is why the index can serve as the key of a row.
  const [exchanges, setExchanges] = useState<Exchange[]>([]);
  const [asking, setAsking] = useState(false);
  // Reported by the composer and added to the list's bottom padding, so the last answer can scroll
  // clear of it. A height of 60 with an inset of 34 gives 60 + 34 + 36 = 130.
  const [composerHeight, setComposerHeight] = useState(0);
  // Only the newest answer counts. With no exchanges the comparison is `undefined === false`, so
  // no button appears.
  const offersSupport = exchanges.at(-1)?.resolved === false && buildSettings.supportUrl !== '';

  /** False leaves the question in the composer. */
  async function ask(question: string) {
    Keyboard.dismiss();
    track('help_question_asked');
    // Disables the composer until the reply is in, which keeps a second question from overtaking
    // the first.
    setAsking(true);
    const outcome = await saveWithFeedback(() => help.ask(question, getLocale()), {
      placement: 'bar',
    });
    setAsking(false);
    // `question` comes after the spread, so the text that was typed wins over a field of that name
    // in the reply.
    if (outcome.ok) setExchanges((old) => [...old, { ...outcome.value, question }]);
    return outcome.ok;
  }

  return (
    <View style={styles.root}>
      <PushHeader title={t('screen.help-chat')} onBack={navigation.goBack} />
      <ScrollView
        ref={list}
        contentContainerStyle={[styles.list, { paddingBottom: composerHeight + bottom + 36 }]}
        onContentSizeChange={() => list.current?.scrollToEnd()}
      >
        {exchanges.length === 0 && (
          <EmptyState
            fill
            compact
            image={EMPTY_IMAGES.learning}
            title={t('help.askTitle')}
            sub={t('help.askSub')}
          />
        )}
        {exchanges.map(({ question, text }, index) => (
          <View key={index} style={styles.exchange}>
            <UserBubble>{question}</UserBubble>
            <Markdown>{text}</Markdown>
          </View>
        ))}
        {offersSupport && (
          <Button variant="ghost" label={t('help.contactSupport')} onPress={contactSupport} />
        )}
      </ScrollView>
      <Composer
        placeholder={t('help.chatPlaceholder')}
        attachmentsEnabled={false}
        disabled={asking}
        bottomOffset={bottom + 12}
        onHeight={setComposerHeight}
        onSend={ask}
      />
    </View>
  );
}

async function contactSupport() {
  track('help_escalated_to_support');
  // A link that can't be opened is reported in the bar.
  if (!(await links.open(buildSettings.supportUrl))) notifyFailed(unexpectedErrorMessage(), 'bar');
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.bg },
  list: { flexGrow: 1, gap: 20, padding: 16 },
  exchange: { gap: 12 },
});
