/*
 * Lets the user choose a colour and either an icon or letters, and shows the result on a live tile
 * at the top. A single draft holds the state: the handlers here and the own-colour palette go
 * through `change`, which stores the merged draft and reports it to the host in the same step. The
 * tile, swatches, letters editor and icon hive are all drawn from that draft. The palette hook
 * keeps its own open state, which the veil and the floating panel share.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useLocale } from '@/i18n/locale';
import { useT } from '@/i18n/translate';
import { Segmented } from '@/ui/controls/Segmented';
import { Private } from '@/ui/feedback/Private';
import { useSlidIn } from '@/ui/sheet/paging/PageSheetTransition';
import { AppText } from '@/ui/text/AppText';
import { colors, mixColors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { iconName } from '../catalogue/iconNames';
import { DashboardTile } from '../DashboardTile';
import { IconHive } from '../hive/IconHive';
import { letterIdeas } from '../letters';
import type { LookDraft } from '../look';
import { ColorSwatches } from './ColorSwatches';
import { LettersEditor } from './LettersEditor';
import { OwnColorPanel } from './OwnColorPanel';
import { useOwnColorPalette } from './useOwnColorPalette';
import { usePop } from './usePop';
import { Veil } from './Veil';

type Props = {
  /**
   * Feeds the title and the letter ideas. It is not edited here.
   */
  name: string;
  /** Read once. */
  initial: LookDraft;
  /**
   * Gets the whole merged draft on each change, and nothing on mount, so until the first call the
   * host has to go by `initial`.
   */
  onDraft: (draft: LookDraft) => void;
  /** The icons in honeycomb order. */
  order: readonly number[];
  /** Shown under the name until the first change. */
  caption?: string;
  /** The host's footer. */
  children?: ReactNode;
};

/** Edits a dashboard's look. It saves nothing: the host keeps the last draft. */
export function IconPage({ name, initial, onDraft, order, caption, children }: Props) {
  const t = useT();
  const locale = useLocale();
  const [draft, setDraft] = useState(initial);
  const [touched, setTouched] = useState(false);
  // Starts false, so a page opened on a letters look does not ask for focus. Choosing letters in
  // the switch sets it just before the editor mounts.
  const [focusLetters, setFocusLetters] = useState(false);
  // Mounting a hundred cells while the page still slides in would make the slide stutter.
  const slidIn = useSlidIn();
  // The tile grows to 1.08 in 90 ms and springs back to 1.
  const { pop, popStyle } = usePop('out');
  const ideas = letterIdeas(name);
  const showsLetters = draft.kind === 'letters';

  // Merges into the draft of the current render, so two calls in one handler would lose the fields
  // of the first. Fields that change together have to go in one call, as `setKind` does with
  // `kind` and `letters`.
  function change(fields: Partial<LookDraft>) {
    const changed = { ...draft, ...fields };
    setDraft(changed);
    setTouched(true);
    onDraft(changed);
  }

  // Own colours reach the draft without a pop. A drag over the field reports a colour for each
  // move, and each one would restart the bounce.
  const palette = useOwnColorPalette(draft.color, (color) => change({ color }));

  // Picking the selected icon again does nothing, so there is no haptic and the caption stays.
  function pickIcon(icon: number) {
    if (icon === draft.icon) return;
    tap();
    change({ icon });
    pop();
  }

  // A palette colour replaces the own colour in the draft, so the panel closes. The hook still
  // remembers the own colour for the next opening.
  function pickPaletteColor(color: string) {
    palette.close();
    change({ color });
    pop();
  }

  // Typed letters survive a switch to icons and back, because both kinds live in the draft. Only
  // empty letters are filled, with the first idea: '' with ideas ['SA', 'S'] becomes 'SA', while
  // 'XY' stays 'XY'. Without an idea they stay ''.
  function setKind(kind: LookDraft['kind']) {
    const idea = kind === 'letters' ? ideas[0] : undefined;
    palette.close();
    setFocusLetters(kind === 'letters');
    change({ kind, letters: draft.letters || (idea ?? '') });
  }

  // Takes the caption's place after the first change, or at once if the host gave no caption.
  const face = showsLetters ? t('dlist.kindLetters') : iconName(draft.icon, locale);
  return (
    <View style={styles.fill}>
      <View style={styles.head}>
        <Animated.View style={popStyle}>
          <DashboardTile
            look={{ ...draft, letters: showsLetters ? draft.letters || '·' : null }}
            size={64}
            radius={19}
            inner={46}
          />
        </Animated.View>
        <Private style={styles.titles}>
          <AppText numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
          <AppText numberOfLines={2} style={styles.caption}>
            {(!touched && caption) || face}
          </AppText>
        </Private>
      </View>
      <ColorSwatches
        color={draft.color}
        onPaletteColor={pickPaletteColor}
        onOwnColor={palette.toggle}
      />
      <View style={styles.fill}>
        <View style={styles.kinds}>
          <Segmented
            options={[
              { value: 'icon', label: t('dlist.kindIcon') },
              { value: 'letters', label: t('dlist.kindLetters') },
            ]}
            value={draft.kind}
            onChange={setKind}
          />
        </View>
        <View style={styles.area}>
          {showsLetters && (
            <LettersEditor
              letters={draft.letters}
              ideas={ideas}
              autoFocus={focusLetters}
              onChange={(letters) => change({ letters })}
            />
          )}
          {!showsLetters && slidIn && (
            <IconHive
              ids={order}
              selected={draft.icon}
              color={draft.color}
              labelOf={(icon) => iconName(icon, locale)}
              emptyText={t('agent.iconEmpty')}
              onPick={pickIcon}
            />
          )}
          {palette.mounted && (
            <Veil shown={palette.shown} open={palette.open} onPress={palette.close} />
          )}
        </View>
        {palette.mounted && (
          <OwnColorPanel
            shown={palette.shown}
            open={palette.open}
            color={draft.color}
            onColor={palette.pick}
            onClose={palette.close}
          />
        )}
      </View>
      {children}
    </View>
  );
}

/**
 * `fill` serves the page and the part below the swatches. The panel is a child of that lower part,
 * so it floats over the kind switch as well, while the veil sits inside `area` and covers just the
 * editor or the hive.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 20,
    paddingTop: 16,
    paddingBottom: 4,
  },
  titles: { flex: 1, gap: 3 },
  name: { fontFamily: fonts.bodySemi, fontSize: 18 },
  caption: { fontSize: 13, lineHeight: 17, color: colors.textTertiary },
  kinds: { paddingHorizontal: 20, paddingTop: 2, paddingBottom: 14 },
  area: {
    flex: 1,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
    backgroundImage: `linear-gradient(to bottom, ${colors.card}, ${mixColors(colors.card, colors.bg, 0.75)})`,
  },
});
