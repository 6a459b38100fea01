/*
 * Shows a request being typed and sent, followed by a card whose steps tick off one by one. Editor
 * maps its time to the input, the bubble and the card, and gives each Step a clock that starts at
 * that step's own moment. With `t` at 0 it has to show the resting first frame, since BuildScene
 * fades in a copy held there to close its loop.
 */
import { View } from 'react-native';
import { lerp, range, smoothRange } from '@/lib/easing';
import { pose } from '@/tour/scene/pose';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill, disc } from '@/ui/tokens/shape';
import { ScreenHeader } from '../../kit/appChrome';
import { band, card, centered, PhoneScreen, row } from '../../kit/canvas';
import { Author, SentBubble, SpinnerRing, Welcome } from '../../kit/conversation';
import { Glyph } from '../../kit/Glyph';
import { InputBar, secondLine } from '../../kit/InputBar';
import { T } from '../../kit/texts';
import { dip, easeOutRange, rise } from '../../motion';
import { byLang } from '../../text/language';
import { sc } from '../../text/sc';

/**
 * A step is complete 750 ms after `atMs`, so the last one finishes at 6450, slightly after
 * BuildScene starts to push the page away at 6300. Later steps would be ticked off out of sight.
 */
const STEPS = [
  { label: 'Собираю данные по филиалам', atMs: 4500 },
  { label: 'Считаю план и факт', atMs: 5100 },
  { label: 'Оформляю виджеты', atMs: 5700 },
] as const;

export function Editor({ t, duration }: { t: number; duration: number }) {
  // The bubble and the input share this one translation, and its length decides when the input
  // grows to a second line.
  const request = sc('Каждое утро: план и факт по филиалам и кто отстаёт');
  // The characters of the request that fit the input's first line.
  const wrapPoint = byLang(28, { kk: 26, uz: 33, en: 31 });
  // Remains 1 once typing is over, so the input is cleared by the check on 3350, after the bubble
  // has started at 3150.
  const typing = smoothRange(t, 500, 2900);
  // The rings turn once in 650 ms, and the 70 degrees added per step keep them from turning in
  // unison.
  return (
    <PhoneScreen>
      <ScreenHeader
        left="back"
        title={sc('ИИ-редактор виджетов')}
        sub={sc('Новый дашборд')}
        right="clock"
      />
      <Welcome
        t={t}
        duration={duration}
        headline={sc('Что собрать на дашборде?')}
        line={sc('Опишите словами — ИИ соберёт виджеты.')}
        opacity={1 - smoothRange(t, 3150, 3650)}
      />
      <SentBubble
        text={request}
        sent={range(t, 3150, 3800)}
        flight={600}
        top={124}
        maxWidth={300}
      />
      <View style={[band(236), { gap: 12 }, rise(t, 3900, 4500, 16)]}>
        <Author name={sc('ИИ-редактор')} />
        <View style={card}>
          <T font="semi" size={18}>
            {sc('Собираю дашборд')}
          </T>
          <T size={13.5} top={3} color={colors.textTertiary}>
            {sc('Виджеты для телефона и компьютера')}
          </T>
          <View style={{ marginTop: 16, gap: 14 }}>
            {STEPS.map(({ label, atMs }, index) => (
              <Step
                key={label}
                label={sc(label)}
                t={t - atMs}
                degrees={(t / 650) * 360 + 70 * index}
              />
            ))}
          </View>
        </View>
      </View>
      <InputBar
        text={request}
        typed={t <= 3350 ? typing : 0}
        placeholder={sc('Опишите, что собрать…')}
        press={dip(t, 3000, 3320)}
        lines={
          1 + secondLine(typing * request.length, wrapPoint) * (1 - smoothRange(t, 3150, 3550))
        }
      />
    </PhoneScreen>
  );
}

/** `t` counts from the step's own moment. */
function Step({ label, t, degrees }: { label: string; t: number; degrees: number }) {
  // Begins before zero, so a step is already partly visible at its own moment. The second one
  // starts to show at 5100 - 200 = 4900, just before the first gets its tick at 4950.
  const shown = easeOutRange(t, -200, 150);
  const done = easeOutRange(t, 450, 750);
  // The badge lies over the ring and grows from 0.6 as it fades in, while the ring fades by the
  // opposite amount and is unmounted once `done` is 1.
  const badge = pose({ opacity: done, scale: lerp(0.6, 1, done) });
  // The label's colour isn't blended: it switches at once when `done` passes 0.5.
  return (
    <View style={[row(12), pose({ opacity: shown, x: (1 - shown) * 10 })]}>
      <View style={[disc(24), centered]}>
        {done < 1 && <SpinnerRing size={22} degrees={degrees} opacity={1 - done} />}
        <View style={[absoluteFill, disc(24), centered, { backgroundColor: colors.ok }, badge]}>
          <Glyph name="check" size={15} color="#fff" />
        </View>
      </View>
      <T size={16.5} color={done > 0.5 ? colors.text : colors.textSecondary}>
        {label}
      </T>
    </View>
  );
}
