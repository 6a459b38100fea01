import { Image } from 'react-native';
import { liveWidgets } from '@/api/dashboards/liveWidgets';
import { useAuthorizedImage } from '@/composer/images/useAuthorizedImage';
import { useImageSize } from '@/composer/images/useImageSize';
import type { LibraryItem } from '../libraryItem';

/** Width over height until the image has loaded. */
const ASSUMED_ASPECT = { full: 179 / 422, card: 0.72, preview: 0.72 };

type Props = {
  orgId: string;
  thumb: NonNullable<LibraryItem['thumb']>;
  /** The opened widget, only its card, or the service's small preview. */
  size: keyof typeof ASSUMED_ASPECT;
};

/** A widget's server-drawn picture, as wide as its parent and in its own proportions. */
export function Thumbnail({ orgId, thumb, size }: Props) {
  const url = liveWidgets.thumbnailUrl(
    orgId,
    thumb.dashboardId,
    thumb.widgetId,
    thumb.versionId,
    size,
  );
  const { source } = useAuthorizedImage(url, true);
  const [loaded, onLoad] = useImageSize(source);
  const aspectRatio = loaded ? loaded.width / loaded.height : ASSUMED_ASPECT[size];
  return (
    <Image
      source={source}
      resizeMode="contain"
      style={{ width: '100%', aspectRatio }}
      onLoad={onLoad}
    />
  );
}
