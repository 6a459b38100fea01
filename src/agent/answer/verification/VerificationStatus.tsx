/*
 * Shows how the check of an answer stands: a spinner while it runs, a short confirmation when it
 * passes, a link to the changes after a fix, or a warning with its issues. `content` picks the row
 * from the status and returns null when there is nothing to say. `useConfirmation` remembers
 * whether this component saw the check running, so an answer that arrives already passed shows no
 * confirmation. The sheet stands outside the animated row, so replacing the row doesn't unmount
 * it.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import type { AgentVerification } from '@/api/agent/message';
import { useT } from '@/i18n/translate';
import { CheckIcon, WarnIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { radii } from '@/ui/tokens/shape';
import type { TextChange } from '../text/highlightChanges';
import { ChangesSheet } from './ChangesSheet';
import { changePoints, verifyingKey } from './verification';

/**
 * Counts until the row starts to leave; the fade of `EXIT` comes on top.
 */
export const VERIFIED_VISIBLE_MS = 3000;
const ENTER = FadeIn.duration(260);
const EXIT = FadeOut.duration(500);

type Props = { verification: AgentVerification | null | undefined; changes: readonly TextChange[] };

export function VerificationStatus({ verification, changes }: Props) {
  const t = useT();
  const status = verification?.status;
  const confirms = useConfirmation(status);
  // Null until the first opening, so the sheet isn't mounted before it is wanted. Afterwards
  // "closed" keeps it mounted but not visible, rather than removing it at once.
  const [sheet, setSheet] = useState<'open' | 'closed' | null>(null);

  function content() {
    const running = verifyingKey(verification);
    if (running) {
      return (
        <View style={styles.row}>
          <RainbowSpinner size={13} />
          <AppText style={styles.text}>{t(running)}</AppText>
        </View>
      );
    }
    // A passed check gets a row only while `confirms` holds, and later falls through to the null
    // below. A fixed one keeps its row as long as the status lasts.
    if (confirms || status === 'fixed') {
      return (
        <View style={styles.row}>
          <View style={styles.mark}>
            <CheckIcon size={14} color={colors.ok} />
          </View>
          <View style={styles.words}>
            <AppText style={[styles.text, confirms && styles.ok]}>
              {t(confirms ? 'agent.verifyOk' : 'agent.verifyFixed')}
            </AppText>
            {!confirms && (
              <Pressable
                role="button"
                hitSlop={12}
                onPress={() => {
                  tap();
                  setSheet('open');
                }}
              >
                <AppText style={[styles.text, styles.link]}>{t('agent.verifyWhatChanged')}</AppText>
              </Pressable>
            )}
          </View>
        </View>
      );
    }
    if (status !== 'unconfirmed') return null;
    return (
      <View style={styles.box}>
        <View style={styles.head}>
          <WarnIcon size={16} color={colors.warn} />
          <AppText style={[styles.text, styles.warning]}>{t('agent.verifyUnconfirmed')}</AppText>
        </View>
        {verification?.issues
          ?.filter((issue) => issue.trim())
          .map((issue, index) => (
            <AppText key={index} style={styles.text}>{`• ${issue}`}</AppText>
          ))}
      </View>
    );
  }

  // Called as a function rather than rendered as a component, so that a null result can be seen
  // here and removes the animated wrapper, which then fades out. The wrapper's key is the status,
  // so a new status fades in as a new row instead of altering the old one.
  const row = content();
  return (
    <>
      {row && (
        <Animated.View key={status} entering={ENTER} exiting={EXIT}>
          {row}
        </Animated.View>
      )}
      {sheet && (
        <ChangesSheet
          visible={sheet === 'open'}
          points={changePoints(verification)}
          changes={changes}
          onClose={() => setSheet('closed')}
        />
      )}
    </>
  );
}

/** True for a moment after a check that the user watched has passed. */
function useConfirmation(status: string | undefined): boolean {
  // Phases only move forward: "unseen", "seen", "expired". Going from "checking" to "ok" gives
  // true for 3000 ms, while "ok" from the start stays "unseen" and gives false.
  const [phase, setPhase] = useState<'unseen' | 'seen' | 'expired'>('unseen');
  // React allows a component to set its own state while rendering and then renders again at once.
  // The test for "unseen" keeps this from looping.
  if (status === 'checking' && phase === 'unseen') setPhase('seen');
  const confirms = status === 'ok' && phase === 'seen';
  useEffect(() => {
    if (!confirms) return undefined;
    // `setTimeout` hands its third argument to `setPhase`. The cleanup stops the timer if the
    // status changes early or the component unmounts.
    const timer = setTimeout(setPhase, VERIFIED_VISIBLE_MS, 'expired');
    return () => clearTimeout(timer);
  }, [confirms]);
  return confirms;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 6,
    paddingVertical: 4,
    paddingHorizontal: 8,
  },
  mark: { alignSelf: 'flex-start', paddingTop: 2 },
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 6 },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: colors.textSecondary },
  ok: { color: colors.ok },
  link: { fontFamily: fonts.bodyMedium, color: colors.brand },
  box: { gap: 6, padding: 12, borderRadius: radii.control, backgroundColor: colors.warnSoft },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  warning: { fontFamily: fonts.bodySemi, color: colors.warnInk },
});
