/*
 * Shows the text under the canvas, with one caption for each phase of the demo. All three stay
 * mounted on top of each other, and `Reveal` fades each by its own part of `state` and moves it
 * out with `leave`. The phase itself is mirrored into React only to choose which caption is
 * exposed to screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { fonts } from '@/ui/tokens/fonts';
import { absoluteFill } from '@/ui/tokens/shape';
import { Reveal } from '../scene/Reveal';
import { SceneCaption } from '../scene/SceneCaption';
import { useMirroredValue, type Readable } from '../scene/sceneClock';
import type { CanvasLayout } from '../scene/sceneLayout';
import type { WidgetDemoState } from './widgetDemoTimeline';

/**
 * `phase` is compared with the state's phase, while `by` picks the animated value, so both must
 * match the timeline. A null `body` is passed on untranslated, and `SceneCaption` then leaves the
 * body out.
 */
const CAPTIONS = [
  { phase: 'input', by: 'inputCopy', title: 'help.widgetDemoInputTitle', body: null },
  {
    phase: 'building',
    by: 'buildingCopy',
    title: 'help.widgetDemoBuildingTitle',
    body: 'help.widgetDemoBuildingBody',
  },
  {
    phase: 'ready',
    by: 'readyCopy',
    title: 'help.widgetDemoReadyTitle',
    body: 'help.widgetDemoReadyBody',
  },
] as const;

type Props = { state: Readable<WidgetDemoState>; leave: Readable<number>; layout: CanvasLayout };

/** The three captions cross-fade in one place; screen readers get only that of the current phase. */
export function Captions({ state, leave, layout }: Props) {
  const t = useT();
  // The phase changes in steps, so this renders once per change and not per frame.
  const currentPhase = useMirroredValue(useDerivedValue(() => state.get().phase));
  return (
    <View style={[styles.area, { top: layout.copyTop, height: layout.copyHeight }]}>
      {CAPTIONS.map(({ phase, by, title, body }) => (
        <Reveal
          key={phase}
          state={state}
          by={by}
          from={{ y: 15 }}
          leave={leave}
          to={{ y: 10 }}
          aria-hidden={phase !== currentPhase}
          style={absoluteFill}
        >
          <SceneCaption
            title={t(title)}
            body={body && t(body)}
            layout={layout}
            regular={regular}
            compact={compact}
          />
        </Reveal>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { position: 'absolute', left: 22, right: 22, pointerEvents: 'none' },
});

const title = { maxWidth: 380, fontFamily: fonts.brandMedium };

/**
 * Two title lines and two body lines take 59 + 12 + 40 = 111 of the regular height of 126. A third
 * body line makes 131, and `SceneCaption` then turns to `compact`.
 */
const regular = StyleSheet.create({
  title: { ...title, fontSize: 24, lineHeight: 29.5, letterSpacing: -1 },
  body: { maxWidth: 350, marginTop: 12, fontSize: 14, lineHeight: 20 },
});

const compact = StyleSheet.create({
  title: { ...title, fontSize: 19, lineHeight: 23, letterSpacing: -0.65 },
  body: { maxWidth: 350, marginTop: 7, fontSize: 12, lineHeight: 16 },
});
