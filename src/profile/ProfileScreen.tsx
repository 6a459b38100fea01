/*
 * Stacks the cards of the user and the current organisation, the settings rows and the logout row
 * in a scroll view, and opens the sheets that belong to them. A press sets the flag of one sheet,
 * and that sheet's `onClose` clears it again. Other rows lead to a route or to the legal page,
 * while creating an organisation and logging out are left to the parent's callbacks. What needs an
 * organisation, such as the notification settings, is left out when there is none.
 */
import { useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale } from '@/i18n/locale';
import { LOCALES } from '@/i18n/locales';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import { OtaUpdateCard } from '@/release/ota/OtaUpdateCard';
import { useCurrentOrgObject } from '@/session/currentOrg';
import { saveLocale } from '@/session/me';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { BellIcon, DocumentIcon, GlobeIcon, LockIcon } from '@/ui/icons/icons';
import { lazySheet } from '@/ui/lazy/lazySheet';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { useTabBarClearance } from '@/ui/screen/layoutOffsets';
import { colors } from '@/ui/tokens/colors';
import { hasLegalPages, openLegalPage } from './legalPages';
import { OrgCard } from './org/OrgCard';
import { OrgRows } from './org/OrgRows';
import { OrgSwitcherSheet } from './org/OrgSwitcherSheet';
import { PersonCard } from './personal/PersonCard';
import { ProfileRow } from './ProfileRow';

/**
 * These two sheets are given as dynamic imports, so their code needn't be loaded along with the
 * screen. The organisation switcher is a plain import and comes with it.
 */
const PersonalDataSheet = lazySheet(() => import('./personal/PersonalDataSheet'));
const LanguageSheet = lazySheet(() => import('./LanguageSheet'));

type Props = { onCreateOrg: () => void; onLogout: () => void };

export default function ProfileScreen({ onCreateOrg, onLogout }: Props) {
  const t = useT();
  const insets = useSafeAreaInsets();
  const clearance = useTabBarClearance();
  const org = useCurrentOrgObject();
  const locale = useLocale();
  // The three sheets are rendered whatever these flags say; a flag reaches its sheet just as
  // `visible`.
  const [editsPerson, setEditsPerson] = useState(false);
  const [choosesLanguage, setChoosesLanguage] = useState(false);
  const [switchesOrg, setSwitchesOrg] = useState(false);
  // A code that isn't in `LOCALES` gives undefined, and the language row then shows no caption.
  const language = LOCALES.find(({ code }) => code === locale)?.native;

  // The row's press only asks. `onLogout` is handed over as the action of the question, so the
  // session goes on unless that action is chosen.
  function askToLogout() {
    confirmSheet({
      title: t('profile.logoutQuestion'),
      actions: [{ label: t('profile.logout'), destructive: true, onPress: onLogout }],
    });
  }

  // The top padding is at least 44: an inset of 0 gives 28 + 16 = 44, and an inset of 59 gives 75.
  // The bottom padding comes from the tab bar's clearance, so that the last card can be scrolled
  // clear of the bar. The sheets stand beside the scroll view and not in it, which keeps them out
  // of its padding and its scrolling.
  return (
    <View style={styles.root}>
      <ScrollView
        contentContainerStyle={{
          paddingTop: Math.max(insets.top, 28) + 16,
          paddingHorizontal: 20,
          paddingBottom: clearance,
        }}
      >
        <PersonCard onPress={() => setEditsPerson(true)} />
        <OrgCard org={org} onPress={() => setSwitchesOrg(true)} />
        {org && <OrgRows org={org} />}

        <GroupLabel>{t('profile.settings')}</GroupLabel>
        <RowGroup>
          {org && (
            <ProfileRow
              Icon={BellIcon}
              label={t('screen.notif-settings')}
              onPress={() => openRoute('notif-settings')}
            />
          )}
          <ProfileRow
            Icon={DocumentIcon}
            label={t('help.rowTitle')}
            caption={t('help.rowSub')}
            onPress={() => openRoute('training')}
          />
          <ProfileRow
            Icon={GlobeIcon}
            label={t('profile.language')}
            caption={language}
            onPress={() => setChoosesLanguage(true)}
          />
          {hasLegalPages() && (
            <ProfileRow
              Icon={LockIcon}
              label={t('profile.privacyPolicy')}
              onPress={() => openLegalPage('privacy')}
            />
          )}
        </RowGroup>

        <RowGroup style={styles.last}>
          <ProfileRow destructive label={t('profile.logout')} onPress={askToLogout} />
        </RowGroup>

        {Platform.OS !== 'web' && <OtaUpdateCard style={styles.last} />}
      </ScrollView>
      <OrgSwitcherSheet
        visible={switchesOrg}
        onClose={() => setSwitchesOrg(false)}
        onCreateOrg={onCreateOrg}
      />
      <PersonalDataSheet visible={editsPerson} onClose={() => setEditsPerson(false)} />
      <LanguageSheet
        name="profile_language"
        visible={choosesLanguage}
        // Pushes and reports are written in the stored language. The next start repeats a failed save.
        onPicked={(picked) => void saveLocale(picked).catch(() => {})}
        onClose={() => setChoosesLanguage(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.bg },
  last: { marginTop: 22 },
});
