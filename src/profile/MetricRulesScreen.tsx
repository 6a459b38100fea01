/*
 * Shows one organisation's calculation rules and remembered facts, and lets the user have a fact
 * forgotten. `useLoad` supplies both lists, from the service or, when the API is off, from demo
 * data. Rules are read-only here; without any, an empty state leads to the chat instead.
 * Forgetting goes from a row's button through a confirmation to the request, and then edits the
 * loaded data in place rather than fetching it again.
 */
import { Pressable, StyleSheet } from 'react-native';
import { businessContext, type MetricRule } from '@/api/organisation/businessContext';
import { fmtDateFull } from '@/i18n/dates';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useLoad } from '@/lib/async/useLoad';
import { openRoute } from '@/lib/navigation';
import type { ScreenProps } from '@/lib/routes';
import { apiEnabled } from '@/platform/network/service';
import { useCurrentOrgId } from '@/session/currentOrg';
import { useConfirmed } from '@/session/demo/calcArticles';
import { requestChatTab } from '@/session/intents/chatIntents';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { TrashIcon } from '@/ui/icons/icons';
import { GroupFooter, GroupLabel, GroupRow } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { useLeaveWhen } from '@/ui/navigation/routeOrg';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { ResourceLoadState } from '@/ui/placeholders/ResourceLoadState';
import { PushPage } from '@/ui/screen/PushPage';
import { AppText } from '@/ui/text/AppText';
import { useForegroundReload } from '@/ui/timing/appActive';
import { colors } from '@/ui/tokens/colors';
import { demoBusinessContext, type ShownFact } from './demoBusinessContext';

/** The calculation rules and facts that the AI has been told about the business. */
export default function MetricRulesScreen({
  params: { orgId },
  navigation,
}: ScreenProps<'metric-rules'>) {
  const t = useT();
  const confirmed = useConfirmed();
  // The demo data is built from `confirmed`, the articles held in the session, while the service
  // needs only the organisation's id.
  const { data, status, retry, refresh, setData } = useLoad(orgId, async () =>
    apiEnabled ? businessContext.get(orgId) : demoBusinessContext(confirmed),
  );
  useForegroundReload(refresh);
  // The screen stays bound to the organisation in its route, so it is left once another one
  // becomes current.
  useLeaveWhen(useCurrentOrgId() !== orgId, navigation);

  async function forget(factId: string) {
    // With the API off this resolves to false without a request, and the demo fact is removed from
    // the loaded data only.
    const send = async () => apiEnabled && businessContext.forgetFact(orgId, factId);
    const { ok } = await saveWithFeedback(send, {
      saved: t('mng.rules.forgotToast'),
      failed: t('mng.rules.forgetFailed'),
    });
    // After a failure the list stays as it was. The updater filters the data as it is by then, so
    // a refresh that arrived during the request is kept.
    if (ok)
      setData((old) => ({
        ...old,
        business_facts: old.business_facts.filter(({ id }) => id !== factId),
      }));
  }

  // Nothing is sent until the destructive action is pressed.
  function askToForget(factId: string) {
    confirmSheet({
      title: t('mng.rules.forgetConfirm'),
      actions: [
        { label: t('mng.rules.forget'), destructive: true, onPress: () => void forget(factId) },
      ],
    });
  }

  // Until data arrives only the load state shows. With data, zero rules bring up the empty state,
  // but the facts section appears either way, with a placeholder row if it is empty.
  return (
    <PushPage title={t('screen.metric-rules')} onBack={navigation.goBack}>
      <ResourceLoadState
        status={status}
        loadingText={t('common.loading')}
        errorText={t('mng.rules.loadFailed')}
        retryText={t('dash.retry')}
        onRetry={retry}
      />
      {data?.metric_rules.length === 0 && (
        <EmptyState
          compact
          image={EMPTY_IMAGES.rules}
          title={t('empty.rulesTitle')}
          sub={t('empty.rulesSub')}
          action={{ label: t('empty.rulesCta'), onPress: openChat }}
        />
      )}
      {data && data.metric_rules.length > 0 && (
        <>
          <GroupLabel>{t('mng.rules.rulesSection')}</GroupLabel>
          <RowGroup>
            {data.metric_rules.map((rule) => (
              <RuleRow key={rule.id} rule={rule} />
            ))}
          </RowGroup>
        </>
      )}
      {data && (
        <>
          <GroupLabel>{t('mng.rules.factsSection')}</GroupLabel>
          <RowGroup>
            {data.business_facts.map((fact) => (
              <FactRow key={fact.id} fact={fact} onForget={() => askToForget(fact.id)} />
            ))}
            {data.business_facts.length === 0 && <GroupRow label={t('mng.rules.factsEmpty')} />}
          </RowGroup>
          <GroupFooter>{t('mng.rules.footer')}</GroupFooter>
        </>
      )}
    </PushPage>
  );
}

/**
 * Opens the home route first and then asks for its chat tab.
 */
function openChat() {
  openRoute('home');
  requestChatTab();
}

function RuleRow({ rule }: { rule: MetricRule }) {
  const t = useT();
  // A missing or empty name gives the caption without a person. An empty value preview is likewise
  // shown as pending.
  const who = rule.confirmed_by;
  return (
    <GroupRow
      bold
      masked
      label={rule.title}
      caption={who ? t('mng.rules.confirmedBy', { who }) : t('mng.rules.confirmed')}
      below={
        <>
          <AppText variant="caption">{t('mng.rules.methodLabel')}</AppText>
          <AppText style={styles.method}>{rule.method}</AppText>
          <AppText variant="caption">{t('mng.rules.valueLabel')}</AppText>
          <AppText>{rule.value_preview || t('mng.rules.valuePending')}</AppText>
        </>
      }
    />
  );
}

function FactRow({ fact, onForget }: { fact: ShownFact; onForget: () => void }) {
  const t = useT();
  const date = useLocalized(fmtDateFull);
  // A timestamp that doesn't parse, such as "soon", gives NaN, and the fact's own `when` text is
  // used unformatted. If that is empty too, the caption is left out.
  const when = Number.isNaN(Date.parse(fact.remembered_at)) ? fact.when : date(fact.remembered_at);
  return (
    <GroupRow masked label={fact.text} caption={when && t('mng.rules.factRemembered', { when })}>
      <Pressable
        role="button"
        aria-label={`${t('mng.rules.forget')}: ${fact.text}`}
        onPress={onForget}
        style={styles.forget}
      >
        <TrashIcon size={20} color={colors.textTertiary} />
      </Pressable>
    </GroupRow>
  );
}

/**
 * The padding makes the 20-point icon a press target of 20 + 2 × 12 = 44 points. The negative
 * margin takes back 10 on each side, so it occupies only 24 in the row. Change the two together.
 */
const styles = StyleSheet.create({
  method: { marginBottom: 8 },
  forget: { margin: -10, padding: 12 },
});
