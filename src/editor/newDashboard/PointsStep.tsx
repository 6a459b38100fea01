/*
 * Lets the user pick which points feed the new dashboard, one by one or all at once. The selection
 * belongs to the parent: each press computes a full new list of ids and hands it to `onChange`,
 * and the rows redraw from the `chosen` that comes back. The continue button stays disabled until
 * at least one point is chosen.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { toggleId } from '@/lib/idLists';
import type { Point } from '@/session/orgs/point';
import { Button } from '@/ui/controls/Button';
import { LazyRows } from '@/ui/lists/LazyRows';
import { LazyRowsScroll } from '@/ui/lists/LazyRowsScroll';
import { StickyFooter } from '@/ui/screen/StickyFooter';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { groupLabelText } from '@/ui/tokens/textStyles';
import { TapButton } from '../TapButton';

type Props = {
  points: readonly Point[];
  /**
   * Ids of the selected points. Each should appear once and belong to `points`, since the
   * select-all link goes by the length of this list.
   */
  chosen: string[];
  onChange: (ids: string[]) => void;
  onContinue: () => void;
};

export function PointsStep({ points, chosen, onChange, onContinue }: Props) {
  const t = useT();
  // Compares counts, not ids. With 3 points and 2 chosen the link selects all three; with 3 chosen
  // it clears the list. When there are no points, 0 equals 0 and the link reads as clear, while
  // continuing stays disabled.
  const all = chosen.length === points.length;
  return (
    <>
      <LazyRowsScroll contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <AppText style={groupLabelText}>{t('dash.newSourcesLabel')}</AppText>
          <TapButton hitSlop={12} onPress={() => onChange(all ? [] : points.map(({ id }) => id))}>
            <AppText style={styles.link}>{t(all ? 'mem.clearAll' : 'mem.selectAll')}</AppText>
          </TapButton>
        </View>
        <AppText variant="caption" style={styles.hint}>
          {t('dash.ai.sourcesHint')}
        </AppText>
        <LazyRows>
          {points.map(({ id, name, city }) => (
            <SheetRow
              key={id}
              masked
              label={name}
              sub={city || undefined}
              selected={chosen.includes(id)}
              onPress={() => onChange(toggleId(chosen, id))}
            />
          ))}
        </LazyRows>
      </LazyRowsScroll>
      <StickyFooter>
        <Button
          label={t('dash.ai.sourcesNext')}
          disabled={chosen.length === 0}
          onPress={onContinue}
        />
      </StickyFooter>
    </>
  );
}

const styles = StyleSheet.create({
  content: { padding: 20, paddingBottom: 120 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  link: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.brand },
  hint: { marginVertical: 8 },
});
