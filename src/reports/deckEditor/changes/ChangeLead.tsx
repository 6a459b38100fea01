/*
 * Shows what a change touched: a small picture of the slide where there is one, otherwise an icon
 * for the kind of change. `ChangeLead` asks `changedSlideTarget` which slide and revision to show,
 * and `ReportChangeSlide` loads that picture.
 */
import { Image, StyleSheet } from 'react-native';
import type { ReportEditorChange } from '@/api/assistant/reportEditor';
import type { NotificationAttachment } from '@/api/assistant/reports';
import { Private } from '@/ui/feedback/Private';
import { IconTile } from '@/ui/icons/IconTile';
import { lineIcon } from '@/ui/icons/lineIcon';
import { absoluteFill } from '@/ui/tokens/shape';
import { slideCacheKey, slideUrl, type SlideTarget } from '../../deck';
import { loadPresentationImage } from '../../files/presentationFiles';
import { useSlidePicture } from '../../files/useSlidePicture';
import { viewerColors } from '../../viewer/viewerColors';
import { changedSlideTarget } from './changedSlide';

type Props = {
  change: ReportEditorChange;
  revision: number;
  attachment: NotificationAttachment;
  longSide: number;
  /**
   * False forces the icon, and no picture is loaded.
   */
  showSlide?: boolean;
};

/** The picture of the changed slide, or an icon for the kind of change. */
export function ChangeLead({ change, revision, attachment, longSide, showSlide = true }: Props) {
  const target = showSlide ? changedSlideTarget(change, revision) : null;
  if (!target) return <ChangeIcon kind={change.kind} />;
  return (
    <ReportChangeSlide
      attachment={attachment}
      target={target}
      longSide={longSide}
      dimmed={change.kind === 'removed'}
    />
  );
}

type SlideProps = {
  attachment: NotificationAttachment;
  target: SlideTarget;
  longSide: number;
  dimmed: boolean;
};

/**
 * Has neither a spinner nor a retry: until a picture arrives, or if it fails, the empty frame
 * keeps its size in the row.
 */
function ReportChangeSlide({ attachment, target, longSide, dimmed }: SlideProps) {
  const cacheKey = slideCacheKey(attachment, target);
  const { uri } = useSlidePicture(cacheKey, () =>
    loadPresentationImage(slideUrl(attachment, target), cacheKey),
  );
  // Slides are drawn as 16:9. A long side of 84 gives 47.25, rounded to 47: 84 × 47 in landscape,
  // 47 × 84 otherwise.
  const shortSide = Math.round((longSide * 9) / 16);
  const size =
    attachment.orientation === 'landscape'
      ? { width: longSide, height: shortSide }
      : { width: shortSide, height: longSide };
  return (
    <Private style={[styles.frame, size, dimmed && styles.dimmed]}>
      {uri && <Image source={{ uri }} resizeMode="cover" style={absoluteFill} />}
    </Private>
  );
}

/**
 * Call this at module level only. It creates a component, and a new one on each render would make
 * React remount the icon.
 */
const glyph = (path: string, color: string) => ({
  color,
  Icon: lineIcon(path, { size: 20, color, strokeWidth: 1.7 }),
});

/**
 * Also stands in for any kind that `GLYPHS` doesn't list.
 */
const EDITED = glyph('M5 19l1-4 9.5-9.5a2.1 2.1 0 0 1 3 3L9 18zM14 7l3 3', '#b8adff');
const GLYPHS: Partial<Record<string, typeof EDITED>> = {
  created: glyph('M12 6v12M6 12h12', '#97d5ba'),
  removed: glyph('M6 12h12', '#dea59d'),
  moved: glyph('M8 18V6M5 9l3-3 3 3M16 6v12M13 15l3 3 3-3', '#b8adff'),
};

function ChangeIcon({ kind }: { kind: string }) {
  // The `12` appended to `color` below is a hexadecimal alpha, about 7% opacity, so `color` must
  // stay a six-digit hex value.
  const { color, Icon } = GLYPHS[kind] ?? EDITED;
  return (
    <IconTile size={28} radius={9} tint={`${color}12`}>
      <Icon />
    </IconTile>
  );
}

const styles = StyleSheet.create({
  frame: {
    borderRadius: 6,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: viewerColors.dim,
    overflow: 'hidden',
    backgroundColor: viewerColors.slide,
  },
  dimmed: { opacity: 0.55 },
});
