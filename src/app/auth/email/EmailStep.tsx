/*
 * Shows the first step of the sign-in: the e-mail field, the consent row and the buttons for a
 * mailed code or for Telegram. The address and the consent belong to the parent; only the focus is
 * also kept here, for the field's look. Both ways out ask consent.allows first, which gives the
 * feedback itself when it refuses, and only then call onSubmit or onTelegram. The Telegram part
 * appears only where the API is enabled.
 */
import { useState, type ComponentRef, type RefObject } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { isValidEmail } from '@/lib/emailAddress';
import { showKeyboardFor } from '@/platform/input/softKeyboard';
import { apiEnabled } from '@/platform/network/service';
import { AppText } from '@/ui/text/AppText';
import { tap } from '@/ui/tokens/haptics';
import { AURORA_INK_DIM } from '../aurora/AuroraScene';
import { MailGlyph, TelegramGlyph } from '../aurora/glyphs';
import { PillButton, PillField, pillInputStyle } from '../aurora/pills';
import { ConsentRow } from '../consent/ConsentRow';
import type { Consent } from '../consent/useConsent';

export type EmailInput = ComponentRef<typeof TextInput>;

type Props = {
  email: string;
  onChangeEmail: (email: string) => void;
  onFocusChange: (focused: boolean) => void;
  onSubmit: () => void;
  onTelegram: () => void;
  consent: Consent;
  onConsentMore: () => void;
  /**
   * Owned by the parent, which can thus reach the input too; submit uses it to bring the keyboard
   * back.
   */
  inputRef: RefObject<EmailInput | null>;
  autoFocus: boolean;
};

export function EmailStep(props: Props) {
  const { email, onChangeEmail, onFocusChange, onSubmit, onTelegram, consent } = props;
  const { onConsentMore, inputRef, autoFocus } = props;
  const t = useT();
  const [focused, setFocused] = useState(false);

  // Keeps the local look and the parent's view of the focus in step; change the focus state
  // through here only.
  function changeFocus(now: boolean) {
    setFocused(now);
    onFocusChange(now);
  }

  function submit() {
    // Asked before the address is looked at, so with both lacking the user hears about the consent
    // first. Each refused call counts as one more shake, so call it once per press.
    if (!consent.allows('email')) return;
    // An invalid address shows no message: the input just gets the keyboard again. blurOnSubmit is
    // off so that the keyboard's own submit key doesn't close it first.
    if (!isValidEmail(email)) {
      showKeyboardFor(inputRef.current);
      return;
    }
    tap();
    Keyboard.dismiss();
    // Reports the lost focus before onSubmit runs instead of waiting for onBlur; a blur that
    // follows only sets false again.
    changeFocus(false);
    onSubmit();
  }

  function continueInTelegram() {
    if (!consent.allows('telegram')) return;
    tap();
    Keyboard.dismiss();
    onTelegram();
  }

  // The dim props mirror the tests in submit and continueInTelegram, which don't rely on them: a
  // press that gets through is still checked and answered.
  return (
    <View style={styles.step}>
      <PillField icon={<MailGlyph />} on={focused || email !== ''}>
        <TextInput
          ref={inputRef}
          autoFocus={autoFocus}
          aria-label={t('profile.email')}
          value={email}
          onChangeText={onChangeEmail}
          onFocus={() => changeFocus(true)}
          onBlur={() => changeFocus(false)}
          onSubmitEditing={submit}
          blurOnSubmit={false}
          placeholder="name@example.com"
          placeholderTextColor="rgba(255, 255, 255, 0.45)"
          inputMode="email"
          autoComplete="email"
          autoCapitalize="none"
          autoCorrect={false}
          enterKeyHint="go"
          style={pillInputStyle}
        />
      </PillField>
      <ConsentRow consent={consent} onMore={onConsentMore} />
      <PillButton
        tone="solid"
        label={t('onb.auth.sendCode')}
        dim={!consent.given || !isValidEmail(email)}
        onPress={submit}
      />
      {apiEnabled && (
        <>
          <View style={styles.or}>
            <View style={styles.hairline} />
            <AppText style={styles.orText}>{t('onb.auth.or')}</AppText>
            <View style={styles.hairline} />
          </View>
          <PillButton
            tone="outline"
            label={t('onb.auth.telegram')}
            icon={<TelegramGlyph />}
            dim={!consent.given}
            onPress={continueInTelegram}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: 16 },
  or: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  hairline: { flex: 1, height: 1, backgroundColor: 'rgba(255, 255, 255, 0.16)' },
  orText: { fontSize: 13, color: AURORA_INK_DIM },
});
