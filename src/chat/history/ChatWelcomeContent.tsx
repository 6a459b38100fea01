import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Chip } from '@/ui/controls/Chip';
import { Private } from '@/ui/feedback/Private';
import { LinePath } from '@/ui/icons/lineIcon';
import { GlSphere } from '@/ui/motion/orb/GlSphere';
import { Skeleton, SkeletonShell } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { emptyStateStyles } from '@/ui/tokens/textStyles';

export const SPHERE_MAX_SIZE = 240;
const SLOT_HEIGHT = 66;

export type WelcomeProps = {
  resume?: { id: string; title: string } | null;
  resumeLoading: boolean;
  active?: boolean;
  covered?: boolean;
  onAsk: (question: string) => void;
  onResume: (conversationId: string) => void;
};

/** As the keyboard takes the room, the sphere shrinks and goes, then the texts do. */
export function ChatWelcomeContent(props: WelcomeProps) {
  const { resume, resumeLoading, active = true, covered = false, onAsk, onResume } = props;
  const t = useT();
  const scale = Math.max(1, useWindowDimensions().fontScale);
  const [height, setHeight] = useState(0);
  const [hero, setHero] = useState(0);
  const hasSubtitle = hero === 0 || hero >= 100;
  const sphere = Math.min(SPHERE_MAX_SIZE, Math.floor(hero - 76 - (hasSubtitle ? 54 : 0)));

  return (
    <View
      onTouchStart={Keyboard.dismiss}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height / scale)}
      style={styles.page}
    >
      <View
        onLayout={({ nativeEvent }) => setHero(nativeEvent.layout.height / scale)}
        style={styles.hero}
      >
        {sphere >= 48 && (
          <View aria-hidden>
            <GlSphere size={sphere} canvasSize={SPHERE_MAX_SIZE} paused={!active || covered} />
          </View>
        )}
        {(hero === 0 || hero >= 58) && (
          <AppText numberOfLines={2} style={emptyStateStyles.title}>
            {t('chat.emptyTitle')}
          </AppText>
        )}
        {hasSubtitle && (
          <AppText numberOfLines={2} style={emptyStateStyles.subtitle}>
            {t('chat.welcomeHint')}
          </AppText>
        )}
      </View>
      <View style={[styles.slot, { minHeight: Math.round(SLOT_HEIGHT * scale) }]}>
        {resumeLoading ? (
          <SkeletonShell label={t('chat.resume')} style={styles.card} bodyStyle={styles.bars}>
            <Skeleton width="34%" height={10} />
            <Skeleton width="72%" height={14} />
          </SkeletonShell>
        ) : resume ? (
          <Pressable
            role="button"
            aria-label={`${t('chat.resume')}: ${resume.title}`}
            onPress={() => onResume(resume.id)}
            style={({ pressed }) => [styles.card, pressed && styles.pressed]}
          >
            <Private style={styles.texts}>
              <AppText variant="caption">{t('chat.resume')}</AppText>
              <AppText variant="bodyMedium" numberOfLines={1}>
                {resume.title}
              </AppText>
            </Private>
            <LinePath
              path="M7 17 17 7M8.5 7H17v8.5"
              size={20}
              color={colors.brand}
              strokeWidth={1.9}
            />
          </Pressable>
        ) : (
          height >= 270 && (
            <View style={styles.chip}>
              <Chip
                label={t('chat.capabilitiesPill')}
                onPress={() => onAsk(t('chat.capabilitiesPill'))}
              />
            </View>
          )
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 24 },
  hero: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, overflow: 'hidden' },
  slot: { marginTop: 12 },
  card: {
    ...cardBase,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
  },
  bars: { flex: 1, gap: 8 },
  texts: { flex: 1, gap: 3 },
  pressed: { opacity: 0.65 },
  chip: { alignSelf: 'center', marginTop: 26 },
});
