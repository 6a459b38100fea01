/*
 * Holds the drafts of an organisation's name and description, tells whether they differ from the
 * stored texts, and saves them with two parallel requests. Each draft is settled by the outcome of
 * its own request. Failures are reported, signalled and kept in `failure` for the form to show.
 */
import { useState } from 'react';
import { reportClientError } from '@/analytics/analytics';
import { useT } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { renameOrganization, saveOrgAbout, type Org } from '@/session/organisations';
import { orgGuard } from '@/session/orgGuard';
import { notifySaved, saveErrorMessage } from '@/ui/feedback/saveFeedback';
import { useFormFailure } from '@/ui/forms/useFormFailure';
import { useKeptInput } from '@/ui/navigation/keptInput';

/** An organisation's name and description while they are edited. Saving both takes two requests: one may fail. */
export function useOrgTexts(org: Org, isOpen: boolean) {
  const t = useT();
  const savedAbout = org.about ?? '';
  // The keys carry the organisation's id, which keeps the drafts of two organisations apart.
  const [name, setName, settleName] = useKeptInput(`org-name/${org.id}`, org.name, isOpen);
  const [about, setAbout, settleAbout] = useKeptInput(`org-about/${org.id}`, savedAbout, isOpen);
  const [failure, setFailure] = useState<string | null>(null);
  const [saving, run] = useSingleFlight();
  const signalFailure = useFormFailure();
  // Outer spaces don't count as a change: ' Cafe ' against a stored 'Cafe' leaves `renames` false.
  const renames = name.trim() !== org.name;
  const describes = about.trim() !== savedAbout;

  /** True once all is stored. What failed stays, and is all that the next save sends. */
  async function save(): Promise<boolean> {
    // Taken before the requests, to remember which organisation was current when the save began.
    // After a switch the success message is withheld, while failures are still shown.
    const isSameOrg = orgGuard();
    setFailure(null);
    // `allSettled` waits for both outcomes, where `Promise.all` would reject at the first failure
    // and hide how the other request ended.
    const [naming, describing] = await Promise.allSettled([
      renameOrganization(org.id, name),
      saveOrgAbout(org.id, about),
    ]);
    const named = naming.status === 'fulfilled';
    const described = describing.status === 'fulfilled';
    settleName(named);
    settleAbout(described);

    // Only a text that was both changed and stored is announced: a new name with an untouched
    // description gives 'org.nameSaved', even though both requests succeeded.
    const stored = storedText(renames && named, describes && described);
    if (stored && isSameOrg()) notifySaved(t(stored));
    if (!named) fail(t('org.renameTitle'), naming.reason);
    if (!described) fail(t('org.brand.about'), describing.reason);
    return named && described;
  }

  function fail(field: string, reason: unknown) {
    reportClientError(reason, 'save_failed');
    const message = `${field}: ${saveErrorMessage(reason)}`;
    signalFailure(message);
    setFailure(message);
  }

  return {
    name,
    setName,
    about,
    setAbout,
    changed: renames || describes,
    isValid: name.trim() !== '',
    failure,
    saving,
    save: () => run(save),
  };
}

function storedText(name: boolean, about: boolean) {
  if (name && about) return 'org.brand.saved';
  if (name) return 'org.nameSaved';
  return about ? 'org.brand.aboutSaved' : null;
}
