/*
 * Shows the progress of a login through Telegram, either as a full page or embedded in a card with
 * a QR code. It holds no login state: the parent passes the status and the callbacks. Head turns
 * the status into text and an indicator, Actions into a hint and buttons, and isOver decides for
 * both whether the attempt has ended and needs a retry.
 */
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { TextKey } from '@/i18n/dictionary';
import { useT } from '@/i18n/translate';
import { balancedLines } from '@/platform/display/balancedLines';
import { CheckIcon } from '@/ui/icons/icons';
import { firstScreen } from '@/ui/lazy/lazyScreen';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { AURORA_CARD, AURORA_INK_DIM, AURORA_INK_WRONG } from '../aurora/AuroraScene';
import { LockupPage } from '../aurora/LockupPage';
import { PillButton } from '../aurora/pills';
import type { TelegramLoginStatus } from './telegramLogin';

type Props = {
  status: TelegramLoginStatus;
  /**
   * Only changes the hint above the button, and only while the attempt isn't over.
   */
  openFailed: boolean;
  /**
   * Null until there is a link; the embedded form then leaves out the QR code but keeps the
   * button.
   */
  botUrl: string | null;
  /** Embedded in a card, on a device that probably has no Telegram. */
  embedded?: boolean;
  onOpenBot: () => void;
  onRetry: () => void;
  onCancel: () => void;
};

/**
 * The Record type makes a new status without a text a type error. "idle" shares the waiting text,
 * so the screen never shows an empty card.
 */
const STATUS_TEXTS: Record<TelegramLoginStatus, TextKey> = {
  idle: 'onb.auth.telegramWaiting',
  starting: 'onb.auth.telegramOpening',
  waiting: 'onb.auth.telegramWaiting',
  checking: 'onb.auth.telegramChecking',
  'network-error': 'onb.auth.telegramNetwork',
  expired: 'onb.auth.telegramExpired',
  error: 'onb.auth.telegramError',
  success: 'onb.auth.telegramSuccess',
};

/** Below this height the usual spacing pushes the buttons off the screen. */
const SHORT_WINDOW = 780;

export default function TelegramLoginScreen({ embedded = false, ...props }: Props) {
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // Head returns a fragment, so it gets a View of its own here; otherwise the gap of 28 would also
  // come between its title, instructions and card. Both hooks stand above this return, as hooks
  // must run in the same order on each render.
  if (embedded) {
    return (
      <View style={styles.embedded}>
        <View>
          <Head {...props} centered />
        </View>
        {props.botUrl !== null && <BotCode link={props.botUrl} />}
        <Actions {...props} />
      </View>
    );
  }
  // The room below shrinks as the bottom inset grows: an inset of 0 gives 28 + 20 = 48, 10 gives
  // 38, and 28 or more gives 20. A short window ignores the inset here and uses 4.
  const short = height < SHORT_WINDOW;
  return (
    <LockupPage above={short ? 12 : 46} below={short ? 4 : Math.max(28 - bottom, 0) + 20}>
      <View style={[styles.head, short && styles.shortHead]}>
        <Head {...props} short={short} />
      </View>
      <Actions {...props} />
    </LockupPage>
  );
}

type HeadProps = Pick<Props, 'status'> & { centered?: boolean; short?: boolean };

/**
 * The card is a polite live region, so a screen reader can announce a new status without moving
 * the focus.
 */
function Head({ status, centered = false, short = false }: HeadProps) {
  const t = useT();
  const align = centered && styles.centered;
  return (
    <>
      <AppText role="heading" style={[styles.title, align]}>
        {t('onb.auth.telegramTitle')}
      </AppText>
      <AppText style={[styles.instructions, align]}>{t('onb.auth.telegramInstructions')}</AppText>
      <View aria-live="polite" style={[styles.card, short && styles.shortCard]}>
        <Indicator status={status} />
        <AppText {...balancedLines} style={[balancedLines.style, styles.status]}>
          {t(STATUS_TEXTS[status])}
        </AppText>
        {status === 'success' && (
          <AppText style={[styles.caption, styles.continuing]}>
            {t('onb.auth.telegramContinuing')}
          </AppText>
        )}
      </View>
    </>
  );
}

function Indicator({ status }: Pick<Props, 'status'>) {
  if (status === 'success') {
    return (
      <View style={[styles.indicator, styles.done]}>
        <CheckIcon size={32} color="#7CF0C4" />
      </View>
    );
  }
  // "network-error" is not over, so it keeps the spinner; only "expired" and "error" get the
  // exclamation mark. That mark is hidden from screen readers because the status text beside it
  // says the same.
  return (
    <View style={styles.indicator}>
      {isOver(status) ? (
        <AppText aria-hidden style={styles.warning}>
          !
        </AppText>
      ) : (
        <RainbowSpinner size={36} tone="light" />
      )}
    </View>
  );
}

