/*
 * Lets somebody enter an invitation by typing it, pasting it or having it picked up from the
 * clipboard when the screen opens. All three ways end in the same text state, from which the token
 * is derived on every render, and joining is possible only while there is one. The parent looks
 * the token up, and the text it resolves to is shown as the failure. The automatic pick-up is
 * stricter than the paste button: it needs permission and the invitation prefix, while the button
 * also takes links and bare tokens.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { clipboard } from '@/platform/system/clipboard';
import { mayReadClipboard } from '@/platform/system/clipboardPermission';
import { TapTarget } from '@/ui/controls/TapTarget';
import { CheckIcon, LinkIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import AuroraScene, { AURORA_INK_DIM, AURORA_INK_WRONG } from '../auth/aurora/AuroraScene';
import { AuroraTitle } from '../auth/aurora/AuroraTitle';
import { LockupPage } from '../auth/aurora/LockupPage';
import { PillButton, PillField, pillInputStyle } from '../auth/aurora/pills';
import { extractAutomaticInviteToken, extractInviteToken } from './inviteToken';

type Props = {
  /** Resolves to what went wrong, if anything did. */
  onJoin: (token: string) => Promise<string | null>;
  onLogout: () => void;
};

/** Where somebody without an organisation joins one by an invitation. */
export default function OrganizationStartScreen({ onJoin, onLogout }: Props) {
  const t = useT();
  const [text, setText] = useState('');
  const [focused, setFocused] = useState(false);
  /** The text was taken from the clipboard. */
  const [found, setFound] = useState(false);
  const [joining, setJoining] = useState(false);
  // Null shows no message. An edit clears it, and so does the start of another try.
  const [failure, setFailure] = useState<string | null>(null);
  // Null as long as the text holds no valid token: 'abcd123' is one character short of the minimum
  // of eight, 'abcd1234' passes.
  const token = extractInviteToken(text);

  // Sets all three together, so that neither the found mark nor an old failure outlives the text
  // it belongs to.
  function change(next: string, isFound: boolean) {
    setText(next);
    setFound(isFound);
    setFailure(null);
  }

  // Runs once, on mount. The clipboard may answer after the screen has closed, and the open flag
  // then discards the result.
  useEffect(() => {
    let open = true;
    void readInvitation().then((invitation) => {
      if (open && invitation) change(invitation, true);
    });
    return () => {
      open = false;
    };
  }, []);

  async function paste() {
    tap();
    // Only the token itself goes into the field: a copied '/i/abcd1234' arrives as 'abcd1234'. A
    // clipboard without a token leaves the field as it was.
    const pasted = extractInviteToken(await clipboard.read());
    if (pasted) change(pasted, true);
  }

  async function join() {
    // The keyboard's submit key calls this directly, past the dimmed button, so both conditions
    // have to be checked here.
    if (!token || joining) return;
    setJoining(true);
    setFailure(null);
    // A rejection is turned into no message, which lets the next line run and frees the button for
    // another try. Null is also what a successful lookup resolves to.
    setFailure(await onJoin(token).catch(() => null));
    setJoining(false);
  }

  return (
    <AuroraScene paused={focused}>
      <LockupPage>
        <View style={styles.content}>
          <AuroraTitle>{t('onb.orgStart.joinTitle')}</AuroraTitle>
          <AppText style={styles.sub}>{t('onb.orgStart.joinSub')}</AppText>
          <PillField icon={<LinkIcon size={21} color="#FFFFFF" />} on={focused || text !== ''}>
            <TextInput
              aria-label={t('onb.orgStart.codeLabel')}
              value={text}
              onChangeText={(typed) => change(typed.trim(), false)}
              onFocus={() => setFocused(true)}
              onBlur={() => setFocused(false)}
              onSubmitEditing={join}
              placeholder={t('onb.orgStart.codePlaceholder')}
              placeholderTextColor="rgba(255, 255, 255, 0.45)"
              autoCapitalize="none"
              autoCorrect={false}
              selectTextOnFocus
              enterKeyHint="go"
              style={pillInputStyle}
            />
          </PillField>
          {failure !== null && (
            <AppText role="alert" style={styles.failure}>
              {failure}
            </AppText>
          )}
          {found && token ? (
            <View style={styles.found}>
              <CheckIcon size={18} color={CONFIRMED} />
              <AppText style={styles.foundText}>{t('onb.orgStart.codeFound')}</AppText>
            </View>
          ) : (
            <PillButton
              tone="outline"
              label={t('onb.orgStart.paste')}
              dim={false}
              onPress={() => void paste()}
            />
          )}
          <PillButton
            tone="solid"
            label={t(joining ? 'onb.orgStart.checking' : 'onb.orgStart.continue')}
            dim={!token || joining}
            onPress={() => void join()}
          />
          <TapTarget hitSlop={8} onPress={onLogout} style={styles.logout}>
            <AppText style={styles.logoutLabel}>{t('onb.profile.logout')}</AppText>
          </TapTarget>
        </View>
      </LockupPage>
    </AuroraScene>
  );
}

/**
 * Without permission the clipboard is not read at all. With it, a link or a bare token still gives
 * null, as only the prefixed form is accepted unasked.
 */
async function readInvitation(): Promise<string | null> {
  return (await mayReadClipboard()) ? extractAutomaticInviteToken(await clipboard.read()) : null;
}

/**
 * Has to stay above the styles, which read it while the module loads. The component reads it only
 * when it renders.
 */
const CONFIRMED = '#7CF0C4';

const styles = StyleSheet.create({
  content: { gap: 14, marginTop: 'auto', paddingTop: 32 },
  sub: { marginBottom: 8, fontSize: 15, lineHeight: 21, color: AURORA_INK_DIM },
  failure: { paddingHorizontal: 20, fontFamily: fonts.bodyMedium, color: AURORA_INK_WRONG },
  found: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  foundText: { fontFamily: fonts.bodyMedium, color: CONFIRMED },
  logout: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  logoutLabel: { fontFamily: fonts.bodySemi, color: AURORA_INK_DIM },
});
