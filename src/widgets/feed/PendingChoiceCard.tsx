/*
 * Draws a native card with the widget's title and, if onChoose is given, a button for choosing a
 * design; otherwise the text is a different one and there is no button. It reports ready from an
 * effect after mounting. WidgetList answers by counting the card as laid out and moving the mount
 * queue on.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { TemplatesIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { sectionTitle } from '@/ui/tokens/textStyles';

type Props = {
  title: string;
  /** Missing for someone who may not choose. */
  onChoose?: () => void;
  /** Called once: the card has no page to wait for. */
  onReady: () => void;
};

/** Stands in the feed for a widget whose designs await a choice. */
export function PendingChoiceCard({ title, onChoose, onReady }: Props) {
  const t = useT();
  const reportReady = useEffectEvent(onReady);
  // The empty dependency list limits this to the mount. WidgetList passes a new onReady on each
  // render, and the effect event reaches the current one without making the effect run again.
  useEffect(() => reportReady(), []);
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <IconTile>
          <TemplatesIcon size={20} color={colors.brand} />
        </IconTile>
        <Private style={styles.title}>
          <AppText numberOfLines={2} style={sectionTitle}>
            {title}
          </AppText>
        </Private>
      </View>
      <AppText style={styles.text}>
        {t(onChoose ? 'dash.choicePendingText' : 'dash.choicePendingViewer')}
      </AppText>
      {onChoose && <Button label={t('dash.choicePendingAction')} onPress={onChoose} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, padding: 16, gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  text: { fontSize: 14, lineHeight: 20, color: colors.textSecondary },
});
