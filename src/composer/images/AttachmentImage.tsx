import { useState } from 'react';
import {
  Image,
  Platform,
  Pressable,
  StyleSheet,
  type ImageStyle,
  type StyleProp,
} from 'react-native';
import { useStableCallback } from '../../lib/stableCallback';
import { Private } from '../../ui/feedback/Private';
import { colors } from '../../ui/tokens/colors';
import {
  fitImageSize,
  loadedImageSize,
  type ImageBounds,
  type ImageLoad,
  type ImageSize,
} from './imageSize';
import { useAuthorizedImage, type AuthorizedImageSource } from './useAuthorizedImage';

type Props = {
  uri: string;
  /** The image is on our API and needs the bearer token. */
  authorized?: boolean;
  label: string;
  style?: StyleProp<ImageStyle>;
  /** Once loaded, the image takes its own proportions within these bounds. */
  fit?: ImageBounds;
  onOpen: (source: AuthorizedImageSource) => void;
};

/** A thumbnail to press; `useImagePreview` gives its `onOpen`. */
export function AttachmentImage({ uri, authorized, label, style, fit, onOpen }: Props) {
  const { source, previewSource } = useAuthorizedImage(uri, authorized);
  const [size, setSize] = useState<ImageSize | null>(null);

  // In a browser an image loads again whenever its `onLoad` changes.
  const measure = useStableCallback((event: ImageLoad) => {
    if (Platform.OS === 'web' && source?.uri) {
      // There the event carries no size.
      Image.getSize(
        source.uri,
        (width, height) => width * height > 0 && setSize({ width, height }),
      );
    } else setSize(loadedImageSize(event));
  });

  return (
    <Pressable role="button" aria-label={label} onPress={() => onOpen(previewSource())}>
      <Private>
        <Image
          source={source}
          // Android would decode a whole camera photo for a thumbnail, but reports the decoded size as the image's.
          resizeMethod={fit ? 'auto' : 'resize'}
          style={[styles.image, style, fit && size && fitImageSize(size, fit)]}
          onLoad={fit && measure}
        />
      </Private>
    </Pressable>
  );
}

const styles = StyleSheet.create({ image: { backgroundColor: colors.line } });
