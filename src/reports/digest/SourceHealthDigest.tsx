/*
 * Lays out a page about troubled data sources: heading, optional organisation name, introduction,
 * status list and footer. Each parsed digest item is mapped to a row for the shared status list,
 * with its texts translated on the way. Whether `onOpenPoint` is given decides two things
 * together: if the rows can be pressed and which footer is shown.
 */
import { StyleSheet, View } from 'react-native';
import { systemFor } from '@/data/catalogue/systemFor';
import { useSysName } from '@/data/catalogue/systemTexts';
import { SourceStatusList, type SourceStatusRow } from '@/data/health/SourceStatusList';
import { loginLine, reasonChipKey, rightsLine } from '@/data/status/problems';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { GroupFooter } from '@/ui/lists/InsetGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import type { DigestItem } from './digestItems';

type Props = {
  title: string;
  orgName?: string;
  items: DigestItem[];
  /** For those who may manage sources. */
  onOpenPoint?: (pointId: string) => void;
};

/** The sources that have stopped delivering data; each row leads to its point, or else the page says who can help. */
export function SourceHealthDigest({ title, orgName, items, onOpenPoint }: Props) {
  const t = useT();
  const sysName = useSysName();

  const rows = items.map((item): SourceStatusRow => {
    const sys = systemFor({ id: item.plugin, title: item.pluginTitle });
    // Either line may be missing. The empty ones are filtered out before joining, so a lone line
    // has no stray line break, and with neither the row gets `undefined` instead of an empty
    // string.
    const details = [item.login && loginLine(item.login, t), rightsLine(item.rights)];
    // Keyed by binding and not by point, since one point can have several sources. "stale" has its
    // own tone, and every other reason is shown as "bad". Without `onOpenPoint`, `onPress` stays
    // undefined.
    return {
      key: item.bindingId,
      sys,
      sysName: sysName(sys),
      pointName: item.pointName,
      tone: item.reason === 'stale' ? 'stale' : 'bad',
      status: t(reasonChipKey(item.reason)),
      detail: details.filter(Boolean).join('\n') || undefined,
      onPress: onOpenPoint && (() => onOpenPoint(item.pointId)),
    };
  });

  return (
    <View testID="source-health-digest">
      <AppText role="heading" style={styles.title}>
        {title}
      </AppText>
      {!!orgName && (
        <Private>
          <AppText numberOfLines={1} style={styles.org}>
            {orgName}
          </AppText>
        </Private>
      )}
      <AppText style={styles.lead}>{t('mng.digest.lead')}</AppText>
      <SourceStatusList rows={rows} />
      <GroupFooter>{t(onOpenPoint ? 'mng.digest.hint' : 'mng.src.askManager')}</GroupFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 8, fontFamily: fonts.bodyBold, fontSize: 22 },
  org: { marginTop: 4, color: colors.textSecondary },
  lead: { marginVertical: 16, lineHeight: 22 },
});