function Actions({ status, openFailed, onOpenBot, onRetry, onCancel }: Props) {
  const t = useT();
  // After success there is nothing left to open, retry or cancel; Head shows the continuing text
  // instead.
  if (status === 'success') return null;
  const over = isOver(status);
  const starting = status === 'starting';
  // Used only while the attempt isn't over; the retry hint wins even when opening had failed.
  const hint = openFailed ? 'onb.auth.telegramOpenFailed' : 'onb.auth.telegramFallback';

  function press() {
    // While starting, the button is merely dimmed, so the press is dropped here. Otherwise the one
    // button retries an attempt that is over and opens the bot in the other states.
    if (!starting) (over ? onRetry : onOpenBot)();
  }

  return (
    <View style={styles.actions}>
      <AppText {...balancedLines} style={[balancedLines.style, styles.caption]}>
        {t(over ? 'onb.auth.telegramRetryHint' : hint)}
      </AppText>
      <PillButton
        tone="solid"
        label={t(over ? 'onb.auth.telegramRetry' : 'onb.auth.telegramOpenBot')}
        dim={starting}
        onPress={press}
      />
      <Pressable
        role="button"
        aria-label={t('onb.auth.telegramOtherMethod')}
        disabled={starting}
        onPress={onCancel}
        style={({ pressed }) => [styles.other, (starting || pressed) && styles.dim]}
      >
        <AppText style={styles.otherLabel}>{t('onb.auth.telegramOtherMethod')}</AppText>
      </Pressable>
    </View>
  );
}

/** A QR code to scan with the phone that has Telegram. */
function BotCode({ link }: { link: string }) {
  const t = useT();
  return (
    <View style={styles.code}>
      <QrCode value={link} size={CODE_SIZE} label={t('onb.auth.telegramQrLabel')} />
      <View style={styles.codeTexts}>
        <AppText style={styles.codeTitle}>{t('onb.auth.telegramQrTitle')}</AppText>
        <AppText style={styles.codeHint}>{t('onb.auth.telegramQrHint')}</AppText>
      </View>
    </View>
  );
}

/**
 * Sizes both the code and its placeholder, so the texts beside it don't move when the code
 * arrives. The styles below read it while the module loads, so it must be defined before them.
 */
const CODE_SIZE = 112;

function isOver(status: TelegramLoginStatus): boolean {
  return status === 'expired' || status === 'error';
}

/**
 * The short variants are applied after the usual styles and override them. They save 36 in the
 * head's padding (68 to 32) and 40 around the card: 12 in its margin and 28 in its padding.
 */
const styles = StyleSheet.create({
  embedded: { gap: 28 },
  head: { flexGrow: 1, paddingTop: 40, paddingBottom: 28 },
  shortHead: { paddingTop: 20, paddingBottom: 12 },
  centered: { textAlign: 'center' },
  title: { fontFamily: fonts.displayMedium, fontSize: 28, lineHeight: 35, color: '#FFFFFF' },
  instructions: { marginTop: 12, fontSize: 16, lineHeight: 23, color: AURORA_INK_DIM },
  card: {
    alignItems: 'center',
    marginTop: 28,
    paddingHorizontal: 20,
    paddingVertical: 28,
    borderRadius: 28,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    backgroundColor: AURORA_CARD,
  },
  shortCard: { marginTop: 16, paddingVertical: 14 },
  indicator: {
    width: 68,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 16,
    borderRadius: 34,
    backgroundColor: 'rgba(255, 255, 255, 0.08)',
  },
  done: { backgroundColor: 'rgba(124, 240, 196, 0.16)' },
  warning: { fontFamily: fonts.bodyBold, fontSize: 30, color: AURORA_INK_WRONG },
  status: { fontFamily: fonts.bodySemi, fontSize: 17, textAlign: 'center', color: '#FFFFFF' },
  caption: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: AURORA_INK_DIM },
  code: { flexDirection: 'row', alignItems: 'center', gap: 18 },
  codeToCome: { width: CODE_SIZE, height: CODE_SIZE },
  codeTexts: { flex: 1, gap: 4 },
  codeTitle: { fontFamily: fonts.bodySemi, fontSize: 16, color: '#FFFFFF' },
  codeHint: { fontSize: 14, lineHeight: 20, color: AURORA_INK_DIM },
  continuing: { marginTop: 4 },
  actions: { gap: 14 },
  other: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  otherLabel: { fontFamily: fonts.bodySemi, fontSize: 15, color: '#FFFFFF' },
  dim: { opacity: 0.5 },
});

/**
 * Must stay below the styles: the placeholder element is created while the module loads and reads
 * codeToCome at once. BotCode can stand above because it uses QrCode only when it renders.
 */
const QrCode = firstScreen(() => import('./QrCode'), <View style={styles.codeToCome} />, {
  inline: true,
});
