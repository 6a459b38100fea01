import { Image, Pressable, StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import { Private } from '@/ui/feedback/Private';
import { colors } from '@/ui/tokens/colors';
import { fitImageSize, type ImageBounds } from './imageSize';
import { useAuthorizedImage, type AuthorizedImageSource } from './useAuthorizedImage';
import { useImageSize } from './useImageSize';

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
  const [size, measure] = useImageSize(source);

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
