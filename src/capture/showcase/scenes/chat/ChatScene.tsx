/*
 * Plays one exchange with the analyst: the question is typed, sent and answered with text, a chart
 * card and two suggestions. Everything is computed from the scene time, and the parts hand over to
 * one another by overlapping windows, not by events. At the end the conversation fades out while
 * the welcome returns, so the last frame can run into the first.
 */
import { View } from 'react-native';
import { clamp01, range, smoothRange } from '@/lib/easing';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { ScreenHeader } from '../../kit/appChrome';
import { band, PhoneScreen, row } from '../../kit/canvas';
import { Author, SentBubble, SpinnerRing, Suggestion, Welcome } from '../../kit/conversation';
import { InputBar, secondLine } from '../../kit/InputBar';
import { RevealedWords, T } from '../../kit/texts';
import { dip, easeOutRange, rise } from '../../motion';
import { byLang } from '../../text/language';
import { sc } from '../../text/sc';
import { PromotionCard } from './PromotionCard';

/**
 * Must stay past 10,850, when the welcome is fully back.
 */
export const CHAT_DURATION = 11_000;

/** A question to the AI analyst, and its answer with a chart. */
export default function ChatScene({ timeMs: t }: { timeMs: number }) {
  // Translated once and shared by the bubble and the input, so the count of typed characters uses
  // the length in the current language.
  const question = sc('Акция по вторникам сработала?');
  // The characters of the question that fit the input's first line.
  const wrapPoint = byLang(19, { kk: 25, uz: Infinity, en: 26 });
  // Stays at 1 after 3200, so the input has to be emptied separately: it gets 0 once `t` passes
  // 3650, shortly after the bubble sets off at 3500. The second line is likewise folded away by
  // its own factor between 3450 and 3800.
  const typing = smoothRange(t, 500, 3200);
  // A product of a fade in and a fade out: at 5000 both factors are 1, and from 5650 the second is
  // 0. The answer occupies the same place from 5450, so the two cross over briefly.
  const thinking = easeOutRange(t, 4400, 4800) * (1 - smoothRange(t, 5350, 5650));

  // The welcome's opacity is 1 less its exit plus its return: 1 - 1 + 0 = 0 during the answer, and
  // 1 - 1 + 1 = 1 at the end.
  return (
    <PhoneScreen root>
      <ScreenHeader
        left="menu"
        title={sc('ИИ-аналитик')}
        sub={sc('Сеть «Альфа» · доступно объектов: 3')}
        right="plus"
      />
      <Welcome
        t={t}
        duration={CHAT_DURATION}
        headline={sc('Спросите о вашем бизнесе')}
        line={sc('Разберём изменения и найдём следующий шаг.')}
        opacity={clamp01(1 - smoothRange(t, 3450, 3950) + smoothRange(t, 10_200, 10_850))}
      />
      <View style={[absoluteFill, { opacity: 1 - smoothRange(t, 10_100, 10_800) }]}>
        <SentBubble
          text={question}
          sent={range(t, 3500, 4100)}
          flight={610}
          top={128}
          maxWidth={290}
        />
        <View style={[band(212), rise(t, 4250, 4650, 8)]}>
          <Author name={sc('ИИ-аналитик')}>
            <T size={13} color={colors.textTertiary}>
              {sc('09:42')}
            </T>
          </Author>
        </View>
        <View style={[band(252), row(10), { opacity: thinking }]}>
          <SpinnerRing size={18} degrees={(t / 700) * 360} />
          <T size={16} color={colors.textSecondary}>
            {sc('Считаю средний чек по вторникам…')}
          </T>
        </View>
        <RevealedWords
          text={sc(
            'Да, сработала. Средний чек по вторникам вырос на 11 % с начала акции, а число чеков не изменилось.',
          )}
          time={t}
          reveal={{ startMs: 5450, spreadMs: 1900, wordMs: 320 }}
          size={17.5}
          lineHeight={26}
          style={band(252)}
        />
        <PromotionCard t={t} />
        <View style={[band(636), { gap: 8 }]}>
          <Suggestion text={sc('Разбить по филиалам')} style={rise(t, 8900, 9400, 12)} />
          <Suggestion text={sc('Продлить акцию на месяц?')} style={rise(t, 9080, 9580, 12)} />
        </View>
      </View>
      <InputBar
        text={question}
        typed={t <= 3650 ? typing : 0}
        placeholder={sc('Спросите о бизнесе…')}
        press={dip(t, 3380, 3700)}
        lines={
          1 + secondLine(typing * question.length, wrapPoint) * (1 - smoothRange(t, 3450, 3800))
        }
      />
    </PhoneScreen>
  );
}
