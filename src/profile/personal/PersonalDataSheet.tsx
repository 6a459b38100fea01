/*
 * Runs the personal data sheet as three pages: the data, a new e-mail address, and the code sent
 * to it. The component holds the typed name and the current page, while the e-mail hook holds the
 * address and code and moves the pages through its callbacks. Unsaved input on any page marks the
 * sheet dirty, so closing asks first.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { getMe, saveName, useMe } from '@/session/me';
import { confirmUnsaved } from '@/ui/feedback/confirmUnsaved';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { PageSheetTransition } from '@/ui/sheet/paging/PageSheetTransition';
import { Sheet } from '@/ui/sheet/Sheet';
import { colors } from '@/ui/tokens/colors';
import { CodePage } from './email/CodePage';
import { EmailPage } from './email/EmailPage';
import { useEmailChange } from './email/useEmailChange';
import { PersonalDataPage } from './PersonalDataPage';

type Props = { visible: boolean; onClose: () => void };

/**
 * The order matters: the positions decide which way a page slides.
 */
const PAGES = ['data', 'email', 'code'] as const;
type Page = (typeof PAGES)[number];
const TITLES = {
  data: 'profile.personalData',
  email: 'profile.newEmail',
  code: 'onb.auth.codeTitle',
} as const;

/** The user's own name, photo, e-mail address and Telegram account. */
export default function PersonalDataSheet(props: Props) {
  // The key comes from the opening, so a new one mounts fresh state: the first page and no
  // leftover e-mail input.
  return <PersonalData key={useOpeningKey(props.visible)} {...props} />;
}

function PersonalData({ visible, onClose }: Props) {
  const t = useT();
  const me = useMe();
  const [name, setName, settle] = useKeptInput('own-name', me.name, visible);
  const [saving, run] = useSingleFlight();
  const [{ page, direction }, setStep] = useState({ page: 'data' as Page, direction: 'forward' });
  const email = useEmailChange({
    isOpen: visible,
    // Moves on only from the address page. A code resent from the code page leaves that page as it
    // is, and a late reply doesn't pull back a user who returned to the data.
    onCodeSent: () => open('code', 'email'),
    onChanged: () => open('data'),
  });
  // The typed name is trimmed for the comparison, so a trailing space alone doesn't enable saving.
  const changed = name.trim() !== me.name;
  // An address counts as unsaved on the e-mail and code pages; back on the data page it no longer
  // holds up closing.
  const typesEmail = page !== 'data' && email.typed !== '';

  /** With `from`, only if that page is still shown: a reply may come after the user has left it. */
  function open(next: Page, from?: Page) {
    // The updater sees the newest page; the one in this closure may be stale when a reply arrives.
    setStep((step) => {
      if (from && step.page !== from) return step;
      // From data (0) to email (1) is forward; from code (2) to email (1) is backward.
      const isForward = PAGES.indexOf(next) > PAGES.indexOf(step.page);
      return { page: next, direction: isForward ? 'forward' : 'backward' };
    });
  }

  // Compares with the name as it was when the save began. If the field still holds it, the saved
  // form replaces it, so the field and the profile agree and the change mark clears; if the user
  // typed on, the newer text remains.
  async function save() {
    const { ok } = await saveWithFeedback(() => saveName(name), { saved: t('mem.nameSaved') });
    settle(ok);
    // What was typed meanwhile stays.
    if (ok) setName((typed) => (typed === name ? getMe().name : typed));
    return ok;
  }

  async function saveAndClose() {
    // Closes only after success; a failed save keeps the sheet and the typed name.
    if (await run(save)) onClose();
  }

  function askToLeave() {
    // Saving covers the name alone, so it isn't offered while a typed address would be lost with
    // the sheet, nor while a save is already running.
    const canSave = !typesEmail && !saving;
    confirmUnsaved({ onSave: canSave ? () => void saveAndClose() : undefined, onDiscard: onClose });
  }

  return (
    <Sheet
      card
      visible={visible}
      name="personal_data"
      title={t(TITLES[page])}
      backgroundColor={colors.bg}
      dirty={changed || typesEmail}
      onCloseAttempt={askToLeave}
      onBack={page === 'data' ? undefined : () => open(page === 'code' ? 'email' : 'data')}
      onClose={onClose}
    >
      <PageSheetTransition pageKey={page} direction={direction} style={styles.fill}>
        {page === 'email' ? (
          <EmailPage change={email} />
        ) : page === 'code' ? (
          <CodePage change={email} />
        ) : (
          <PersonalDataPage
            name={name}
            onChangeName={setName}
            changed={changed}
            saving={saving}
            onSave={() => changed && void run(save)}
            onChangeEmail={() => open('email')}
          />
        )}
      </PageSheetTransition>
    </Sheet>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
