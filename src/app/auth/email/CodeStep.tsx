/*
 * Shows the second step of the e-mail sign-in: the code's entry, its check and the ways to resend
 * or change the address. All sign-in state comes from useEmailSignIn; the step itself keeps only a
 * ref to the text input. Text typed there goes to typeCode, which cleans it and starts the check
 * at full length, so there is no submit button. The resulting code and codeState come back through
 * signIn and drive the cells, the alert and the locked look.
 */
import { useRef, type ComponentRef } from 'react';
import { Platform, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { balancedLines } from '@/platform/display/balancedLines';
import { showKeyboardFor } from '@/platform/input/softKeyboard';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill } from '@/ui/tokens/shape';
import { AURORA_INK_DIM, AURORA_INK_WRONG } from '../aurora/AuroraScene';
import { AuroraTitle } from '../aurora/AuroraTitle';
import { CodeCells } from './CodeCells';
import type { EmailSignIn } from './useEmailSignIn';

type Props = { signIn: EmailSignIn; centered?: boolean };

export function CodeStep({ signIn, centered = false }: Props) {
  // locked covers both the check and the success state after it, so the checking text stays and
  // both actions remain disabled until the flow moves on. codeState stays "error" after the
  // refused digits are cleared, so the alert remains until a new digit is typed.
  const { address, code, codeState, refusals, locked, resendIn } = signIn;
  const t = useT();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  // False when not centred, which React Native ignores in a style array. Where balancedLines is
  // spread, its style is listed again because the style prop after it would otherwise replace it.
  const align = centered && styles.centered;

  return (
    <View style={styles.step}>
      <AuroraTitle centered={centered}>{t('onb.auth.codeTitle')}</AuroraTitle>
      <Private>
        <AppText {...balancedLines} style={[balancedLines.style, styles.address, align]}>
          {t('onb.auth.codeSub', { email: address })}
        </AppText>
      </Private>
      <View style={styles.code}>
        <CodeCells
          code={code}
          state={codeState}
          refusals={refusals}
          onPress={() => {
            // Reached on the web, where the input lets clicks through to the cells. Elsewhere the
            // input on top takes the touch and makes the tap in onPressIn.
            tap();
            showKeyboardFor(input.current);
          }}
        />
        <TextInput
          ref={input}
          aria-label={t('onb.auth.codeTitle')}
          value={code}
          onChangeText={signIn.typeCode}
          onPressIn={tap}
          autoFocus
          caretHidden
          // No length limit: "12-34-56" is pasted whole and cleaned then.
          inputMode="numeric"
          autoComplete="one-time-code"
          style={styles.input}
        />
      </View>
      {codeState === 'error' && (
        <AppText role="alert" style={[styles.wrong, align]}>
          {t('onb.auth.codeWrong')}
        </AppText>
      )}
      <View>
        {/* Keeps its place, or the buttons below would jump. */}
        <AppText aria-hidden={locked} style={[styles.hint, align, locked && styles.hidden]}>
          {t('onb.auth.codeSpamHint')}
        </AppText>
        {locked && (
          <AppText aria-live="polite" style={[styles.hint, styles.checking, align]}>
            {t('onb.orgStart.checking')}
          </AppText>
        )}
      </View>
      <View style={[styles.actions, centered && styles.actionsCentered]}>
        <TextAction
          label={resendIn > 0 ? t('onb.auth.resendIn', { sec: resendIn }) : t('onb.auth.resend')}
          disabled={resendIn > 0 || locked}
          onPress={signIn.resend}
        />
        <TextAction
          label={t('onb.auth.changeEmail')}
          disabled={locked}
          onPress={signIn.changeEmail}
        />
      </View>
    </View>
  );
}

type TextActionProps = { label: string; disabled: boolean; onPress: () => void };

/**
 * Dims both while disabled and while pressed. The tabular digits keep the label from shifting as
 * the resend countdown runs.
 */
function TextAction({ label, disabled, onPress }: TextActionProps) {
  return (
    <Pressable
      role="button"
      disabled={disabled}
      aria-disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.action, (disabled || pressed) && styles.dim]}
    >
      <AppText tabular style={styles.actionLabel}>
        {label}
      </AppText>
    </Pressable>
  );
}

/**
 * The checking text is laid over the spam hint. It takes its top margin of 16 from the hint style
 * applied before it, so both texts begin at the same height; without that style it would sit
 * higher.
 */
const styles = StyleSheet.create({
  step: { paddingTop: 44 },
  centered: { textAlign: 'center' },
  address: { marginTop: 10, fontSize: 16, lineHeight: 22, color: AURORA_INK_DIM },
  code: { marginTop: 28 },
  input: {
    ...absoluteFill,
    // TalkBack finds only what has a size, isn't wholly transparent and lies on top.
    opacity: 0.01,
    ...Platform.select({
      // A click could put the caret before the digits: it goes to the cells.
      web: { pointerEvents: 'none' },
      // Beside digits this small, a tap always puts the caret after them.
      default: { padding: 0, fontSize: 1 },
    }),
  },
  wrong: { marginTop: 12, fontFamily: fonts.bodyMedium, color: AURORA_INK_WRONG },
  hint: { marginTop: 16, fontSize: 13, lineHeight: 19, color: AURORA_INK_DIM },
  hidden: { opacity: 0 },
  checking: { ...absoluteFill, fontFamily: fonts.bodyMedium, fontSize: 15, color: '#FFFFFF' },
  actions: { marginTop: 14, alignItems: 'flex-start' },
  actionsCentered: { alignItems: 'center' },
  action: { minHeight: 44, justifyContent: 'center' },
  actionLabel: { fontFamily: fonts.bodySemi, fontSize: 15, color: '#FFFFFF' },
  dim: { opacity: 0.5 },
});
