/*
 * Plays a phone story: a lock-screen notification opens an app that shows three slides in turn.
 * LockToApp turns the scene's time into app time, and Stories gets that time less a short lead-in.
 * From this one number Stories derives the progress bars, the backdrop and each slide's opacity,
 * shift and local time `s`. Nothing is stored, so a frame can be drawn for any time in any order.
 */
import { View } from 'react-native';
import { lerp, range, smooth, smoothRange } from '@/lib/easing';
import { Glow } from '@/tour/scene/Glow';
import { pose } from '@/tour/scene/pose';
import { absoluteFill } from '@/ui/tokens/shape';
import { band, H, PhoneScreen, row, TOP, W } from '../../kit/canvas';
import { Meter } from '../../kit/charts';
import { AppIcon, Glyph } from '../../kit/Glyph';
import { LockToApp, type LockTimes } from '../../kit/LockToApp';
import { white } from '../../kit/phone';
import { T } from '../../kit/texts';
import { easeOutRange } from '../../motion';
import { sc } from '../../text/sc';
import { AttentionSlide, ChangesSlide } from './insightSlides';
import { RevenueSlide } from './RevenueSlide';
import { MUTED } from './storyLook';

/**
 * Has to stay above the end of `close` in TIMES, or the clip would cut the closing off. Now 450 ms
 * remain after it.
 */
export const REPORT_DURATION = 11_800;

/**
 * Start and end of each phase in ms of the scene's time. `open` begins at 2500, before `tap` ends
 * at 2700, so the app starts to open while the tap is still playing.
 */
const TIMES: LockTimes = {
  notice: [600, 1300],
  tap: [2250, 2700],
  open: [2500, 3200],
  close: [10_650, 11_350],
};
/**
 * Holds the story at 0 while the app is opening: an app time of 200 gives 0, and 1350 gives 1000.
 */
const LEAD_IN_MS = 350;

/**
 * Times are on the story's clock. Each `end` must equal the next `start`, since the cross-fade
 * relies on it, and `start` also serves as the React key.
 */
const SLIDES = [
  { Slide: RevenueSlide, start: 0, end: 2600 },
  { Slide: ChangesSlide, start: 2600, end: 5000 },
  { Slide: AttentionSlide, start: 5000, end: 7400 },
];

/** The morning report opens from its notification as a story of three slides. */
export default function ReportScene({ timeMs }: { timeMs: number }) {
  // The amount and the growth are plain text here and must agree with the figures in RevenueSlide.
  // The text is also the key of its translations, so an edit needs the same edit in the
  // dictionary.
  const notice = {
    title: sc('Утренний отчёт готов'),
    body: sc('Продажи вчера 12 787 $ — +15 % к прошлому вторнику. Главный рост дал онлайн-канал.'),
  };
  return (
    <LockToApp t={timeMs} clock="8:00" date={sc('среда, 21 октября')} notice={notice} times={TIMES}>
      {(appTime) => <Stories time={Math.max(0, appTime - LEAD_IN_MS)} />}
    </LockToApp>
  );
}

function Stories({ time }: { time: number }) {
  return (
    <PhoneScreen>
      <Backdrop hue={0.5 * range(time, 2480, 5420) + 0.5 * range(time, 4880, 5420)} />
      <View style={[band(TOP + 6, 14), row(5)]}>
        {SLIDES.map(({ start, end }) => (
          <Meter
            key={start}
            share={range(time, start, end)}
            height={3.5}
            color="#fff"
            track={white(0.28)}
            style={{ flex: 1 }}
          />
        ))}
      </View>
      <View style={[band(TOP + 22), row(11)]}>
        <AppIcon size={34} />
        <View style={{ flex: 1 }}>
          <T font="semi" size={15.5} color="#fff">
            {sc('Утренний отчёт')}
          </T>
          <T size={12.5} color={MUTED}>
            {sc('Сегодня, 8:00')}
          </T>
        </View>
        <Glyph name="close" size={24} color="#fff" />
      </View>
      {SLIDES.map(({ Slide, start, end }, index) => {
        // The first slide counts as entered from the start, so it needs no fade of its own.
        const enter = index === 0 ? 1 : easeOutRange(time, start - 120, start + 420);
        // The leaving window matches the next slide's entering window: the first slide leaves from
        // 2480 to 3020 while the second enters. The last slide doesn't leave and stays until the
        // app closes.
        const leave = index === SLIDES.length - 1 ? 0 : smoothRange(time, end - 120, end + 420);
        const opacity = smooth(enter) * (1 - leave);
        // Slides out of view aren't mounted. They lose nothing by it, as they draw from `s` alone.
        if (opacity <= 0.001) return null;
        // The shift goes from 30 before entering, through 0 at rest, to -30 after leaving, so
        // slides travel left. `s` is held at 0 during the 120 ms in which a slide fades in before
        // its `start`.
        return (
          <View key={start} style={[band(150, 14), pose({ opacity, x: (1 - enter - leave) * 30 })]}>
            <Slide s={Math.max(0, time - start)} />
          </View>
        );
      })}
    </PhoneScreen>
  );
}

/** As `hue` goes from 0 to 1 the two lights trade sides. */
function Backdrop({ hue }: { hue: number }) {
  // Halfway, at `hue` 0.5, the lights nearly meet at 0.49 and 0.5 of the width. The second keeps
  // its height, and only the first also moves down a little.
  return (
    <View
      style={[absoluteFill, { backgroundImage: 'linear-gradient(to bottom, #141c42, #080c20)' }]}
    >
      <Glow
        x={lerp(0.88, 0.1, hue) * W}
        y={lerp(0.06, 0.14, hue) * H}
        radius={0.8 * W}
        radiusY={0.46 * H}
        color="#3552ff"
        opacity={0.75}
      />
      <Glow
        x={lerp(0.1, 0.9, hue) * W}
        y={0.96 * H}
        radius={0.7 * W}
        radiusY={0.4 * H}
        color="#8a4dff"
        opacity={0.5}
      />
    </View>
  );
}
