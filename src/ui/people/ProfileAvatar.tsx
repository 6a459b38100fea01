import { useEffect, useState } from 'react';
import { Image, type ImageURISource, StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { pictureLoaded, usePictureReplacements } from '@/session/replacedPictures';
import { Skeleton } from '../placeholders/Skeleton';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { absoluteFill } from '../tokens/shape';
import { useAvatarSource } from './avatarSource';
import { initialsOf } from './initials';

type ProfileAvatarProps = {
  name: string;
  /** A path relative to the API base. */
  avatarUrl?: string | null;
  /** Shown in place of the initials, even when it is empty. */
  fallbackText?: string;
  size: number;
  /** Behind the initials. */
  tint?: string;
  /** Shows all of a picture that may be wide, such as a logo. */
  whole?: boolean;
};

/** A round photo, falling back to initials. */
export function ProfileAvatar(props: ProfileAvatarProps) {
  // A picture that was replaced under the same address has to be loaded anew.
  const replacements = usePictureReplacements(props.avatarUrl);
  return <Avatar key={`${props.avatarUrl} ${replacements}`} {...props} />;
}

function Avatar({
  name,
  avatarUrl,
  fallbackText,
  size,
  tint = colors.brand,
  whole = false,
}: ProfileAvatarProps) {
  const { source, failed } = useAvatarSource(avatarUrl);
  const [broken, setBroken] = useState(false);
  const circle = { width: size, height: size, borderRadius: size / 2 };

  if (avatarUrl && !failed && !broken) {
    return (
      <View style={[styles.circle, circle, whole && styles.white]}>
        <Photo
          source={source}
          size={size}
          whole={whole}
          onLoaded={() => pictureLoaded(avatarUrl)}
          onBroken={() => setBroken(true)}
        />
      </View>
    );
  }
  return (
    <View style={[styles.circle, circle, { backgroundColor: tint }]}>
      <AppText
        allowFontScaling={false}
        style={[styles.initials, { fontSize: Math.round(size * 0.41) }]}
      >
        {(fallbackText ?? initialsOf(name)) || '·'}
      </AppText>
    </View>
  );
}

type PhotoProps = {
  source: ImageURISource | null;
  size: number;
  whole: boolean;
  onLoaded: () => void;
  onBroken: () => void;
};

function Photo({ source, size, whole, onLoaded, onBroken }: PhotoProps) {
  const t = useT();
  const fades = !useReducedMotion();
  const [loaded, setLoaded] = useState(false);
  const [settled, setSettled] = useState(false);

  useEffect(() => {
    if (!loaded) return undefined;
    const timer = setTimeout(() => setSettled(true), FADE_MS);
    return () => clearTimeout(timer);
  }, [loaded]);

  return (
    <>
      {!(loaded && (settled || !fades)) && (
        <Skeleton width={size} height={size} borderRadius={size / 2} />
      )}
      <Animated.View
        style={[absoluteFill, loaded ? styles.shown : styles.hidden, loaded && fades && FADING]}
      >
        {source && (
          <Image
            source={source}
            resizeMode={whole ? 'contain' : 'cover'}
            accessibilityLabel={t('common.profilePhoto')}
            style={[absoluteFill, whole && { margin: size * SQUARE_INSET }]}
            onLoad={() => {
              setLoaded(true);
              onLoaded();
            }}
            onError={onBroken}
          />
        )}
      </Animated.View>
    </>
  );
}

/** From the edge of a circle to the largest square in it, as a share of its diameter. */
const SQUARE_INSET = (1 - Math.SQRT1_2) / 2;
const FADE_MS = 200;
const FADING = { transitionProperty: 'opacity', transitionDuration: FADE_MS } as const;

const styles = StyleSheet.create({
  circle: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  initials: { fontFamily: fonts.display, color: '#FFFFFF' },
  white: { backgroundColor: '#FFFFFF' },
  hidden: { opacity: 0 },
  shown: { opacity: 1 },
});
