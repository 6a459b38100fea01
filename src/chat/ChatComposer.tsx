/*
 * Connects the general composer to one chat: the controller's store decides whether input is
 * possible, and its draft holds the text and the quote. Sending goes to `controller.ask` together
 * with the attachments and a reply built from the quote. The quote shows as a card above the input
 * until it is cleared, and placement props pass through untouched.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Composer } from '@/composer/Composer';
import { ComposerFog } from '@/composer/ComposerFog';
import { useMessageDraft } from '@/composer/message/messageDraft';
import { useT } from '@/i18n/translate';
import { useStoreSelector } from '@/lib/state/store';
import { apiEnabled } from '@/platform/network/service';
import { Private } from '@/ui/feedback/Private';
import { CloseIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase, radii } from '@/ui/tokens/shape';
import type { ChatController } from './flow/chatController';
import { replyTo } from './messages/message';

type Props = {
  controller: ChatController;
  active: boolean;
  bottomOffset: number;
  onHeight: (height: number) => void;
};

export function ChatComposer({ controller, ...placement }: Props) {
  const t = useT();
  const { store, draft } = controller;
  const { quote } = useMessageDraft(draft);
  const mode = useStoreSelector(store, (state) => state.mode);
  // While a conversation is being restored or loaded, or has failed to load, a question would have
  // no settled conversation to join, so input stays disabled.
  const notReady = useStoreSelector(
    store,
    (state) => state.restoring || state.loading || state.loadError !== null,
  );

  // With the API enabled, a missing tenant also disables input; without the API no tenant is
  // needed. Any `mode` blocks a second question, but only `main` passes a stop handler, so other
  // modes can't be stopped from here.
  return (
    <>
      <ComposerFog height={placement.bottomOffset + 90} />
      <Composer
        {...placement}
        disabled={notReady || mode !== null || (apiEnabled && !controller.tenant)}
        thinking={mode !== null}
        busyPlaceholder={t(mode ? 'chat.inputThinking' : 'chat.composerPlaceholder')}
        draft={draft}
        onSend={(text, attachments) => controller.ask(text, { attachments, reply: replyTo(quote) })}
        onStop={mode === 'main' ? controller.stop : undefined}
        accessory={quote && <QuoteCard text={quote.text} onClear={() => draft.setQuote(null)} />}
      />
    </>
  );
}

/**
 * Shows at most two lines of the quote. Clearing sets the draft's quote to null, which unmounts
 * this card and leaves the text alone.
 */
function QuoteCard({ text, onClear }: { text: string; onClear: () => void }) {
  const t = useT();
  return (
    <Private style={styles.card}>
      <Private style={styles.texts}>
        <AppText variant="caption">{t('chat.quotedReply')}</AppText>
        <AppText numberOfLines={2} style={styles.quote}>
          {text}
        </AppText>
      </Private>
      <Pressable
        role="button"
        aria-label={t('chat.clearQuote')}
        onPress={onClear}
        style={styles.clear}
      >
        <CloseIcon size={16} color={colors.textTertiary} />
      </Pressable>
    </Private>
  );
}

const styles = StyleSheet.create({
  card: {
    ...cardBase,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    paddingLeft: 14,
    borderRadius: radii.control,
  },
  texts: { flex: 1, gap: 2, paddingVertical: 10 },
  quote: { fontSize: 14, lineHeight: 19 },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
