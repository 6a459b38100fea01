/*
 * Shows a place of the island in a sheet, with its texts, an optional warning and the agents who
 * are there as chips. The caller owns which place is open, and null closes the sheet. A local copy
 * of the last place feeds the content, so the texts outlast the prop. Picking an agent closes the
 * card through the caller and then hands over the agent's id.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { IslandPlace } from '@/lib/pages/islandProtocol';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { IconTile } from '@/ui/icons/IconTile';
import { Sheet } from '@/ui/sheet/Sheet';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc, radii } from '@/ui/tokens/shape';
import { assignmentStyles as shared } from './assignmentStyles';

type Props = {
  place: IslandPlace | null;
  onClose: () => void;
  onAgent: (assignmentId: string) => void;
};

/** A place of the island and the agents who are there. All its texts come from the island's page. */
export function IslandPlaceCard({ place, onClose, onAgent }: Props) {
  // Kept while the sheet slides away.
  const [shown, setShown] = useState(place);
  // Setting state while rendering is allowed here because the condition turns false as soon as the
  // copy has caught up; React then renders again before the old place is painted. A null place is
  // passed over, which keeps the last one. The comparison is by reference, so a new object for the
  // same place replaces the copy too.
  if (place && place !== shown) setShown(place);

  function openAgent(id: string) {
    // In the island screen this clears both the place and the island's selection, so neither is
    // still set when the user comes back from the thread.
    onClose();
    onAgent(id);
  }

  // `visible` follows the prop and the content follows the copy. The texts that may be empty are
  // tested with a ternary, not with &&, because an empty string left inside a View counts as bare
  // text, which React Native rejects.
  return (
    <Sheet visible={place !== null} onClose={onClose}>
      {shown && (
        <View testID="island-place" style={styles.column}>
          <View style={shared.row}>
            <IconTile size={52} radius={17} tint={withAlpha(shown.color, 0.16)}>
              {shown.icon ? <Image source={{ uri: shown.icon }} style={styles.picture} /> : null}
            </IconTile>
            <View style={shared.grow}>
              <AppText role="heading" style={styles.name}>
                {shown.name}
              </AppText>
              <AppText style={styles.role}>{shown.role}</AppText>
            </View>
          </View>
          <AppText style={styles.text}>{shown.text}</AppText>
          {shown.bad ? (
            <View style={styles.warning}>
              <AppText style={[shared.body, styles.warningText]}>{shown.bad}</AppText>
            </View>
          ) : null}
          <View style={styles.part}>
            <AppText style={shared.caption}>{shown.labels.here}</AppText>
            {shown.here.length === 0 && (
              <AppText style={styles.quiet}>{shown.labels.nobody}</AppText>
            )}
            <Private style={styles.chips}>
              {shown.here.map(({ id, color, short, doing }) => (
                <TapTarget key={id} onPress={() => openAgent(id)} style={styles.chip}>
                  <View style={[disc(9), { backgroundColor: color }]} />
                  <AppText variant="bodyMedium">{short}</AppText>
                  {doing ? (
                    <AppText numberOfLines={1} style={styles.quiet}>
                      {doing}
                    </AppText>
                  ) : null}
                </TapTarget>
              ))}
            </Private>
          </View>
          {shown.extra && (
            <View style={styles.part}>
              <AppText style={shared.caption}>{shown.extra[0]}</AppText>
              <AppText>{shown.extra[1]}</AppText>
            </View>
          )}
        </View>
      )}
    </Sheet>
  );
}

/**
 * The shared entries are spread first so that the keys after them win: a chip's gap is 7, not the
 * row's 12. maxWidth keeps a chip inside the card, and flexShrink lets a long `doing` give way and
 * be cut to its one line.
 */
const styles = StyleSheet.create({
  column: { gap: 14 },
  picture: { width: 34, height: 34 },
  name: { fontFamily: fonts.bodyBold, fontSize: 19 },
  role: { fontFamily: fonts.bodyMedium, fontSize: 14, color: colors.textTertiary },
  text: { fontSize: 15.5, lineHeight: 22 },
  warning: { padding: 12, borderRadius: 16, backgroundColor: colors.badSoft },
  warningText: { color: '#A32B36' },
  part: { gap: 6 },
  quiet: { flexShrink: 1, color: colors.textTertiary },
  chips: { ...shared.pills, gap: 6 },
  chip: {
    ...shared.row,
    gap: 7,
    height: 34,
    maxWidth: '100%',
    paddingHorizontal: 12,
    borderRadius: radii.pill,
    backgroundColor: colors.bg,
  },
});
