import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale } from '../i18n/locale';
import { LOCALES } from '../i18n/locales';
import { useT } from '../i18n/translate';
import { openRoute } from '../lib/navigation';
import { canManageDashboardContent, canManageGrants, canManageOperationalData } from '../lib/roles';
import { useAgentAccess } from '../session/agentAccess';
import { OtaUpdateCard } from '../release/ota/OtaUpdateCard';
import { switchOrg, useCurrentOrgId } from '../session/currentOrg';
import { useMe } from '../session/me';
import { useOrgs } from '../session/organisations';
import { confirmSheet } from '../ui/feedback/confirmSheet';
import { PRIVATE_VIEW_PROPS } from '../ui/feedback/Private';
import { CheckIcon, ChevronRightIcon } from '../ui/icons/icons';
import { lazySheet } from '../ui/lazy/lazySheet';
import { GroupLabel, InsetGroup } from '../ui/lists/InsetGroup';
import { ProfileAvatar } from '../ui/people/ProfileAvatar';
import { useTabBarClearance } from '../ui/screen/layoutOffsets';
import { AppText } from '../ui/text/AppText';
import { chevronColor, colors } from '../ui/tokens/colors';
import { fonts } from '../ui/tokens/fonts';
import { openLegalPage } from './legalPages';
import { ProfileRow } from './ProfileRow';

const LanguageSheet = lazySheet(() => import('./LanguageSheet'));

type Props = { onLogout: () => void };

export default function ProfileScreen({ onLogout }: Props) {
  const t = useT();
  const insets = useSafeAreaInsets();
  const clearance = useTabBarClearance();
  const me = useMe();
  const orgs = useOrgs();
  const currentOrgId = useCurrentOrgId();
  const org = orgs.find(({ id }) => id === currentOrgId);
  const hasAgent = useAgentAccess().tabEnabled;
  const locale = useLocale();
  const [choosesLanguage, setChoosesLanguage] = useState(false);
  const language = LOCALES.find(({ code }) => code === locale)?.native;

  function askToLogout() {
    confirmSheet({
      title: t('profile.logoutQuestion'),
      actions: [{ label: t('profile.logout'), destructive: true, onPress: onLogout }],
    });
  }

  return (
    <View style={styles.root}>
      <ScrollView
        contentContainerStyle={{
          paddingTop: Math.max(insets.top, 28) + 16,
          paddingHorizontal: 20,
          paddingBottom: clearance,
        }}
      >
        <View style={styles.person} {...PRIVATE_VIEW_PROPS}>
          <ProfileAvatar name={me.name || me.email} avatarUrl={me.avatarUrl} size={64} />
          <View style={styles.names}>
            <AppText numberOfLines={2} style={styles.name}>
              {me.name || me.email}
            </AppText>
            {me.name !== '' && (
              <AppText variant="caption" numberOfLines={1}>
                {me.email}
              </AppText>
            )}
          </View>
        </View>

        <GroupLabel>{t('profile.organizations')}</GroupLabel>
        <InsetGroup variant="card">
          {orgs.map(({ id, name }, place) => (
            <ProfileRow
              key={id}
              first={place === 0}
              label={name}
              selected={id === currentOrgId}
              onPress={() => switchOrg(id)}
            >
              {id === currentOrgId && <CheckIcon size={20} color={colors.brand} />}
            </ProfileRow>
          ))}
        </InsetGroup>

        {org && (
          <InsetGroup variant="card" style={styles.last}>
            <ProfileRow
              first
              label={t('org.groupTeam')}
              value={t('org.teamRowSub')}
              onPress={() => openRoute('org-team', { orgId: org.id })}
            >
              <ChevronRightIcon size={18} color={chevronColor} />
            </ProfileRow>
            {canManageDashboardContent(org.role) && (
              <ProfileRow
                label={t('profile.dashAccess')}
                value={canManageGrants(org.role) ? undefined : t('dm.rowSubEditor')}
                onPress={() => openRoute('org-dashboards', { orgId: org.id })}
              >
                <ChevronRightIcon size={18} color={chevronColor} />
              </ProfileRow>
            )}
            {canManageOperationalData(org.role) && (
              <ProfileRow
                label={t('org.groupData')}
                value={t('org.dataRowSub')}
                onPress={() => openRoute('org-data', { orgId: org.id })}
              >
                <ChevronRightIcon size={18} color={chevronColor} />
              </ProfileRow>
            )}
          </InsetGroup>
        )}

        {org && hasAgent && (
          <InsetGroup variant="card" style={styles.last}>
            <ProfileRow
              first
              label={t('agent.memTitle')}
              sub={t('agent.memRowSub')}
              onPress={() => openRoute('agent-memory', { orgId: org.id })}
            >
              <ChevronRightIcon size={18} color={chevronColor} />
            </ProfileRow>
          </InsetGroup>
        )}

        <GroupLabel>{t('profile.settings')}</GroupLabel>
        <InsetGroup variant="card">
          <ProfileRow
            first
            label={t('profile.language')}
            value={language}
            onPress={() => setChoosesLanguage(true)}
          >
            <ChevronRightIcon size={18} color={chevronColor} />
          </ProfileRow>
          <ProfileRow
            label={t('help.rowTitle')}
            value={t('help.rowSub')}
            onPress={() => openRoute('training')}
          >
            <ChevronRightIcon size={18} color={chevronColor} />
          </ProfileRow>
          <ProfileRow label={t('profile.privacyPolicy')} onPress={() => openLegalPage('privacy')}>
            <ChevronRightIcon size={18} color={chevronColor} />
          </ProfileRow>
        </InsetGroup>

        <InsetGroup variant="card" style={styles.last}>
          <ProfileRow first destructive label={t('profile.logout')} onPress={askToLogout} />
        </InsetGroup>

        <OtaUpdateCard style={styles.last} />
      </ScrollView>
      <LanguageSheet
        wanted={choosesLanguage}
        onMissing={() => setChoosesLanguage(false)}
        name="profile_language"
        visible={choosesLanguage}
        onClose={() => setChoosesLanguage(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.bg },
  person: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingBottom: 6 },
  names: { flex: 1, gap: 2 },
  name: { fontFamily: fonts.bodyBold, fontSize: 22, lineHeight: 28 },
  last: { marginTop: 22 },
});
