/*
 * Building blocks for a connection wizard: a value to copy, a numbered guide step, a checkbox row
 * and the main button. They keep no state of their own; checked, connecting and done come in as
 * props, and presses go out through callbacks. The copy row is the exception in that it acts
 * itself, writing to the clipboard and reporting the result in a toast.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { clipboard } from '@/platform/system/clipboard';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { showToast } from '@/ui/feedback/toast';
import { CheckIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { surfaceStyles, type Surface } from './wizardStyles';

export function CopyRow({
  value,
  caption,
  surface,
}: {
  value: string;
  caption?: string;
  surface: Surface;
}) {
  const t = useT();

  // The haptic comes at once, while the toast waits for the clipboard's answer, so success is not
  // announced before it is known.
  async function copy() {
    tap();
    if (await clipboard.write(value)) showToast(t('common.copied'), 'edge');
    else showToast(t('common.copyFailed'), 'edge', 'error');
  }

  // The value is cut to one line on screen, but the whole of it is copied.
  return (
    <Pressable role="button" onPress={copy} style={[styles.copy, surfaceStyles(surface).copy]}>
      <View style={styles.fill}>
        {caption ? <AppText variant="caption">{caption}</AppText> : null}
        <AppText numberOfLines={1} style={styles.strong}>
          {value}
        </AppText>
      </View>
      <AppText style={[styles.strong, styles.brand]}>{t('csrc.copy')}</AppText>
    </Pressable>
  );
}

type StepProps = { number: number; text: string; last?: boolean; children?: ReactNode };

/**
 * The line under the number grows with the step's body, because the rail stretches to the height
 * of the row. The last step leaves it out, as nothing follows to connect to.
 */
export function GuideStep({ number, text, last = false, children }: StepProps) {
  return (
    <View style={styles.step}>
      <View style={styles.rail}>
        <View style={styles.circle}>
          <AppText style={[styles.number, styles.brand]}>{number}</AppText>
        </View>
        {!last && <View style={styles.railLine} />}
      </View>
      <View style={styles.stepBody}>
        <AppText style={styles.stepText}>{text}</AppText>
        {children}
      </View>
    </View>
  );
}

type CheckProps = {
  on: boolean;
  disabled?: boolean;
  title: string;
  caption?: string;
  /**
   * Colours the caption, so it shows no effect without one.
   */
  warn?: boolean;
  onPress: () => void;
};

/**
 * The tick follows the `on` prop alone; a press only calls back, and the parent has to change the
 * prop.
 */
export function CheckRow({
  on,
  disabled = false,
  title,
  caption,
  warn = false,
  onPress,
}: CheckProps) {
  // The caption is joined to the title in the spoken label, since an explicit label replaces the
  // text inside the row.
  return (
    <Pressable
      role="checkbox"
      aria-checked={on}
      aria-label={caption ? `${title}, ${caption}` : title}
      disabled={disabled}
      onPress={() => {
        // A disabled row doesn't get here, so it gives no haptic either.
        tap();
        onPress();
      }}
      style={[styles.check, disabled && styles.disabled]}
    >
      <View style={[styles.box, on && styles.boxOn]}>
        {on && <CheckIcon size={13} color="#FFFFFF" strokeWidth={3} />}
      </View>
      <Private style={styles.fill}>
        <AppText style={styles.checkTitle}>{title}</AppText>
        {caption ? (
          <AppText variant="caption" style={warn && styles.warn}>
            {caption}
          </AppText>
        ) : null}
      </Private>
    </Pressable>
  );
}

type CtaProps = {
  done: boolean;
  connecting: boolean;
  /**
   * Counts as true when left out, and no longer matters once the wizard is done.
   */
  canConnect?: boolean;
  onConnect: () => void;
  onFinish: () => void;
};

/**
 * Done takes precedence over connecting in the label and decides which callback a press runs. The
 * button is disabled while connecting in either case. With done true and canConnect false it is
 * false || !(true || false) = false, so a finished wizard can still be closed.
 */
export function WizardCta({ done, connecting, canConnect = true, onConnect, onFinish }: CtaProps) {
  const t = useT();
  return (
    <Button
      label={t(done ? 'csrc.done' : connecting ? 'csrc.connecting' : 'onb.connect.connect')}
      haptic={false}
      disabled={connecting || !(done || canConnect)}
      onPress={done ? onFinish : onConnect}
      style={styles.cta}
    />
  );
}

/**
 * The const assertion keeps the literal types, which the style sheet's types require after the
 * spread.
 */
const centered = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The rail is as wide as the number's circle, 28, so the connecting line runs through the circle's
 * centre.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0 },
  strong: { fontFamily: fonts.bodySemi, fontSize: 13.5 },
  brand: { color: colors.brand },
  copy: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 10,
    padding: 12,
    borderRadius: 12,
  },
  step: { flexDirection: 'row', gap: 12 },
  rail: { alignItems: 'center', width: 28 },
  circle: {
    ...centered,
    width: 28,
    height: 28,
    borderRadius: 14,
    backgroundColor: colors.brandSoft,
  },
  number: { fontFamily: fonts.bodySemi, fontSize: 13 },
  railLine: {
    flexGrow: 1,
    width: 1,
    minHeight: 18,
    marginVertical: 5,
    backgroundColor: colors.line,
  },
  stepBody: { flex: 1, paddingTop: 4, paddingBottom: 14 },
  stepText: { fontFamily: fonts.bodyMedium, fontSize: 14.5, lineHeight: 20 },
  check: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 11 },
  disabled: { opacity: 0.55 },
  box: {
    ...centered,
    width: 23,
    height: 23,
    borderRadius: 7,
    borderWidth: 1.5,
    borderColor: colors.line,
    backgroundColor: colors.card,
  },
  boxOn: { borderColor: colors.brand, backgroundColor: colors.brand },
  checkTitle: { fontFamily: fonts.bodyMedium, fontSize: 15.5 },
  warn: { color: colors.warn },
  cta: { marginTop: 18 },
});
