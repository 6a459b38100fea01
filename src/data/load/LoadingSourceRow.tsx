/*
 * Shows one source with its name, its points and one of three states: a problem text, a progress
 * bar or a check mark. `isReady` is false for a source with an error, so the mark and the problem
 * never appear together.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { ProgressBar } from '@/ui/feedback/ProgressBar';
import { CheckIcon } from '@/ui/icons/icons';
import { GroupRow } from '@/ui/lists/InsetGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { SysLogo } from '../catalogue/SysLogo';
import type { SystemEntry } from '../catalogue/systemEntry';
import { useSysName } from '../catalogue/systemTexts';
import { priorityPct } from '../connections/progress';
import { sourceName } from '../connections/sourceName';
import { LOGO_SIZE } from '../layout/LogoRow';
import { problemText } from '../status/problems';
import { isReady, type LoadingSource } from './loadingSources';

type Props = {
  source: LoadingSource;
  sys: SystemEntry;
  /** The points that it serves, where there are several to tell apart. */
  caption?: string;
};

/** How far the recent data of a source has come, or what keeps it from loading. */
export function LoadingSourceRow({ source, sys, caption }: Props) {
  const t = useT();
  const name = useSysName()(sys);
  const { title, masked } = sourceName(name, source.label, null, t);
  const ready = isReady(source);

  function below() {
    // The error is tested first, so progress that is still present does not hide the problem. The
    // text is private, as it may hold details of the source.
    if (source.status === 'error')
      return (
        <Private>
          <AppText style={styles.problem}>{problemText(source.problem, name, t)}</AppText>
        </Private>
      );
    // `isReady` already counts a source without progress or error as ready; the second test lets
    // the type checker see that progress is there.
    if (ready || !source.progress) return null;
    // At least 3 percent is drawn, so a load that has just begun is visible: 0 becomes 3, while 40
    // stays 40.
    return <ProgressBar label={title} percent={Math.max(3, priorityPct(source.progress))} />;
  }

  // A caption holds names of points, so it masks the row even where the title alone would not.
  return (
    <GroupRow
      bold
      masked={masked || Boolean(caption)}
      leading={<SysLogo sys={sys} size={LOGO_SIZE} />}
      label={title}
      caption={caption}
      below={below()}
    >
      {ready && (
        <View accessible role="img" aria-label={t('mng.src.syncCardFresh')}>
          <CheckIcon size={20} color={colors.ok} />
        </View>
      )}
    </GroupRow>
  );
}

const styles = StyleSheet.create({
  problem: { fontSize: 13.5, lineHeight: 19, color: colors.bad },
});
