/*
 * Pairs a profile row with the brand sheet that it opens.
 */
import { useState } from 'react';
import { useT } from '@/i18n/translate';
import type { Org } from '@/session/organisations';
import { EditIcon } from '@/ui/icons/icons';
import { lazySheet } from '@/ui/lazy/lazySheet';
import { ProfileRow } from '../ProfileRow';

const OrgBrandSheet = lazySheet(() => import('./OrgBrandSheet'));

/** Opens the brand of the current organisation. */
export function BrandRow({ org }: { org: Org }) {
  const t = useT();
  // The organisation is stored together with the flag at the press, so a switch to another one
  // doesn't change what an open sheet edits. Closing keeps it, and the next press takes the
  // current one.
  const [opened, setOpened] = useState({ org, visible: false });
  const close = () => setOpened({ ...opened, visible: false });
  return (
    <>
      <ProfileRow
        Icon={EditIcon}
        label={t('org.brand.title')}
        caption={t('org.brand.rowSub')}
        onPress={() => setOpened({ org, visible: true })}
      />
      <OrgBrandSheet {...opened} onClose={close} />
    </>
  );
}
