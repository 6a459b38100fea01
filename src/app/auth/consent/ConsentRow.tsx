/*
 * Shows the consent checkbox with a short text and a link to the details. The state lives in the
 * Consent object from useConsent: a press on the box or the text calls its toggle, and an attempt
 * to sign in without consent raises shakes, which replays the shake here. The link leaves the
 * consent alone and calls onMore.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { MovingView } from '@/platform/motion/movingView';
import { CheckIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { AURORA_INK_DIM } from '../aurora/AuroraScene';
import { shake } from '../aurora/shake';
import type { Consent } from './useConsent';

type Props = { consent: Consent; onMore: () => void };

export function ConsentRow({ consent, onMore }: Props) {
  const t = useT();
  // While shakes is 0, shake returns null, so the row is still at first. Otherwise the legs add up
  // to 185 ms, with frames at about 0.27, 0.54, 0.78 and 1; the last offset of 0 brings the row
  // back into place.
  return (
    <MovingView motion={shake([-7, 6, -3, 0], [50, 50, 45, 40], consent.shakes)} style={styles.row}>
      <Pressable
        role="checkbox"
        aria-checked={consent.given}
        aria-label={t('onb.auth.aiConsent')}
        hitSlop={12}
        onPress={consent.toggle}
        style={[
          styles.box,
          consent.given && styles.boxChecked,
          consent.missing && styles.boxMissing,
        ]}
      >
        {consent.given && <CheckIcon size={16} color="#0B1230" strokeWidth={2.6} />}
      </Pressable>
      <AppText style={styles.text} onPress={consent.toggle}>
        {t('onb.auth.aiConsentShort')}{' '}
        <AppText
          role="link"
          onPress={(event) => {
            // The surrounding text would handle the press too.
            event.stopPropagation();
            // toggle makes its own haptic tap, but this press never reaches it.
            tap();
            onMore();
          }}
          style={styles.more}
        >
          {t('onb.auth.aiMore')}
        </AppText>
      </AppText>
    </MovingView>
  );
}

/**
 * The box of 24 gets 12 more on each side from hitSlop, a touch target of 48.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1.5,
    borderColor: 'rgba(255, 255, 255, 0.4)',
    backgroundColor: 'rgba(255, 255, 255, 0.08)',
  },
  boxChecked: { borderColor: '#FFFFFF', backgroundColor: '#FFFFFF' },
  boxMissing: { borderColor: '#FF8A93', backgroundColor: 'rgba(222, 74, 86, 0.24)' },
  text: { flex: 1, fontSize: 13, lineHeight: 18, color: AURORA_INK_DIM },
  more: {
    fontFamily: fonts.bodySemi,
    fontSize: 13,
    lineHeight: 18,
    color: '#FFFFFF',
    textDecorationLine: 'underline',
  },
});
