/*
 * Picks the picture for a feed row, in this order: the entry's avatar, its bundled picture, the
 * notification's thumbnail, and the letter tile. The thumbnail needs an authorised request, so it
 * has a loading state and two ways to fail, both of which end at the letter tile as well.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { privateApiDownloadUrl } from '@/composer/files/privateDownload';
import { useAuthorizedImage } from '@/composer/images/useAuthorizedImage';
import { useT } from '@/i18n/translate';
import { ScheduleAvatar } from '@/looks/avatars/ScheduleAvatar';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { coverAvatar, type PulseFeedEntry } from './feedEntry';

/** The avatar, thumbnail or letter at the end of a row. */
export function FeedCover({ entry, name }: { entry: PulseFeedEntry; name: string }) {
  const t = useT();
  const avatar = coverAvatar(entry);
  // Entries without a notification, or without a thumbnail on it, give null and go on to the
  // letter.
  const url = thumbnailUrl(entry.notification?.thumbnailUrl);
  const label = t('pulse.pdfPreview', { title: name });
  return (
    <View aria-label={t('pulse.coverLabel', { name })}>
      {avatar ? (
        <ScheduleAvatar avatar={avatar} />
      ) : entry.picture ? (
        <Image aria-label={label} source={entry.picture} style={styles.tile} />
      ) : url ? (
        <Thumbnail key={url} url={url} label={label} />
      ) : (
        <LetterTile />
      )}
    </View>
  );
}

/** Null for an address outside our API, which must not get the bearer token. */
function thumbnailUrl(path: string | null | undefined): string | null {
  // A throw while building the address would otherwise break the rendering of the whole row; here
  // it costs only the thumbnail.
  try {
    return path ? privateApiDownloadUrl(path) : null;
  } catch {
    return null;
  }
}

function Thumbnail({ url, label }: { url: string; label: string }) {
  // `failed` comes from the hook that supplies the source, `broken` from the image when it can't
  // show that source. Nothing resets `broken` here; the `key` on the address does, by mounting a
  // fresh component for a new one.
  const { source, failed } = useAuthorizedImage(url, true);
  const [broken, setBroken] = useState(false);
  if (failed || broken) return <LetterTile />;
  // The blank tile has the size of the final image, so the row doesn't move when the source
  // arrives.
  if (!source) return <View style={styles.tile} />;
  return (
    <Image aria-label={label} source={source} style={styles.tile} onError={() => setBroken(true)} />
  );
}

/**
 * Font scaling is off because the tile keeps its 58 points whatever text size the user has set.
 */
function LetterTile() {
  return (
    <View style={[styles.tile, styles.centred]}>
      <AppText allowFontScaling={false} style={styles.letter}>
        P
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: 58, height: 58, borderRadius: 14, backgroundColor: colors.brandSoft },
  centred: { alignItems: 'center', justifyContent: 'center' },
  letter: { fontFamily: fonts.bodyBold, fontSize: 24, color: colors.brand },
});
