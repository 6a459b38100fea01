/*
 * Shows one step of creating a dashboard and connects its buttons to the picker store. The steps
 * share a single draft there, so entries survive going back and forth. The path runs from the
 * start page, by way of the source page for a copy, to the name page and then the icon page, whose
 * footer submits. Handlers change the draft before they push a page, so the next step finds its
 * data in place.
 */
import { useT } from '@/i18n/translate';
import { IconPage } from '@/looks/picker/IconPage';
import { useOrgMembers } from '@/session/members';
import { showToast } from '@/ui/feedback/toast';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import type { Dashboard } from '../../dashboard';
import { usePickerState, type Page, type Picker } from '../pickerStore';
import { viewersCount } from '../sharing/shareDraft';
import { nameForSource, settledLook, shareOf } from './createDraft';
import { CreateMainPage } from './CreateMainPage';
import { CreateSourcePage } from './CreateSourcePage';
import { CreateStartPage } from './CreateStartPage';
import { submitCreate } from './submitCreate';

const LOOK_CAPTIONS = {
  matched: 'dlist.lookMatched',
  letters: 'dlist.lookLetters',
  source: 'dlist.lookSource',
} as const;

type Props = {
  picker: Picker;
  step: Page['kind'];
  dashboards: Dashboard[];
  canGrant: boolean;
  structure: boolean;
  onCreated: (dashboard: Dashboard) => void;
};

/** One step of creating a dashboard: how, from what, name and access, look. */
export function CreateFlow({ picker, step, dashboards, canGrant, structure, onCreated }: Props) {
  const t = useT();
  const members = useOrgMembers();
  const { create: draft, busy } = usePickerState(picker);
  const { source, chosen } = draft;

  // A blank name stops the flow here. The look is settled before the push because the icon step
  // draws nothing without `chosen`; unless the user has changed the look, it is worked out again
  // from the current name or source.
  function toLook() {
    if (draft.name.trim() === '') return showToast(t('dlist.enterName'), 'edge', 'warn');
    picker.changeDraft({ chosen: settledLook(draft) });
    picker.push({ kind: 'createIcon' });
  }

  if (step === 'createStart') {
    return (
      <CreateStartPage
        onCopy={() => picker.push({ kind: 'createSource' })}
        onBlank={() => {
          // Drops a source picked before going back, or the blank dashboard would still be created
          // as a copy.
          picker.changeDraft({ source: null });
          picker.push({ kind: 'createMain' });
        }}
      />
    );
  }
  if (step === 'createSource') {
    return (
      <CreateSourcePage
        dashboards={dashboards}
        selectedId={source?.org ? undefined : source?.dashboard.id}
        onPick={(picked) => {
          // `nameForSource` needs the draft as it was before this pick: it compares the name with
          // the one made from the earlier source, replacing that but keeping a typed one.
          picker.changeDraft({ source: picked, name: nameForSource(draft, picked) });
          picker.push({ kind: 'createMain' });
        }}
      />
    );
  }
  if (step === 'createMain') {
    return (
      <CreateMainPage
        picker={picker}
        draft={draft}
        canPick={canGrant}
        structure={structure}
        onNext={toLook}
      />
    );
  }
  if (!chosen) return null;
  // `shareOf` drops people whom this user may not grant access, so the number on the button
  // matches what is submitted.
  const n = draft.scope === 'mine' ? 0 : viewersCount(members, shareOf(draft, canGrant).picked);
  return (
    <IconPage
      name={draft.name.trim()}
      initial={chosen.look}
      order={chosen.order}
      caption={chosen.origin ? t(LOOK_CAPTIONS[chosen.origin]) : undefined}
      onDraft={(look) => picker.changeDraft({ chosen: { ...chosen, look, origin: null } })}
    >
      <SheetFooter
        label={n > 0 ? t('dlist.createFor', { n }) : t('dlist.createAction')}
        loading={busy}
        haptic={false}
        onPress={() => void submitCreate(picker, canGrant, onCreated)}
      />
    </IconPage>
  );
}
