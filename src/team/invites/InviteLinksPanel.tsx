import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useCurrentOrgId } from '@/session/currentOrg';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { useForegroundReload } from '@/ui/timing/appActive';
import { AddRow } from '../kit/AddRow';
import { LoadCard } from '../kit/LoadCard';
import { InviteLinkCard } from './InviteLinkCard';
import { refreshInviteLinks, useInviteLinkLoadState, useInviteLinks } from './inviteLinks';
import { InviteSheet, type InviteScope } from './InviteSheet';

/** The row that creates an invitation, and the links that wait to be used. */
export function InviteLinksPanel(scope: InviteScope) {
  const t = useT();
  const orgId = useCurrentOrgId();
  const links = useInviteLinks();
  const { status } = useInviteLinkLoadState();
  const [creating, setCreating] = useState(false);
  // Each opening has its own state, so a late reply to an earlier one can't turn its page.
  const opening = useOpeningKey(creating);

  useEffect(() => void refreshInviteLinks().catch(() => {}), [orgId]);
  // People send the link from another app, and come back: by then it may have been used.
  useForegroundReload(refreshInviteLinks);

  return (
    <>
      <AddRow
        label={t('org.inviteCreate')}
        caption={t('org.inviteCreateCaption')}
        tileSize={36}
        style={styles.create}
        onPress={() => setCreating(true)}
      />
      {status === 'error' ? (
        <LoadCard status={status} failed="org.invitesLoadFailed" onRetry={refreshInviteLinks} />
      ) : (
        links.length > 0 && (
          <>
            <GroupLabel>{t('org.inviteActive', { n: links.length })}</GroupLabel>
            <View style={styles.links}>
              {links.map((link) => (
                <InviteLinkCard
                  key={link.id}
                  link={link}
                  org={scope.org}
                  dashboards={scope.dashboards}
                />
              ))}
            </View>
          </>
        )
      )}
      <InviteSheet key={opening} {...scope} visible={creating} onClose={() => setCreating(false)} />
    </>
  );
}

const styles = StyleSheet.create({ create: { marginTop: 16 }, links: { gap: 10 } });
