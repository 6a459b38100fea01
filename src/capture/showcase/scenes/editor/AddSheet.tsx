/*
 * Slides a sheet up over a dimmed page and then shows a finger pressing its main button. `t`
 * counts from the moment the sheet is mounted, which BuildScene does by subtracting 9900. The
 * press is only drawn, with no handler behind it, and the sheet never goes down by itself:
 * BuildScene fades it out together with the app.
 */
import { StyleSheet, View } from 'react-native';
import { range } from '@/lib/easing';
import { pose } from '@/tour/scene/pose';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { band, centered, H, row, W } from '../../kit/canvas';
import { NIGHT, Tap, white } from '../../kit/phone';
import { T } from '../../kit/texts';
import { dip, easeOutRange } from '../../motion';
import { pct } from '../../text/figures';
import { sc } from '../../text/sc';
import { PLAN_PERCENT } from '../../widgets/PlanFactWidget';

/**
 * Both the sheet's fixed height and the distance it travels. The touch point below is a plain
 * number, so a change to this height or to the spacing above the button has to be carried over to
 * it.
 */
const HEIGHT = 392;
/** With the title and the text on two lines each, as they are in all four languages. */
const BUTTON_CENTER_Y = 767;

/** The offer to put the widget on the home screen, and the tap that accepts it. */
export function AddSheet({ t }: { t: number }) {
  // Drives the scrim and the sheet together. At 0 the sheet's top is at H, just out of view; at
  // 0.5 it is at H - 196, and at 1 the sheet's bottom edge meets the canvas's.
  const risen = easeOutRange(t, 0, 650);
  // Tap lies outside the sheet because its point is in canvas coordinates. It is brightest about
  // 1475, just before the button starts to give way at 1500; at 1650 the button is smallest, at a
  // scale of 0.96.
  return (
    <>
      <View style={[styles.scrim, { opacity: 0.42 * risen }]} />
      <View style={[band(H - HEIGHT * risen, 0), styles.sheet]}>
        <View style={styles.grabber} />
        <T font="dispM" size={21} lineHeight={29} top={22}>
          {sc('Добавить на главный экран смартфона?')}
        </T>
        <T size={15.5} top={8} color={colors.textSecondary}>
          {sc('План и факт будет под рукой — без входа в приложение.')}
        </T>
        <View style={[row(14), styles.preview]}>
          <T font="disp" size={28} color="#fff">
            {pct(PLAN_PERCENT)}
          </T>
          <T size={14.5} color={white(0.72)}>
            {sc('План и факт · сегодня')}
          </T>
        </View>
        <View style={[styles.button, pose({ scale: 1 - 0.04 * dip(t, 1500, 1800) })]}>
          <T font="semi" size={17} color="#fff">
            {sc('Добавить')}
          </T>
        </View>
        <T font="med" size={16} top={16} color={colors.textSecondary} style={styles.decline}>
          {sc('Не сейчас')}
        </T>
      </View>
      <Tap dark x={W / 2} y={BUTTON_CENTER_Y} p={range(t, 1350, 1850)} />
    </>
  );
}

const styles = StyleSheet.create({
  scrim: { ...absoluteFill, backgroundColor: NIGHT },
  sheet: {
    height: HEIGHT,
    paddingTop: 12,
    paddingHorizontal: 22,
    borderTopLeftRadius: 34,
    borderTopRightRadius: 34,
    backgroundColor: '#fff',
    boxShadow: '0 -12px 40px rgba(6,10,26,0.2)',
  },
  grabber: {
    alignSelf: 'center',
    width: 40,
    height: 5,
    borderRadius: 2.5,
    backgroundColor: '#D5D9E8',
  },
  preview: {
    height: 74,
    marginTop: 22,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: '#12193d',
  },
  button: {
    ...centered,
    height: 54,
    marginTop: 22,
    borderRadius: 27,
    backgroundColor: colors.brand,
  },
  decline: { textAlign: 'center' },
});
