/*
 * Builds the scrolling menu of ways to learn the app. The two cards at the top lead to real routes
 * through `openRoute`, while the lesson rows below come from a constant list and answer a press
 * only with a "coming soon" toast. Headings, card texts and the toast go through `t`; the lesson
 * names and blurbs are shown as written.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import { showToast } from '@/ui/feedback/toast';
import { ChevronRightIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { lineIcon } from '@/ui/icons/lineIcon';
import { ListRow } from '@/ui/lists/ListRow';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { rowCard } from '@/ui/tokens/shape';
import { sectionTitle } from '@/ui/tokens/textStyles';

/** In Russian whatever the language, like the lessons that they announce. */
const TRAINING_TOPICS = [
  { id: 'basics', name: 'Как всё устроено', blurb: 'дашборды, объекты и данные — за 2 минуты' },
  { id: 'dashboards', name: 'Дашборды и виджеты', blurb: 'периоды, меню виджета, ИИ-редактор' },
  { id: 'chat', name: 'ИИ-чат', blurb: 'вопросы голосом, проверка расчётов, PDF' },
  { id: 'data', name: 'Данные и объекты', blurb: 'подключение систем, свои таблицы и базы' },
  { id: 'team', name: 'Команда и доступы', blurb: 'приглашения, роли, дашборды сотрудников' },
  { id: 'reports', name: 'Уведомления и ИИ-отчёты', blurb: 'личные отчёты, Telegram и тихие часы' },
];

/**
 * A speech bubble with its tail at the lower left and two lines of text inside, the second shorter
 * (8 units wide, then 5). It is created once at module level, so its component identity stays the
 * same between renders.
 */
const AskIcon = lineIcon(
  'M7 4h10a4 4 0 0 1 4 4v5a4 4 0 0 1-4 4h-7l-4.5 3.5v-3.8A4 4 0 0 1 3 13V8a4 4 0 0 1 4-4zM8 8.8h8M8 12.4h5',
  { size: 20, color: colors.brand, strokeWidth: 1.7 },
);

/** The ways to learn the app: the tour, the help chat and the lessons. */
export function TrainingHub() {
  const t = useT();
  // The bottom inset is added to the scroll content, not to the view around it, so rows may pass
  // under the system bar while scrolling but the last one can be brought clear of it. An inset of
  // 34 gives 58 of padding.
  const insets = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: insets.bottom + 24 }]}>
      <HubCard route="training-demo" title={t('help.demoTitle')} caption={t('help.demoSub')}>
        <IconTile size={44} radius={15} tint={colors.brand}>
          <AppText style={styles.initial}>P</AppText>
        </IconTile>
      </HubCard>
      <HubCard route="help-chat" title={t('help.askTitle')} caption={t('help.askSub')}>
        <IconTile size={44} radius={15}>
          <AskIcon />
        </IconTile>
      </HubCard>
      <AppText role="heading" style={styles.section}>
        {t('help.lessonsTitle')}
      </AppText>
      {TRAINING_TOPICS.map(({ id, name, blurb }) => (
        <ListRow
          key={id}
          title={name}
          caption={blurb}
          onPress={() => showToast(t('help.comingSoon'), 'edge')}
        >
          <ChevronRightIcon />
        </ListRow>
      ))}
    </ScrollView>
  );
}

/**
 * `route` is limited to the two screens that the hub links to; a card for another screen needs its
 * route added here first.
 */
type CardProps = {
  route: 'training-demo' | 'help-chat';
  title: string;
  caption: string;
  /** The tile at the left. */
  children: ReactNode;
};

/**
 * One pressable card: the tile given as children, the two texts, then a chevron. The whole card is
 * the button, so its accessible name comes from the texts inside, which is how the hub's test
 * finds it.
 */
function HubCard({ route, title, caption, children }: CardProps) {
  function open() {
    tap();
    openRoute(route);
  }
  return (
    <Pressable role="button" style={styles.card} onPress={open}>
      {children}
      <View style={styles.texts}>
        <AppText style={styles.title}>{title}</AppText>
        <AppText variant="caption">{caption}</AppText>
      </View>
      <ChevronRightIcon />
    </Pressable>
  );
}

/**
 * `texts` takes the width left between the tile and the chevron, which keeps the chevron at the
 * right edge however short the title is. `rowCard` is spread first so that the values after it
 * win.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingTop: 14 },
  card: { ...rowCard, alignItems: 'center', marginBottom: 10 },
  initial: { fontFamily: fonts.displayMedium, fontSize: 21, color: '#FFFFFF' },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.bodySemi, fontSize: 15.5 },
  section: { ...sectionTitle, marginTop: 14, marginBottom: 10 },
});
