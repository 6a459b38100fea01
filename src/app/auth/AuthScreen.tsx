/*
 * Joins two ways of signing in, which share one onDone, and shows a single step at a time. The
 * e-mail and Telegram hooks hold the progress of each; this component picks the content from it,
 * with Telegram taking precedence over the e-mail step. The same content goes into a card on a
 * desktop, or into a page with the logo on a phone. The step also decides whether the background
 * lights rest or dim, and what the back key does.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { unexpectedErrorMessage } from '@/api/errors';
import { useT } from '@/i18n/translate';
import { MovingView } from '@/platform/motion/movingView';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { useBackKey } from '@/ui/navigation/useBackKey';
import AuroraScene from './aurora/AuroraScene';
import { AuroraTitle } from './aurora/AuroraTitle';
import { LockupPage } from './aurora/LockupPage';
import { useConsent } from './consent/useConsent';
import { DesktopFrame } from './DesktopFrame';
import { CodeStep } from './email/CodeStep';
import { EmailStep, type EmailInput } from './email/EmailStep';
import { useEmailSignIn } from './email/useEmailSignIn';
import { SignInFooter } from './SignInFooter';
import { SignInSheets, type SignInSheet } from './SignInSheets';
import TelegramLoginScreen from './telegram/TelegramLoginScreen';
import { useTelegramLogin } from './telegram/useTelegramLogin';

type Props = {
  /** Above 0, delays the e-mail field's auto-focus until a transition has ended. */
  autoFocusDelayMs?: number;
  /** Called once somebody is signed in; `hasOrgs` says whether they belong to an organisation. */
  onDone: (hasOrgs: boolean) => void;
  variant?: 'phone' | 'desktop';
};

/** Signs a person in, by a code from an e-mail or through Telegram. */
export default function AuthScreen({ autoFocusDelayMs = 0, onDone, variant = 'phone' }: Props) {
  const t = useT();
  const email = useEmailSignIn(onDone);
  const telegram = useTelegramLogin(onDone);
  const consent = useConsent();
  const [typing, setTyping] = useState(false);
  const [sheet, setSheet] = useState<SignInSheet | null>(null);
  const emailInput = useRef<EmailInput>(null);
  // Kept from the first render, so that a later change of the prop neither restarts the focus
  // timer nor changes how the e-mail step enters.
  const [focusDelay] = useState(autoFocusDelayMs);
  const desktop = variant === 'desktop';
  const inTelegram = telegram.status !== 'idle';

  useEffect(() => {
    // With no delay there is nothing to wait for: a desktop focuses the field through autoFocus,
    // and a phone leaves it unfocused.
    if (focusDelay === 0) return;
    // The e-mail step may be gone by the time this fires, hence the optional call on the ref.
    const timer = setTimeout(() => emailInput.current?.focus(), focusDelay);
    return () => clearTimeout(timer);
  }, [focusDelay]);

  function leaveTelegram() {
    telegram.cancel().catch(() => notifyFailed(unexpectedErrorMessage(), 'bar'));
  }

  // Without this the back key would close the app in the middle of a sign-in.
  useBackKey(inTelegram || email.step === 'code', () => {
    // The key is taken even when nothing follows. After a Telegram success, or while the e-mail
    // sign-in is locked, a press is swallowed, so it can't undo a sign-in that is being completed.
    if (inTelegram) {
      if (telegram.status !== 'success') leaveTelegram();
    } else if (!email.locked) {
      email.changeEmail();
    }
  });

  // Only the current step is created, so that the others' modules aren't evaluated at start-up.
  function content() {
    if (inTelegram) {
      return (
        <TelegramLoginScreen
          status={telegram.status}
          openFailed={telegram.openFailed}
          botUrl={telegram.botUrl}
          embedded={desktop}
          onOpenBot={telegram.openBot}
          onRetry={telegram.start}
          onCancel={leaveTelegram}
        />
      );
    }
    if (email.step === 'code') return <CodeStep signIn={email} centered={desktop} />;
    return (
      <View style={styles.emailStep}>
        <AuroraTitle centered={desktop}>{t('onb.auth.title')}</AuroraTitle>
        <EmailStep
          email={email.email}
          onChangeEmail={email.setEmail}
          onFocusChange={setTyping}
          onSubmit={email.submitEmail}
          onTelegram={telegram.start}
          consent={consent}
          onConsentMore={() => setSheet('consent')}
          inputRef={emailInput}
          autoFocus={desktop}
        />
        <SignInFooter onLanguage={() => setSheet('language')} />
      </View>
    );
  }

  // On a phone the Telegram screen replaces the logo page altogether, whereas a desktop keeps its
  // card and changes what is inside. The phone's steps are keyed, so each new one is mounted
  // afresh and slides in from the right. The e-mail step stays still if a focus delay was given,
  // since a transition already brings the whole screen in.
  return (
    <AuroraScene
      paused={typing || email.step === 'code'}
      dimmed={inTelegram || email.step === 'code'}
      wide={desktop}
    >
      {desktop ? (
        <DesktopFrame contentKey={inTelegram ? 'telegram' : email.step}>{content()}</DesktopFrame>
      ) : inTelegram ? (
        content()
      ) : (
        <LockupPage>
          <MovingView
            key={email.step}
            motion={email.step === 'email' && focusDelay > 0 ? null : FROM_RIGHT}
            style={email.step === 'email' && styles.atBottom}
          >
            {content()}
          </MovingView>
        </LockupPage>
      )}
      {(desktop || !inTelegram) && <SignInSheets open={sheet} onClose={() => setSheet(null)} />}
    </AuroraScene>
  );
}

const FROM_RIGHT = {
  frames: [
    { at: 0, opacity: 0, x: 28 },
    { at: 1, opacity: 1, x: 0 },
  ],
  ms: 340,
  curve: 'out',
} as const;

const styles = StyleSheet.create({
  atBottom: { marginTop: 'auto' },
  emailStep: { gap: 20, paddingTop: 32 },
});
