/*
 * Shows an answer's widget as nothing, as a placeholder while it has no HTML, or as a live page.
 * While a new drawing is under way the page stays up, dimmed beneath a pill that says so. When the
 * island reports its page removed, that HTML is remembered and hidden until a different one
 * arrives.
 */
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import type { AgentAnswer } from '@/api/agent/answer';
import type { AgentWidget } from '@/api/agent/message';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill, radii } from '@/ui/tokens/shape';
import { widgetCaption } from '../text/answerParts';
import { AnswerWidgetIsland } from './AnswerWidgetIsland';
import { AnswerWidgetPlaceholder } from './AnswerWidgetPlaceholder';

const UPDATING_OPACITY = 0.45;
const FADE_MS = 220;
const PILL_ENTER = FadeIn.duration(FADE_MS);
const PILL_EXIT = FadeOut.duration(FADE_MS);

/**
 * A failed status hides the widget only when it has no HTML; with HTML the page stays up.
 */
export function isWidgetShown(widget: AgentWidget | undefined): widget is AgentWidget {
  return widget !== undefined && (widget.status !== 'failed' || Boolean(widget.html));
}

type Props = {
  widget: AgentWidget | undefined;
  answer: AgentAnswer | null;
  style?: StyleProp<ViewStyle>;
};

export function AnswerWidget({ widget, answer, style }: Props) {
  const t = useT();
  /** The page that had to be taken down; nothing shows it any more, as if it had never been drawn. */
  const [removed, setRemoved] = useState<string>();
  const isDrawing = widget?.status === 'drawing';
  // Fades between 1 and 0.45 over 220 ms, the same time the pill takes to enter or leave.
  const dimming = useAnimatedStyle(() => ({
    opacity: withTiming(isDrawing ? UPDATING_OPACITY : 1, { duration: FADE_MS }),
  }));
  // Stands below the hooks, which must run on every render. An html of null differs from the
  // initial undefined under strict comparison, so a widget without a page still reaches the
  // placeholder.
  if (!isWidgetShown(widget) || widget.html === removed) return null;

  const caption = widgetCaption(answer, widget);
  if (!widget.html) {
    return (
      <View style={style}>
        <AnswerWidgetPlaceholder caption={caption} />
      </View>
    );
  }
  return (
    <View style={style}>
      <Animated.View style={dimming}>
        <AnswerWidgetIsland
          html={widget.html}
          data={widget.data}
          accent={widget.accent}
          label={caption}
          onRemoved={() => setRemoved(widget.html ?? undefined)}
        />
      </Animated.View>
      {isDrawing && (
        <Animated.View entering={PILL_ENTER} exiting={PILL_EXIT} style={styles.over}>
          <View style={styles.pill}>
            <RainbowSpinner size={14} />
            <AppText style={styles.label}>{t('agent.widgetUpdating')}</AppText>
          </View>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * The overlay fills the whole widget but takes no touches, so the page under it can still be used
 * while it is dimmed.
 */
const styles = StyleSheet.create({
  over: { ...absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: radii.pill,
    backgroundColor: colors.card,
    boxShadow: '0 2px 10px rgba(18, 23, 43, 0.12)',
  },
  label: { fontSize: 13, color: colors.textSecondary },
});
