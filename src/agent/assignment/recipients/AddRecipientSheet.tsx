/*
 * Shows a sheet in which people are ticked and then added to an assignment together. The outer
 * component owns the sheet frame, while Candidates loads the people, keeps the picked ids and runs
 * the adding. Each row reports a press back to Candidates, which toggles the id and derives from
 * it both the ticks and the footer's label. The sheet closes itself after adding only if
 * addRecipients reports success.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { agent } from '@/api/agent/agent';
import type { Assignment, RecipientCandidate } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useLoad } from '@/lib/async/useLoad';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { LockIcon, PeopleIcon, CheckIcon } from '@/ui/icons/icons';
import { LazyRows } from '@/ui/lists/LazyRows';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { avatarTint } from '@/ui/people/avatarTint';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import { AppText } from '@/ui/text/AppText';
import { colors, chevronColor } from '@/ui/tokens/colors';
import { disc } from '@/ui/tokens/shape';
import { addRecipients } from '../../actions/sharingActions';
import { homeStyles } from '../../kit/rowStyles';
import { assignmentShortTitle } from '../../labels/assignmentLabels';
import { assignmentStyles as shared } from '../assignmentStyles';
import { personRow, roleText, SharingNote } from './recipientParts';

type Props = { orgId: string; assignment: Assignment; onClose: () => void };

export function AddRecipientSheet({ visible, ...props }: Props & { visible: boolean }) {
  const t = useT();
  // Serves as the key of Candidates: when it changes, React mounts a new one, so the picks and the
  // load start over instead of carrying on from an earlier opening.
  const opening = useOpeningKey(visible);
  return (
    <Sheet
      card
      bodyPadded={false}
      visible={visible}
      title={t('agent.sharedAdd')}
      onClose={props.onClose}
    >
      <Candidates key={opening} {...props} />
    </Sheet>
  );
}

function Candidates({ orgId, assignment, onClose }: Props) {
  const t = useT();
  const { id } = assignment;
  // Until there is data, candidates is an empty list. That's why the note about having nobody to
  // add also waits for the "ready" status; otherwise it would show while loading or after an
  // error.
  const {
    status,
    data: candidates = [],
    retry,
  } = useLoad(`${orgId}:${id}`, () => agent.assignments.candidates(orgId, id));
  // Holds ids rather than candidate objects, so a pick still matches its person after a retry has
  // brought new objects.
  const [pickedIds, setPickedIds] = useState<string[]>([]);
  // The adding runs through runAlone, and the flag beside it drives the footer's loading state.
  const [adding, runAlone] = useSingleFlight();
  // Filtering the candidates puts the picks in list order, not in the order of the taps, and
  // leaves out ids that are no longer listed. The result holds the very objects from the list,
  // which the rows rely on when they test picked.includes(candidate).
  const picked = candidates.filter(({ user_id }) => pickedIds.includes(user_id));
  const [first] = picked;

  // Works from the ids handed to the updater, not from those of the render, so two quick taps on
  // different rows both count.
  function toggle(userId: string) {
    setPickedIds((ids) =>
      ids.includes(userId) ? ids.filter((one) => one !== userId) : [...ids, userId],
    );
  }

  // Without success the sheet stays open and the picks remain, so the user can press the button
  // again.
  async function add() {
    if (await addRecipients(orgId, assignment, picked)) onClose();
  }

  // No pick gives the prompt to choose, one pick gives that person's name, and three picks give
  // the number 3. The footer is disabled in the first case, so add doesn't run with an empty list
  // from there.
  function footerLabel() {
    if (!first) return t('agent.sharedAddPick');
    return picked.length === 1
      ? t('agent.sharedAddName', { name: first.name })
      : t('agent.sharedAddMany', { n: picked.length });
  }

  return (
    <>
      <SheetScroll contentContainerStyle={styles.content}>
        <AppText style={shared.muted}>
          {t('agent.sharedAddLead', { title: assignmentShortTitle(assignment) })}
        </AppText>
        {status === 'loading' && <RainbowSpinner size={22} style={styles.spinner} />}
        {status === 'error' && <FailedBlock text={t('agent.sharedAddLoadError')} onRetry={retry} />}
        {status === 'ready' && candidates.length === 0 && (
          <AppText style={shared.body}>{t('agent.sharedAddEmpty')}</AppText>
        )}
        {candidates.length > 0 && (
          <View style={shared.list}>
            <LazyRows>
              {candidates.map((candidate, index) => (
                <CandidateRow
                  key={candidate.user_id}
                  candidate={candidate}
                  picked={picked.includes(candidate)}
                  first={index === 0}
                  onPress={() => toggle(candidate.user_id)}
                />
              ))}
            </LazyRows>
          </View>
        )}
        <SharingNote icon={PeopleIcon} text={t('agent.sharedAddRule')} />
      </SheetScroll>
      <SheetFooter
        label={footerLabel()}
        haptic={false}
        disabled={!first}
        loading={adding}
        onPress={() => void runAlone(add)}
      />
    </>
  );
}

/**
 * first is about the position in the list and merely leaves out the divider above the top row; it
 * has nothing to do with the first picked person in Candidates.
 */
type RowProps = {
  candidate: RecipientCandidate;
  picked: boolean;
  first: boolean;
  onPress: () => void;
};

/**
 * An unavailable candidate stays in the list but can't be pressed: the row is disabled and has no
 * tick box, and it shows the reason if there is one.
 */
function CandidateRow({ candidate, picked, first, onPress }: RowProps) {
  const { user_id, name, avatar_url, available, reason } = candidate;
  // An empty role text leaves out the caption, so the row doesn't keep a blank line for it.
  const role = useLocalized(roleText)(candidate.role);
  return (
    <TapTarget
      role="checkbox"
      aria-checked={picked}
      disabled={!available}
      onPress={onPress}
      style={[personRow, !first && homeStyles.divided]}
      pressedStyle={shared.pressed}
    >
      <View style={!available && styles.faded}>
        <ProfileAvatar size={40} name={name} avatarUrl={avatar_url} tint={avatarTint(user_id)} />
      </View>
      <Private style={shared.grow}>
        <AppText numberOfLines={1} style={[shared.strong, !available && styles.unavailable]}>
          {name}
        </AppText>
        {role ? <AppText style={shared.caption}>{role}</AppText> : null}
        {!available && reason ? (
          <View style={styles.reason}>
            <LockIcon size={12} color={colors.warnInk} />
            <AppText style={[shared.caption, shared.grow, styles.reasonText]}>{reason}</AppText>
          </View>
        ) : null}
      </Private>
      {available && (
        <View style={[styles.box, picked && styles.checked]}>
          {picked && <CheckIcon size={15} color={colors.card} />}
        </View>
      )}
    </TapTarget>
  );
}

/**
 * The fading applies to the avatar and the paler colour to the name, not to the whole row, so the
 * reason why someone can't be picked stays easy to read.
 */
const styles = StyleSheet.create({
  content: { gap: 14, padding: 16, paddingBottom: 130 },
  spinner: { alignSelf: 'center', marginVertical: 24 },
  faded: { opacity: 0.45 },
  unavailable: { color: colors.textTertiary },
  reason: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  reasonText: { color: colors.warnInk },
  box: {
    ...disc(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: chevronColor,
  },
  checked: { borderColor: colors.brand, backgroundColor: colors.brand },
});
