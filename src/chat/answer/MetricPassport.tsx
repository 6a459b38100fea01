/*
 * Shows in a sheet where one metric comes from: its value, period, method and caveats, then the
 * evidence behind it. The metric names its evidence by id, and the matching items are picked from
 * the presentation of the whole answer. Each item may lead to a dashboard, which closes the sheet
 * and passes the id to the caller. Fields without data are mostly left out, but an unreadable
 * method and an unknown update time are stated as such.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { AnswerEvidence, AnswerMetric, AnswerPresentation } from '@/api/assistant/answer';
import { linkText } from '@/conversation/linkText';
import { useLocale } from '@/i18n/locale';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { humanMethod } from './humanMethod';
import { intlLocale, metricValue } from './metricValue';

type Props = {
  metric: AnswerMetric;
  presentation: AnswerPresentation;
  visible: boolean;
  onClose: () => void;
  onDashboard: (dashboardId: string) => void;
};

/** How a number of an answer was obtained. */
export function MetricPassport({ metric, presentation, visible, onClose, onDashboard }: Props) {
  const t = useT();
  const locale = useLocale();
  // Items keep the order of the presentation, not that of `evidence_ids`, and an id with no
  // matching item is passed over. Without any evidence list the result is undefined and nothing is
  // rendered for it.
  const evidence = presentation.evidence?.filter(({ id }) => metric.evidence_ids.includes(id));

  // Closes the sheet before handing on the id, so the caller's `onDashboard` needn't do it.
  function openDashboard(id: string) {
    onClose();
    onDashboard(id);
  }

  return (
    <Sheet tall visible={visible} title={t('chat.metricPassport')} onClose={onClose}>
      <SheetScroll>
        <Private style={styles.page}>
          <View style={styles.field}>
            <AppText>{metric.label}</AppText>
            <AppText tabular style={styles.value}>
              {metricValue(metric, locale)}
            </AppText>
            {presentation.verified && <AppText style={linkText}>{t('chat.verified')}</AppText>}
          </View>
          {metric.period ? <Field caption={t('chat.period')} text={metric.period} /> : null}
          {metric.method ? (
            <Field
              caption={t('chat.method')}
              text={humanMethod(metric.method) ?? t('chat.methodUnavailable')}
            />
          ) : null}
          {metric.caveats.map((caveat, index) => (
            <AppText key={index} style={styles.aside}>{`• ${caveat}`}</AppText>
          ))}
          {evidence?.map((item) => (
            <Evidence key={item.id} item={item} onDashboard={openDashboard} />
          ))}
        </Private>
      </SheetScroll>
    </Sheet>
  );
}

function Evidence({
  item,
  onDashboard,
}: {
  item: AnswerEvidence;
  onDashboard: (id: string) => void;
}) {
  const t = useT();
  const locale = intlLocale(useLocale());
  // Taken out as a constant so that the check for a present id still holds for the type inside the
  // press handler below.
  const { dashboard_id } = item;
  // Without a readable method the field is left out here, whereas the metric's own method falls
  // back to a text saying it is unavailable.
  const method = humanMethod(item.method);
  // A missing or unparsable time becomes null; formatting it regardless would print "Invalid
  // Date". The two are then treated differently: without `checked` its line disappears, without
  // `updated` the line says that the freshness is unknown.
  const [checked, updated] = [item.checked_at, item.data_updated_at].map((iso) =>
    iso && !Number.isNaN(Date.parse(iso)) ? new Date(iso).toLocaleString(locale) : null,
  );
  return (
    <View style={styles.evidence}>
      <AppText style={styles.evidenceLabel}>{item.label}</AppText>
      <AppText variant="caption">{`${t('chat.queryScope')}: ${item.source_names.join(', ')}`}</AppText>
      {checked && <AppText variant="caption">{t('chat.checkedAt', { time: checked })}</AppText>}
      <AppText variant="caption">
        {updated ? t('chat.dataUpdatedAt', { time: updated }) : t('chat.freshnessUnknown')}
      </AppText>
      {method && <Field aside caption={t('chat.method')} text={method} />}
      {dashboard_id ? (
        <Pressable role="button" onPress={() => onDashboard(dashboard_id)} style={styles.link}>
          <AppText style={linkText}>{`${t('chat.viewDashboard')} →`}</AppText>
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * A caption over its text. `aside` picks the smaller, paler style, which evidence uses to stay
 * below the metric's own fields.
 */
function Field({ caption, text, aside }: { caption: string; text: string; aside?: boolean }) {
  return (
    <View style={styles.field}>
      <AppText variant="caption">{caption}</AppText>
      <AppText style={aside ? styles.aside : styles.text}>{text}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingHorizontal: 20, paddingTop: 16, paddingBottom: 48 },
  field: { gap: 4 },
  value: { fontFamily: fonts.bodySemi, fontSize: 34 },
  text: { lineHeight: 22 },
  aside: { fontSize: 14, lineHeight: 20, color: colors.textSecondary },
  evidence: {
    gap: 6,
    paddingTop: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  evidenceLabel: { fontFamily: fonts.bodySemi },
  link: { alignSelf: 'flex-start', paddingVertical: 12 },
});
