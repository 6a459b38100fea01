/*
 * Collects the name, scope, people and folder of a new dashboard. The page keeps none of them
 * itself: each control writes its part through `changeDraft`, and the changed draft comes back as
 * a prop. Choosing 'mine' hides people and folder but leaves `share` in the draft, so they
 * reappear with 'shared'. Nothing is validated here; `onNext` decides whether the flow goes on.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { warmIconNames } from '@/looks/catalogue/iconSearch';
import { refreshOrgMembers } from '@/session/members';
import { Private } from '@/ui/feedback/Private';
import { DISMISS_ON_DRAG } from '@/ui/keyboard/dismissOnDrag';
import { useSlidIn } from '@/ui/sheet/paging/PageSheetTransition';
import { SheetScroll, SheetTextInput } from '@/ui/sheet/sheetContent';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { radii } from '@/ui/tokens/shape';
import { LockGlyph, TeamGlyph } from '../glyphs';
import type { Picker } from '../pickerStore';
import { Caption } from '../sharing/Caption';
import { FolderChips } from '../sharing/FolderChips';
import { PeopleBlock } from '../sharing/PeopleBlock';
import type { CreateDraft } from './createDraft';
import { Option } from './Option';

type Props = {
  picker: Picker;
  draft: CreateDraft;
  canPick: boolean;
  /**
   * Brings in the choice of scope and the folder chips. Without it the scope stays as the draft
   * began.
   */
  structure: boolean;
  onNext: () => void;
};

/** The new dashboard's name, who sees it, and its folder. */
export function CreateMainPage({ picker, draft, canPick, structure, onNext }: Props) {
  const t = useT();
  const { name, source, scope, share } = draft;
  // Called without its object from here on, so the store's method must not depend on `this`.
  const { changeDraft } = picker;
  // Fixed at the first render, so typing the first letter doesn't alter the focus setting. A copy
  // arrives with a name already filled in and therefore doesn't take the focus.
  const [startedEmpty] = useState(name === '');
  const slidIn = useSlidIn();

  // `void` makes the effect return undefined, since React would take any other return value for a
  // cleanup function. A failed refresh is ignored.
  useEffect(() => void refreshOrgMembers().catch(() => {}), []);
  useEffect(() => {
    // Waits until the page has slid in, to keep this work out of the animation.
    if (slidIn) warmIconNames();
  }, [slidIn]);

  // People can be picked for any shared dashboard, folders only with `structure`. A change of
  // people copies the rest of `share`, as `changeDraft` is handed the whole object and the chosen
  // folder would otherwise be lost.
  return (
    <>
      <SheetScroll keyboardDismissMode={DISMISS_ON_DRAG} contentContainerStyle={styles.page}>
        {source && (
          <Private>
            <AppText numberOfLines={2} style={styles.copyOf}>
              {t('dlist.copyOf', { name: source.dashboard.name })}
            </AppText>
          </Private>
        )}
        <SheetTextInput
          // Focused off screen, the field would make a browser scroll the sliding page into view.
          autoFocus={startedEmpty && slidIn}
          value={name}
          onChangeText={(typed) => changeDraft({ name: typed })}
          aria-label={t('dlist.namePlaceholder')}
          placeholder={t('dlist.namePlaceholder')}
          placeholderTextColor={colors.textTertiary}
          maxLength={40}
          returnKeyType="done"
          style={styles.field}
        />
        {structure && (
          <>
            <Caption title={t('dlist.who')} />
            <Option
              icon={LockGlyph}
              title={t('dlist.onlyMe')}
              text={t('dlist.onlyMeText')}
              selected={scope === 'mine'}
              onPress={() => changeDraft({ scope: 'mine' })}
            />
            <Option
              icon={TeamGlyph}
              title={t('dlist.team')}
              text={t('dlist.teamText')}
              selected={scope === 'shared'}
              onPress={() => changeDraft({ scope: 'shared' })}
            />
          </>
        )}
        {scope === 'shared' && (
          <>
            <PeopleBlock
              picked={share.picked}
              canPick={canPick}
              onPicked={(picked) => changeDraft({ share: { ...share, picked } })}
            />
            {structure && (
              <FolderChips
                picker={picker}
                draft={share}
                onDraft={(changed) => changeDraft({ share: changed })}
              />
            )}
          </>
        )}
      </SheetScroll>
      <SheetFooter label={t('dlist.next')} onPress={onNext} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20 },
  copyOf: {
    marginBottom: 12,
    textAlign: 'center',
    fontSize: 13,
    lineHeight: 18,
    color: colors.textSecondary,
  },
  field: {
    paddingHorizontal: 16,
    paddingVertical: 15,
    borderRadius: radii.control,
    backgroundColor: colors.bg,
    fontFamily: fonts.bodyMedium,
    fontSize: 17,
    color: colors.text,
  },
});
