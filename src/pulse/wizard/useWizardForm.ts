/*
 * Holds the form, derives the draft from it on each render, and after a short delay asks which
 * recipients have access whenever the chosen points change. An answer is stored with the key it
 * was asked for, so checking and checkFailed are worked out by comparing keys and need no flags of
 * their own.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useT } from '@/i18n/translate';
import { isEligible } from '../schedules/recipients';
import type { WizardProps } from '../sheet/sheetProps';
import { buildDraft, openingForm, type WizardForm } from './wizardForm';

/**
 * Quick presses on several points lead to one check, since each new key clears the pending timer.
 */
const ELIGIBILITY_DELAY_MS = 180;

export type WizardState = ReturnType<typeof useWizardForm>;

/** The wizard's fields, and the check that drops recipients who may not see the chosen points. */
export function useWizardForm(props: WizardProps) {
  const { visible, kind, points, recipients, onResolveEligibleRecipients: resolve } = props;
  const t = useT();
  const [form, setForm] = useState(() => openingForm(t, props));
  const [retries, setRetries] = useState(0);
  const [checked, setChecked] = useState<{ key: string; ids: string[] | null } | null>(null);
  const draft = buildDraft(form, props);

  const applies = visible && kind === 'scheduled_report' && resolve && draft.pointIds.length > 0;
  // A retry raises the counter and so changes the key, from [["p1"],0] to [["p1"],1], which runs
  // the effect again for the same points.
  const key = applies ? JSON.stringify([draft.pointIds, retries]) : null;
  // A rejected check becomes null, which differs from []: null means the check failed, [] that
  // nobody has access.
  const ask = useEffectEvent(
    async () => (await resolve?.(draft.pointIds).catch(() => null)) ?? null,
  );
  useEffect(() => {
    if (!key) return undefined;
    const check = new AbortController();
    const timer = setTimeout(() => {
      void ask().then((ids) => {
        // An answer that arrives after the key has changed would filter the recipients by the old
        // points, so it is dropped.
        if (check.signal.aborted) return;
        setChecked({ key, ids });
        if (ids)
          setForm((old) => ({
            ...old,
            recipientIds: old.recipientIds.filter((id) => ids.includes(id)),
          }));
      });
    }, ELIGIBILITY_DELAY_MS);
    return () => {
      clearTimeout(timer);
      check.abort();
    };
  }, [key]);

  const checking = key !== null && checked?.key !== key;
  const checkFailed = key !== null && !checking && !checked?.ids;
  // An event notification is never checked, so it holds nobody back.
  const eligible =
    key && checked
      ? (checked.ids ?? [])
      : resolve && kind === 'scheduled_report' && !key
        ? []
        : null;
  return {
    form,
    draft,
    points,
    recipients,
    eligible,
    checking,
    checkFailed,
    recipientsValid:
      form.recipientIds.length > 0 &&
      !checking &&
      !checkFailed &&
      form.recipientIds.every((id) => isEligible(eligible, id)),
    retryCheck: () => setRetries(retries + 1),
    // Both setters build on the latest form, so two edits in one batch do not overwrite each
    // other.
    change: (fields: Partial<WizardForm>) => setForm((old) => ({ ...old, ...fields })),
    changePart: <Part extends 'report' | 'event' | 'avatar'>(
      part: Part,
      fields: Partial<WizardForm[Part]>,
    ) => setForm((old) => ({ ...old, [part]: { ...old[part], ...fields } })),
  };
}
