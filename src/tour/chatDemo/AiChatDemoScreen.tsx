/*
 * Plays the chat scene from a single clock. The clock's time becomes one state object through
 * `getAiChatDemoState`, and the prompt, conversation, caption and button all take their animation
 * from that state, so they can't drift apart. The conversation is drawn on a canvas of fixed
 * design size placed by `layout`, while the caption and button lie outside it and are positioned
 * from the same `layout`.
 */
import { StyleSheet } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { range } from '@/lib/easing';
import { fonts } from '@/ui/tokens/fonts';
import { ContinueButton } from '../scene/ContinueButton';
import { Reveal } from '../scene/Reveal';
import { SceneCanvas } from '../scene/SceneCanvas';
import { SceneCaption } from '../scene/SceneCaption';
import { useSceneClock, type SceneProps } from '../scene/sceneClock';
import { getCanvasLayout } from '../scene/sceneLayout';
import { SceneRoot, useSceneWindow } from '../scene/SceneRoot';
import {
  AI_CHAT_CANVAS,
  AI_CHAT_DEMO_DURATION_MS,
  AI_CHAT_DEMO_POSTER_MS,
  getAiChatDemoState,
} from './aiChatDemoTimeline';
import { Conversation } from './Conversation';
import { PromptRow } from './messageInputs';

/** The tour's last scene: a question to the AI analyst, its answer, and a PDF report of it. */
export default function AiChatDemoScreen({ debugTimeMs, onContinue }: SceneProps) {
  const t = useT();
  const { width, height, insets } = useSceneWindow();
  const layout = getCanvasLayout(AI_CHAT_CANVAS, width, height, insets);
  // With `debugTimeMs` set the scene shows that one frame, so everything drawn here has to follow
  // from the time alone.
  const time = useSceneClock(AI_CHAT_DEMO_DURATION_MS, debugTimeMs, AI_CHAT_DEMO_POSTER_MS);
  const state = useDerivedValue(() => getAiChatDemoState(time.get()));

  return (
    <SceneRoot testID="tour-chat">
      <SceneCanvas size={AI_CHAT_CANVAS} layout={layout}>
        <PromptRow state={state} />
        <Conversation state={state} time={time} />
      </SceneCanvas>
      <Reveal
        state={state}
        by="caption"
        from={{ y: 14 }}
        style={[styles.caption, { top: layout.copyTop, height: layout.copyHeight }]}
      >
        <SceneCaption
          title={t('help.aiChatDemoTitle')}
          body={t('help.aiChatDemoBody')}
          layout={layout}
          regular={regular}
          compact={compact}
        />
      </Reveal>
      <ContinueButton
        state={state}
        by="final"
        liveAbove={0.01}
        bottom={layout.buttonBottom}
        shineProgress={debugTimeMs === undefined ? undefined : range(debugTimeMs, 20_200, 21_150)}
        onPress={onContinue}
      />
    </SceneRoot>
  );
}

/**
 * The side margins take 52 in all, so the title's `maxWidth` of 390 only takes effect on windows
 * wider than 442, and the body's 370 on those wider than 422.
 */
const styles = StyleSheet.create({
  caption: { position: 'absolute', left: 26, right: 26, pointerEvents: 'none' },
});

const title = { maxWidth: 390, fontFamily: fonts.brand, letterSpacing: -0.7 };

/**
 * With a one-line title and two lines of body this set needs 31 + 10 + 44 = 85 of height, against
 * 28 + 7 + 38 = 73 for `compact`. Larger text has to fit the caption's fixed `copyHeight`.
 */
const regular = StyleSheet.create({
  title: { ...title, fontSize: 25, lineHeight: 31 },
  body: { maxWidth: 370, marginTop: 10, fontSize: 16, lineHeight: 22 },
});

const compact = StyleSheet.create({
  title: { ...title, fontSize: 22, lineHeight: 28 },
  body: { maxWidth: 370, marginTop: 7, fontSize: 14, lineHeight: 19 },
});
