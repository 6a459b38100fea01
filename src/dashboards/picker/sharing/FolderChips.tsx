/*
 * Offers the places for a dashboard as a row of chips: no folder, each shared folder, a newly
 * named one if there is any, and a chip that asks for a name. The component keeps no state of its
 * own: a press hands a changed copy of the draft to `onDraft`, and the parent's next render moves
 * the selection. `useNew` decides between `folderId` and `newName`, so at most one chip is
 * selected.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { radii } from '@/ui/tokens/shape';
import { useDashboards } from '../../dashboards';
import { FolderPlusGlyph } from '../glyphs';
import { askForNewFolder } from '../pickerActions';
import type { Picker } from '../pickerStore';
import { foldersOf } from '../sections';
import { Caption } from './Caption';
import type { ShareDraft } from './shareDraft';

type Props = { picker: Picker; draft: ShareDraft; onDraft: (draft: ShareDraft) => void };

/** The shared folder that a dashboard goes to. A new one is only named here, and created with the dashboard. */
export function FolderChips({ picker, draft, onDraft }: Props) {
  const t = useT();
  const folders = useLocalized(foldersOf)(useDashboards(), 'shared');
  // Keeps `newName` when another folder is chosen, so the chip of the new folder stays and can be
  // chosen again. A null id stands for no folder.
  const choice = (folderId: string | null) => ({
    selected: !draft.useNew && draft.folderId === folderId,
    onPress: () => onDraft({ ...draft, folderId, useNew: false }),
  });
  const nameNewFolder = () =>
    askForNewFolder(picker, {
      initialName: draft.newName,
      // Saves nothing to the server; it is async because the prompt expects a promise. With folder
      // 'f1' chosen and "Sales" typed, `folderId` stays 'f1', but `useNew` makes `placeOf` return
      // only the name "Sales".
      onSave: async (newName) => onDraft({ ...draft, newName, useNew: true }),
    });

  return (
    <>
      <Caption title={t('dlist.folder')} />
      <View style={styles.chips}>
        <FolderChip label={t('dlist.noFolder')} {...choice(null)} />
        {folders.map(({ id, name }) => (
          <FolderChip key={id} masked label={name} {...choice(id)} />
        ))}
        {draft.newName && (
          <FolderChip
            masked
            label={draft.newName}
            selected={draft.useNew}
            onPress={() => onDraft({ ...draft, useNew: true })}
          />
        )}
        <FolderChip
          adds
          label={t(draft.newName ? 'dlist.folderOther' : 'dlist.folderNew')}
          onPress={nameNewFolder}
        />
      </View>
    </>
  );
}

type ChipProps = {
  label: string;
  selected?: boolean;
  /**
   * Set for folder names, and left out for the translated labels.
   */
  masked?: boolean;
  /**
   * Marks the chip that opens the name prompt. It is an action and not a choice, so it is never
   * shown as selected.
   */
  adds?: boolean;
  onPress: () => void;
};

function FolderChip({ label, selected = false, masked, adds, onPress }: ChipProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      {...selectedProps(selected)}
      style={[styles.chip, selected && styles.selected, adds && styles.adds]}
      onPress={() => {
        tap();
        onPress();
      }}
    >
      {adds && <FolderPlusGlyph size={18} />}
      <View style={styles.labelBox} {...(masked ? PRIVATE_VIEW_PROPS : null)}>
        <AppText
          numberOfLines={1}
          style={[styles.label, selected && styles.selectedLabel, adds && styles.addsLabel]}
        >
          {label}
        </AppText>
      </View>
    </Pressable>
  );
}

/**
 * A chip is at most as wide as the row, and its label box may shrink, so a long folder name is cut
 * to one line instead of running over the edge.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    minHeight: 38,
    paddingHorizontal: 14,
    borderRadius: radii.pill,
    backgroundColor: colors.bg,
  },
  selected: { backgroundColor: colors.text },
  adds: { backgroundColor: colors.card, borderWidth: 1, borderColor: colors.line },
  labelBox: { flexShrink: 1 },
  label: { fontFamily: fonts.bodyMedium, fontSize: 14 },
  selectedLabel: { color: '#FFFFFF' },
  addsLabel: { color: colors.brand },
});
