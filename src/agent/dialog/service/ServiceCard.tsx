/*
 * Draws one service message as a card: an optional cover, the text as rich markdown, an optional
 * button and the time. The cover and button come from serviceExtras, which returns null for what
 * this build doesn't show.
 */
import { StyleSheet, View } from 'react-native';
import type { AgentMessage } from '@/api/agent/message';
import { fmtTime24 } from '@/i18n/dates';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { Markdown } from '@/ui/markdown/Markdown';
import { AppText } from '@/ui/text/AppText';
import { cardBase } from '@/ui/tokens/shape';
import { ServiceCover } from './ServiceCover';
import { serviceExtras } from './serviceExtras';

type Props = {
  message: AgentMessage;
  /** The screen is in front, so a cover may animate. */
  live: boolean;
};

export function ServiceCard({ message, live }: Props) {
  const t = useT();
  // A message without an answer passes undefined, which is allowed and gives neither cover nor
  // button.
  const { cover, action } = serviceExtras(message.answer?.service);
  return (
    <View style={styles.card}>
      {cover && <ServiceCover active={live} />}
      <View style={styles.body}>
        <Markdown rich>{message.text}</Markdown>
        {action && <Button label={t(action.label)} onPress={action.run} />}
        <AppText variant="caption" style={styles.time}>
          {fmtTime24(message.created_at)}
        </AppText>
      </View>
    </View>
  );
}

/**
 * The padding sits on the body and not on the card, so that it doesn't inset the cover.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, overflow: 'hidden' },
  body: { gap: 8, paddingTop: 14, paddingBottom: 12, paddingHorizontal: 16 },
  time: { textAlign: 'right' },
});
