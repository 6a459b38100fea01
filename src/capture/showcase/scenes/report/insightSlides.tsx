/*
 * Draws two slides of the report: what changed by channel, and what needs attention. Both have the
 * same build: a title rises first, then rows from a constant table follow one by one, each with a
 * meter that fills after its row has begun to appear. A row's times derive from its index and the
 * slide's time `s`, so adding a row also lengthens the sequence. Each slide returns a fragment and
 * leaves its placing to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { disc } from '@/ui/tokens/shape';
import { row, spread } from '../../kit/canvas';
import { Meter } from '../../kit/charts';
import { white } from '../../kit/phone';
import { T } from '../../kit/texts';
import { easeOutRange, rise } from '../../motion';
import { pct } from '../../text/figures';
import { sc } from '../../text/sc';
import { MUTED, PANEL, type SlideProps } from './storyLook';

/**
 * `share` is the size of the change relative to the largest one, without its sign: 9 / 32 is about
 * 0.28, 4 / 32 about 0.13 and 2 / 32 about 0.06. A new largest change means rescaling the others.
 * `as const` keeps the names literal, which `sc` needs to check that they have translations.
 */
const CHANNELS = [
  { name: 'Онлайн', change: '+32', share: 1, bar: '#8fa2ff', ink: '#9fb0ff' },
  { name: 'Доставка', change: '+9', share: 0.28, bar: '#6f86ff', ink: '#fff' },
  { name: 'Зал', change: '+4', share: 0.13, bar: '#5b6dd9', ink: '#fff' },
  { name: 'Самовывоз', change: '−2', share: 0.06, bar: '#e5636e', ink: '#ff8d95' },
] as const;

export function ChangesSlide({ s }: SlideProps) {
  return (
    <>
      <SlideTitle s={s} lines={[sc('Что изменилось'), sc('и почему')]} />
      <T size={17} top={14} color={MUTED} style={rise(s, 200, 700, 12)}>
        {sc('Главный рост дал онлайн-канал')}
      </T>
      <View style={styles.channels}>
        {CHANNELS.map(({ name, change, share, bar, ink }, index) => {
          // Rows start at 380, 550, 720 and 890. The text leads its bar by 60 ms, and the last bar
          // is full at 1790, about when the note below has finished rising at 1800.
          const start = 380 + 170 * index;
          // The eased progress scales the bar but not the percentage, which shows its final value
          // from the start. Halfway, a share of 0.28 fills 0.14 of the track.
          return (
            <View key={name} style={[{ gap: 10 }, rise(s, start - 60, start + 400)]}>
              <View style={spread}>
                <T font="med" size={18} color="#fff">
                  {sc(name)}
                </T>
                <T font="dispM" size={18} color={ink}>
                  {pct(change)}
                </T>
              </View>
              <Meter
                share={share * easeOutRange(s, start, start + 900)}
                height={14}
                color={bar}
                track={white(0.09)}
              />
            </View>
          );
        })}
      </View>
      <View style={[styles.note, rise(s, 1300, 1800, 16)]}>
        <T size={16.5} lineHeight={24} color="#fff">
          {sc(
            'Онлайн-заказов на 32 % больше, чем неделю назад: сработала вечерняя рассылка в понедельник.',
          )}
        </T>
      </View>
    </>
  );
}

/**
 * `fill` is set by hand for each warning and isn't computed from its text, so the two must be
 * changed together: 8 % below plan goes with 0.92. `tone` colours both the dot and the meter.
 */
const WARNINGS = [
  { title: 'Филиал «Север»', text: 'На 8 % ниже плана по выручке', tone: '#ffb454', fill: 0.92 },
  { title: 'Скидки', text: 'На 12 % больше обычного', tone: '#ffb454', fill: 0.7 },
  { title: 'Остатки', text: '3 позиции закончатся к вечеру', tone: '#ff7a85', fill: 0.18 },
] as const;

export function AttentionSlide({ s }: SlideProps) {
  return (
    <>
      <SlideTitle s={s} lines={[sc('На что обратить'), sc('внимание')]} />
      <View style={styles.warnings}>
        {WARNINGS.map(({ title, text, tone, fill }, index) => {
          // Cards start at 380, 600 and 820. The meter waits another 200 ms so that its card is
          // partly visible first; the last one is full at 1920.
          const start = 380 + 220 * index;
          return (
            <View key={title} style={[styles.warning, rise(s, start, start + 520, 20)]}>
              <View style={row(12)}>
                <View style={[disc(12), { backgroundColor: tone }]} />
                <T font="semi" size={19} color="#fff">
                  {sc(title)}
                </T>
              </View>
              <T size={16.5} top={8} color={MUTED}>
                {sc(text)}
              </T>
              <Meter
                share={fill * easeOutRange(s, start + 200, start + 1100)}
                height={8}
                color={tone}
                track={white(0.1)}
                style={{ marginTop: 16 }}
              />
            </View>
          );
        })}
      </View>
    </>
  );
}

/**
 * Each line is translated on its own, so every language breaks the title at the same place. Joined
 * into one text, the lines rise as a single block.
 */
function SlideTitle({ s, lines }: SlideProps & { lines: string[] }) {
  return (
    <T font="dispM" size={28} lineHeight={36} color="#fff" style={rise(s, 0, 520, 18)}>
      {lines.join('\n')}
    </T>
  );
}

const styles = StyleSheet.create({
  channels: { marginTop: 34, gap: 26 },
  note: { marginTop: 40, padding: 18, borderRadius: 22, backgroundColor: PANEL },
  warnings: { marginTop: 36, gap: 14 },
  warning: { padding: 18, borderRadius: 24, backgroundColor: PANEL },
});
