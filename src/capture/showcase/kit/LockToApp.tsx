/*
 * Computes the whole animation from t, without state or effects, so a frame can be drawn in any
 * order. The notice window brings the banner in and the tap window shows the press. The open and
 * close windows combine into one openness that sizes the app's window and fades the banner.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { easeInOut, lerp, range, smoothRange } from '@/lib/easing';
import { dip, spring } from '../motion';
import { H, PhoneScreen, W } from './canvas';
import { BANNER_RADIUS, BANNER_SIDE, LockScreen, NIGHT, NotificationBanner, Tap } from './phone';

type Window = readonly [fromMs: number, toMs: number];

export type LockTimes = Record<'notice' | 'tap' | 'open' | 'close', Window>;

type Props = {
  t: number;
  clock: string;
  date: string;
  notice: { title: string; body: string };
  times: LockTimes;
  /** Draws the app's screen from the time since it began to open. */
  children: (appTimeMs: number) => ReactNode;
};

const BANNER_TOP = 496;
const BANNER_HEIGHT = 108;

/** A notification arrives on the lock screen, is tapped and grows into the app, which shrinks back at the end. */
export function LockToApp({ t, clock, date, notice, times, children }: Props) {
  const arrival = spring(range(t, ...times.notice));
  const squeeze = dip(t, times.tap[0] + 60, times.tap[1]);
  // Opening progress times what is left after closing: fully open and half closed gives 0.5.
  // Closing has to start after opening ends, or the app never fills the screen.
  const open = easeInOut(range(t, ...times.open)) * (1 - easeInOut(range(t, ...times.close)));
  const noticeOpacity = Math.min(1, 1.6 * arrival) * (1 - smoothRange(open, 0.12, 0.55));
  // The inner view below is shifted back by these same offsets, so the app's content stays still
  // while its window grows. Half open, top is 248 and the content sits at -248 inside it.
  const left = lerp(BANNER_SIDE, 0, open);
  const top = lerp(BANNER_TOP, 0, open);

  return (
    <PhoneScreen root bg={NIGHT}>
      <LockScreen clock={clock} date={date}>
        <NotificationBanner
          {...notice}
          top={BANNER_TOP + (1 - arrival) * 46}
          height={BANNER_HEIGHT}
          scale={lerp(0.94, 1, arrival) * (1 - 0.03 * squeeze)}
          opacity={t >= times.close[0] ? 0 : noticeOpacity}
        />
      </LockScreen>
      <Tap x={W / 2 + 40} y={550} p={range(t, ...times.tap)} />
      {open > 0.001 && (
        <View
          style={{
            position: 'absolute',
            left,
            top,
            width: W - 2 * left,
            height: lerp(BANNER_HEIGHT, H, open),
            borderRadius: lerp(BANNER_RADIUS, 0, open),
            overflow: 'hidden',
            opacity: smoothRange(open, 0, 0.35),
          }}
        >
          <View style={{ position: 'absolute', left: -left, top: -top }}>
            {children(Math.max(0, t - times.open[0]))}
          </View>
        </View>
      )}
    </PhoneScreen>
  );
}
