/*
 * Lays out one step of the set-up: a header with the step's number, a progress bar, the heading
 * and the step's own content over a footer. Going back is done by saving the previous step to the
 * draft, not by a callback, so whoever renders the steps has to follow the draft. A step passes
 * either `action` or `composer`; if both are given, the composer wins.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { CloseIcon } from '@/ui/icons/icons';
import { useBackKey } from '@/ui/navigation/useBackKey';
import { PushHeader } from '@/ui/screen/PushHeader';
import { ScrollUnderHeader } from '@/ui/screen/ScrollUnderHeader';
import { StickyFooter } from '@/ui/screen/StickyFooter';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { iconCircleBtn } from '@/ui/tokens/shape';
import { saveDraft, STEPS, type Draft } from './draft';

type Props = {
  step: Draft['step'];
  title: string;
  lead: string;
  /** A save is in flight: leaving now would let its reply move the draft on afterwards. */
  busy?: boolean;
  /** Pinned to the bottom. */
  action?: ReactNode;
  /** Floats over the content in place of the action; end the content with a tail of its height. */
  composer?: ReactNode;
  children: ReactNode;
  onQuit: () => void;
};

/** The frame of every step: progress, the ways back and out, and the main action. */
export function StepPage(props: Props) {
  const { step, title, lead, busy = false, action, composer, children, onQuit } = props;
  const t = useT();
  // Steps count from 1 and the array from 0, so the step before is two below: step 3 reads
  // `STEPS[1]`, which is 2. Step 1 reads `STEPS[-1]`, which is undefined; back then quits, and the
  // close button is left out because it would do the same.
  const previous = STEPS[step - 2];

  // The check for `busy` sits in here because the header's arrow and the back key both call this
  // function and neither is disabled itself. The save changes only `step`, so the answers given so
  // far stay in the draft.
  function goBack() {
    if (busy) return;
    if (previous) saveDraft({ step: previous });
    else onQuit();
  }

  useBackKey(true, goBack);

  return (
    <ScrollUnderHeader
      keyboardAware={!composer}
      contentContainerStyle={styles.content}
      footer={composer ?? <StickyFooter>{action}</StickyFooter>}
      header={
        <PushHeader
          material
          title={t('org.createTitle')}
          caption={t('onb.step', { done: step, total: STEPS.length })}
          onBack={goBack}
          right={
            previous && (
              <Pressable
                role="button"
                aria-label={t('common.close')}
                disabled={busy}
                onPress={onQuit}
                style={iconCircleBtn}
              >
                <CloseIcon size={18} color={colors.text} />
              </Pressable>
            )
          }
        />
      }
    >
      <View style={styles.progress}>
        {STEPS.map((each) => (
          <View key={each} style={[styles.bar, each <= step && styles.reached]} />
        ))}
      </View>
      <AppText role="heading" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.lead}>{lead}</AppText>
      {children}
    </ScrollUnderHeader>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 24 },
  progress: { flexDirection: 'row', gap: 6 },
  bar: { flex: 1, height: 4, borderRadius: 2, backgroundColor: colors.line },
  reached: { backgroundColor: colors.brand },
  title: { marginTop: 24, fontFamily: fonts.bodyBold, fontSize: 24, lineHeight: 30 },
  lead: {
    marginTop: 6,
    marginBottom: 8,
    fontSize: 15,
    lineHeight: 21,
    color: colors.textSecondary,
  },
});
