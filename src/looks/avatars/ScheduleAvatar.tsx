/*
 * Draws the rounded square avatar of a schedule or notification from the first thing its record
 * offers: the image, then the text, then a glyph. Empty strings for the image or text count as
 * absent. Text and glyph share a gradient plate and take their ink from the same palette entry, so
 * they match whatever the colour. The image is shown without the plate, its border and its shadow.
 */
import { Image, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { paletteEntry } from '../color/palette';
import { Glyph } from './AgentGlyph';
import { circle, EYE_OUTLINE, GLYPH_PATHS } from './glyphPaths';

/** The avatar of a report schedule or of a notification, as the server sends it. */
export type ScheduleAvatarRecord = {
  icon?: string | null;
  text?: string | null;
  color?: string | null;
  /** A JPEG. */
  image_base64?: string | null;
};

/**
 * The list gives both the type and the runtime check in `ScheduleAvatarGlyph`; a name added here
 * also needs an entry in `GLYPHS`.
 */
export const SCHEDULE_AVATAR_ICONS = [
  'report',
  'spark',
  'wave',
  'flag',
  'eye',
  'bolt',
  'bell',
  'trigger',
] as const;

export type ScheduleAvatarIcon = (typeof SCHEDULE_AVATAR_ICONS)[number];

/**
 * Entries without a stroke width, `spark` and `bolt`, are drawn filled.
 */
const GLYPHS: Record<ScheduleAvatarIcon, { path: string; strokeWidth?: number }> = {
  report: { path: GLYPH_PATHS.report, strokeWidth: 2.4 },
  spark: {
    path: 'M10.5 2.5c.8 4.7 3.3 7.2 8 8-4.7.8-7.2 3.3-8 8-.8-4.7-3.3-7.2-8-8 4.7-.8 7.2-3.3 8-8zM18.5 15c.4 2 1.5 3.1 3.5 3.5-2 .4-3.1 1.5-3.5 3.5-.4-2-1.5-3.1-3.5-3.5 2-.4 3.1-1.5 3.5-3.5z',
  },
  wave: { path: GLYPH_PATHS.wave, strokeWidth: 1.9 },
  flag: { path: GLYPH_PATHS.flag, strokeWidth: 1.8 },
  eye: { path: EYE_OUTLINE + circle(12, 12, 2.7), strokeWidth: 1.8 },
  bolt: { path: GLYPH_PATHS.bolt },
  bell: { path: GLYPH_PATHS.bell, strokeWidth: 1.8 },
  trigger: {
    path: `${circle(7, 7, 2.5)}${circle(17, 7, 2.5)}${circle(12, 17, 2.5)}M9.5 7h5M8.1 9.2l2.8 5.6M15.9 9.2l-2.8 5.6`,
    strokeWidth: 1.7,
  },
};

export function ScheduleAvatarGlyph({
  name,
  color,
  size = 30,
}: {
  name: string;
  color: string;
  size?: number;
}) {
  // The name comes from the server and may be unknown, in which case `trigger` is drawn. That
  // differs from a missing icon, for which `ScheduleAvatar` passes `report`.
  const known = SCHEDULE_AVATAR_ICONS.find((icon) => icon === name);
  return <Glyph {...GLYPHS[known ?? 'trigger']} color={color} size={size} />;
}

export function ScheduleAvatar({
  avatar,
  size = 58,
}: {
  avatar: ScheduleAvatarRecord;
  size?: number;
}) {
  // All measures follow the size: at 58 the corner radius is about 13.9, the text 19 and the glyph
  // 31.
  const shape = { width: size, height: size, borderRadius: size * 0.24 };
  if (avatar.image_base64) {
    return (
      <Image source={{ uri: `data:image/jpeg;base64,${avatar.image_base64}` }} style={shape} />
    );
  }
  const { background, ink } = paletteEntry(avatar.color);
  // The palette's colours become the stops of a CSS gradient, in their order, from the upper left
  // to the lower right.
  const backgroundImage = `linear-gradient(135deg, ${background.join(', ')})`;
  return (
    <View style={[styles.plate, shape, { backgroundImage }]}>
      {avatar.text ? (
        <AppText
          allowFontScaling={false}
          style={{ fontFamily: fonts.bodyBold, fontSize: Math.round(size * 0.32), color: ink }}
        >
          {avatar.text}
        </AppText>
      ) : (
        <ScheduleAvatarGlyph
          name={avatar.icon ?? 'report'}
          color={ink}
          size={Math.round(size * 0.53)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  plate: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255, 255, 255, 0.72)',
    boxShadow: '0 3px 8px rgba(27, 40, 96, 0.14)',
  },
});
