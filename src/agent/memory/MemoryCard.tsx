/*
 * Draws one stored memory as a card, along with placeholder cards in the same style for the time
 * before entries arrive. The card shows the entry's text, its attachment if there is one, and a
 * meta line the caller has already formatted. The kind of attachment decides whether it is loaded
 * and shown as a picture or handed to the general file card. The card changes nothing itself:
 * opening a photo and acting on an entry both go up through callbacks.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import type { MemoryEntry } from '@/api/agent/memory';
import { AttachmentFileCard } from '@/composer/files/AttachmentFileCard';
import { useT } from '@/i18n/translate';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { MoreIcon } from '@/ui/icons/icons';
import { Skeleton, SkeletonLines, SkeletonShell } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import type { RemoteImage } from '../decks/deckFiles';
import { useRemoteImage } from '../decks/useRemoteImage';
import { isMemoryPhoto } from './memoryEntries';

type Props = {
  entry: MemoryEntry;
  meta: string;
  /** Where the entry's attachment is loaded from, and its cache key. */
  source: { key: string[]; url: string };
  /**
   * Gets the uri that the image hook resolved, not the url in source.
   */
  onOpenPhoto: (uri: string) => void;
  onActions: (entry: MemoryEntry) => void;
};

/**
 * The actions button exists only where can_delete is set, and it sits outside Private, since it
 * shows none of the entry's content.
 */
export function MemoryCard({ entry, meta, source, onOpenPhoto, onActions }: Props) {
  const t = useT();
  const { text, attachment, can_delete } = entry;
  return (
    <View testID="memory-entry" style={styles.card}>
      <Private style={styles.body}>
        <AppText style={[styles.text, can_delete && styles.besideButton]}>{text}</AppText>
        {attachment &&
          (isMemoryPhoto(attachment) ? (
            <MemoryPhoto
              image={{ ...source, name: attachment.name, mime: attachment.mime }}
              onOpen={onOpenPhoto}
            />
          ) : (
            <AttachmentFileCard
              name={attachment.name}
              size={attachment.size}
              mime={attachment.mime}
              source={{ remote: source }}
            />
          ))}
        <AppText style={styles.meta}>{meta}</AppText>
      </Private>
      {can_delete && (
        <TapTarget
          aria-label={t('agent.memActions')}
          onPress={() => onActions(entry)}
          style={styles.actions}
        >
          <MoreIcon size={20} color={colors.textTertiary} />
        </TapTarget>
      )}
    </View>
  );
}

/**
 * The press stays disabled while there is no uri. A skeleton fills the frame until loading
 * succeeds or fails; after a failure the frame stays empty but keeps its height of 180, so the
 * card does not change size.
 */
function MemoryPhoto({ image, onOpen }: { image: RemoteImage; onOpen: (uri: string) => void }) {
  const t = useT();
  const { uri, failed } = useRemoteImage(image);
  return (
    <Pressable
      role="button"
      aria-label={t('agent.memPhotoA11y')}
      disabled={!uri}
      onPress={() => uri && onOpen(uri)}
      style={styles.photo}
    >
      {uri ? (
        <Image source={{ uri }} resizeMode="contain" style={styles.fill} />
      ) : (
        !failed && <Skeleton height={180} borderRadius={14} />
      )}
    </Pressable>
  );
}

/**
 * One inner array for each placeholder card, one number for each line of text. The cards are keyed
 * by index because the first and third are equal, and the list is fixed.
 */
const SKELETON_LINES = [
  [96, 84, 48],
  [92, 64],
  [96, 84, 48],
];

export function MemorySkeleton({ label }: { label: string }) {
  return (
    <SkeletonShell label={label} bodyStyle={styles.skeleton}>
      {SKELETON_LINES.map((widths, index) => (
        <View key={index} style={[styles.card, styles.body]}>
          <SkeletonLines widths={widths} />
          <Skeleton width="34%" height={10} />
        </View>
      ))}
    </SkeletonShell>
  );
}

/**
 * The actions button covers 4 to 48 points from the card's right edge, and its centred 20 point
 * icon covers 16 to 36. With besideButton the text ends 16 + 28 = 44 points from that edge, which
 * leaves 8 points clear of the icon.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, padding: 16 },
  body: { gap: 10 },
  text: { fontSize: 15.5, lineHeight: 22 },
  besideButton: { paddingRight: 28 },
  meta: { fontSize: 13, color: colors.textTertiary },
  actions: {
    position: 'absolute',
    top: 5,
    right: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  photo: { height: 180, borderRadius: 14, overflow: 'hidden', backgroundColor: colors.bg },
  fill: { width: '100%', height: '100%' },
  skeleton: { gap: 10, padding: 16 },
});
