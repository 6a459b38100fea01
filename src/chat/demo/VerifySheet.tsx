/*
 * Lists the calculation articles so that each can be confirmed or disputed. Confirmations live in
 * the demo session, not here: a card's button writes to it through `confirmArticle`, and
 * `useConfirmed` reads it back for the cards and for the chip in `DemoAnswer`. Disputing goes up
 * to the parent instead, because it continues in the chat.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import {
  CALC_ARTICLES,
  confirmArticle,
  useConfirmed,
  type CalcArticle,
} from '@/session/demo/calcArticles';
import { Button } from '@/ui/controls/Button';
import { CheckIcon } from '@/ui/icons/icons';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { success } from '@/ui/tokens/haptics';
import { cardBase } from '@/ui/tokens/shape';

/**
 * `onDispute` gets the whole article, as `dispute` in the demo flow needs both its id and its
 * title.
 */
type Props = { visible: boolean; onClose: () => void; onDispute: (article: CalcArticle) => void };

export function VerifySheet({ visible, onClose, onDispute }: Props) {
  const t = useT();
  // Keyed by article id. An id with no entry gives undefined, and its card then asks for
  // confirmation.
  const confirmed = useConfirmed();
  return (
    <Sheet
      card
      name="chat_verify"
      visible={visible}
      title={t('chat.verifyTitle')}
      onClose={onClose}
    >
      <SheetScroll contentContainerStyle={styles.page}>
        <AppText variant="caption" style={styles.intro}>
          {t('chat.verifyIntro')}
        </AppText>
        {CALC_ARTICLES.map((article) => (
          <ArticleCard
            key={article.id}
            article={article}
            who={confirmed[article.id]}
            onDispute={() => onDispute(article)}
          />
        ))}
      </SheetScroll>
    </Sheet>
  );
}

type CardProps = { article: CalcArticle; who?: string; onDispute: () => void };

/**
 * `who` alone decides the card's state. Without it the card shows a dot, the pending text and both
 * buttons; with it a check mark and the name, and the buttons go, so a confirmed article can be
 * neither confirmed again nor disputed from here.
 */
function ArticleCard({ article, who, onDispute }: CardProps) {
  const t = useT();
  return (
    <View style={styles.card}>
      <AppText style={styles.title}>{article.title}</AppText>
      <AppText tabular style={styles.value}>
        {article.value}
      </AppText>
      <AppText variant="caption">{article.method}</AppText>
      <View style={styles.row}>
        {who ? <CheckIcon size={15} color={colors.ok} /> : <View style={styles.mark} />}
        <AppText style={[styles.status, { color: who ? colors.ok : colors.warnInk }]}>
          {who ? t('chat.confirmedBy', { who }) : t('chat.needsConfirm')}
        </AppText>
      </View>
      {!who && (
        <View style={styles.row}>
          <Button
            variant="ghost"
            label={t('chat.disputeBtn')}
            onPress={onDispute}
            style={styles.half}
          />
          <Button
            label={t('chat.confirmBtn')}
            haptic={false}
            onPress={() => {
              // The button's own haptic is off, so this is the feedback for the press. The sheet
              // stays open, leaving the other articles within reach.
              success();
              confirmArticle(article.id);
            }}
            style={styles.half}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 20, paddingBottom: 48 },
  intro: { fontSize: 13, lineHeight: 19 },
  card: { ...cardBase, gap: 4, padding: 16 },
  title: { fontFamily: fonts.bodySemi },
  value: { fontFamily: fonts.bodyBold, fontSize: 19 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 6 },
  mark: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.warn },
  status: { fontFamily: fonts.bodyMedium, fontSize: 13 },
  half: { flex: 1 },
});
