/*
 * Plays a notification on the lock screen that opens into a page about discounts. AlertScene hands
 * LockToApp the time, the notice and the time windows, and LockToApp calls the child function with
 * the app's own time. Detail receives that time less a short lead-in and derives its whole look
 * from it, passing the same clock on to the chart and the revealed words. Its blocks come in from
 * top to bottom.
 */
import { View } from 'react-native';
import { colors } from '@/ui/tokens/colors';
import { ScreenHeader } from '../../kit/appChrome';
import { band, card, PhoneScreen, row } from '../../kit/canvas';
import { Author, Suggestion } from '../../kit/conversation';
import { LockToApp, type LockTimes } from '../../kit/LockToApp';
import { Pill, RevealedWords, T } from '../../kit/texts';
import { rise } from '../../motion';
import { money, nb } from '../../text/figures';
import { byLang } from '../../text/language';
import { sc } from '../../text/sc';
import { DiscountChart } from './DiscountChart';

export const ALERT_DURATION = 11_400;

/**
 * Pairs of start and end in scene milliseconds. The app starts to open at 2450, while the tap is
 * still running until 2650, and the close ends 400 ms before the scene does.
 */
const TIMES: LockTimes = {
  notice: [600, 1300],
  tap: [2200, 2650],
  open: [2450, 3150],
  close: [10_300, 11_000],
};
/**
 * Holds Detail at its first frame for a moment. An app time of 200 still gives 0, and 950 gives
 * 600, when the page's heading has finished rising.
 */
const LEAD_IN_MS = 350;

/** A loss alert opens on the branch's discounts by hour. */
export default function AlertScene({ timeMs }: { timeMs: number }) {
  const notice = {
    title: sc('Возможный убыток · филиал «Север»'),
    body: sc('Скидок сегодня выдано вдвое больше обычного — уже 920 $ сверх нормы.'),
  };
  return (
    <LockToApp
      t={timeMs}
      clock={sc('15:00')}
      date={sc('среда, 21 октября')}
      notice={notice}
      times={TIMES}
    >
      {(appTime) => <Detail s={Math.max(0, appTime - LEAD_IN_MS)} />}
    </LockToApp>
  );
}

/**
 * `s` must not be scene time: the windows below count from the end of the lead-in. The analyst's
 * card starts at 3500, just as the chart's badge settles, and its words run from 4000 to at most
 * 5800, so the suggestion at 5600 arrives with the last of them.
 */
function Detail({ s }: { s: number }) {
  // The blocks stand at fixed tops (128, 306, 580, 734) and don't push one another, so a longer
  // translation can run into the block below. The large sum is held to one line, with a smaller
  // size for `uz`.
  return (
    <PhoneScreen>
      <ScreenHeader left="back" title={sc('Север')} sub={sc('Сегодня, 15:00')} right="clock" />
      <View style={band(128, 20)}>
        <T font="dispM" size={25} style={rise(s, 100, 600)}>
          {sc('Скидки сегодня')}
        </T>
        <T
          font="disp"
          size={byLang(46, { uz: 31 })}
          top={10}
          color={colors.bad}
          numberOfLines={1}
          style={rise(s, 250, 800, 16)}
        >
          {money(1840)}
        </T>
        <View style={[row(10), { marginTop: 10 }, rise(s, 420, 920, 12)]}>
          <Pill fill={colors.badSoft} radius={14} size={15} color={colors.bad}>
            {sc('в 2 раза больше обычного')}
          </Pill>
          <T size={15} color={colors.textSecondary}>
            {nb(sc('обычно 920 $'))}
          </T>
        </View>
      </View>
      <View style={[card, band(306), rise(s, 500, 1000, 20)]}>
        <T font="semi" size={16}>
          {sc('Скидки по часам, $')}
        </T>
        <DiscountChart s={s} />
      </View>
      <View style={[card, band(580), { padding: 16 }, rise(s, 3500, 4100, 24)]}>
        <Author name={sc('ИИ-аналитик')} />
        <RevealedWords
          text={sc(
            'Больше всего — по промокоду «ОСЕНЬ» с 12 до 14 часов: 38 скидок вместо обычных 9.',
          )}
          time={s}
          reveal={{ startMs: 4000, spreadMs: 1500, wordMs: 300 }}
          size={16.5}
          lineHeight={24}
          top={10}
        />
      </View>
      <Suggestion
        text={sc('Показать чеки с промокодом')}
        style={[band(734), rise(s, 5600, 6100, 12)]}
      />
    </PhoneScreen>
  );
}
