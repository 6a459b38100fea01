/*
 * Shows settings rows in a card group and an inset group, then plain list rows, using short and
 * long texts. The rows differ in what they carry: a switch, a badge, an avatar, a chevron or an
 * element below the text. One boolean backs two of the switches, one of them inverted, so pressing
 * either flips both.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChevronRightIcon } from '@/ui/icons/icons';
import { GroupFooter, GroupLabel, GroupRow, GroupSep, InsetGroup } from '@/ui/lists/InsetGroup';
import { RowSwitch } from '@/ui/lists/ListRow';
import { ListRow } from '@/ui/lists/ListRow';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { SupportTeamBadge } from '@/ui/people/SupportTeamBadge';
import { colors } from '@/ui/tokens/colors';
import { States } from '../States';

/**
 * Gives the plain list rows a press handler without leading anywhere.
 */
const nothing = () => {};

export default function ListsSection() {
  // At first the daily summary switch is on and the one in the inset group is off; one press on
  // either swaps them. The switch between them is fixed on, disabled and has no handler.
  const [on, setOn] = useState(true);
  // Separators are placed by hand between the rows, so a row that is added or moved needs its own
  // GroupSep. The second group gets no variant, and the View around it supplies the card
  // background and padding.
  return (
    <States>
      <View>
        <GroupLabel>Билдирүүлөрдүн жөндөөлөрү</GroupLabel>
        <InsetGroup variant="card">
          <GroupRow label="Күн сайын эртең менен кыскача отчет" caption="09:00">
            <RowSwitch value={on} onToggle={() => setOn(!on)} />
          </GroupRow>
          <GroupSep />
          <GroupRow label="Бардык дашборддорду көрөт" bold caption="Ээсинин укугу">
            <RowSwitch value disabled />
          </GroupRow>
          <GroupSep />
          <GroupRow
            label="Destek ekibinin uzun adlı üyesi Ayşe"
            badge={<SupportTeamBadge />}
            leading={<ProfileAvatar name="Ayşe" size={40} />}
            caption="Menajer"
            below={<View style={styles.progress} />}
          >
            <ChevronRightIcon />
          </GroupRow>
        </InsetGroup>
        <GroupFooter>
          Түнкү убакытта билдирүүлөр үнсүз келет, бирок тизмеде баары бир көрүнөт.
        </GroupFooter>
        <GroupLabel>Inset</GroupLabel>
        <View style={styles.card}>
          <InsetGroup>
            <GroupRow label="Маалымат булагы">
              <RowSwitch value={!on} onToggle={() => setOn(!on)} />
            </GroupRow>
            <GroupSep />
            <GroupRow label="Касса" />
          </InsetGroup>
        </View>
      </View>
      <View>
        <ListRow title="Биринчи дашборд" caption="4 мүнөт" onPress={nothing}>
          <ChevronRightIcon />
        </ListRow>
        <ListRow
          title="Satış noktalarınızı ve kasalarınızı yapay zekâ ile karşılaştırın"
          caption="7 dk"
          leading={<ProfileAvatar name="1" size={40} />}
          onPress={nothing}
        >
          <ChevronRightIcon />
        </ListRow>
      </View>
    </States>
  );
}

/**
 * The progress bar's radius is half its height of 4, which makes the ends round. It has no width
 * of its own and stretches to that of its container.
 */
const styles = StyleSheet.create({
  progress: { height: 4, borderRadius: 2, backgroundColor: colors.brand },
  card: { backgroundColor: colors.card, padding: 12, borderRadius: 20 },
});
