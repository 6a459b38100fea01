/*
 * Shows what goes out with the next message as one horizontal row: the context tag first, then the
 * attachments, then a spinner tile for each pick that is still arriving. Every item is wrapped in
 * `Removable`, which adds the button in its corner. The strip holds no state: presses go to the
 * host's callbacks, and the row changes when new props come back.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { CloseIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import type { ComposerAttachment } from './attachments/attachment';
import { ComposerContextTag } from './ComposerContextTag';
import { AttachmentFileCard } from './files/AttachmentFileCard';
import { AttachmentImage } from './images/AttachmentImage';
import type { AuthorizedImageSource } from './images/useAuthorizedImage';
import type { PendingPick } from './message/messageDraft';

export type ContextTag = {
  caption: string;
  label: string;
  /** The accessibility label of its remove button. */
  removeLabel: string;
  onRemove: () => void;
};

type Props = {
  attachments: readonly ComposerAttachment[];
  /** Each shows as one tile until its files arrive. */
  picks: readonly PendingPick[];
  contextTag?: ContextTag | null;
  /** Nothing can be removed. */
  locked: boolean;
  /**
   * Takes the position in `attachments` alone; the context tag before them is not counted.
   */
  onRemove: (index: number) => void;
  /**
   * Takes the pick itself, as a pick has an id and needs no position.
   */
  onAbandonPick: (pick: PendingPick) => void;
  onOpenImage: (source: AuthorizedImageSource) => void;
};

/**
 * Created once when the module loads, so all renders pass the same animation objects. The strip
 * fades in over 180 ms and out over 150 ms.
 */
const ENTERING = FadeIn.duration(180);
const EXITING = FadeOut.duration(150);

export function AttachmentStrip({ attachments, picks, contextTag, locked, ...actions }: Props) {
  const t = useT();
  // With nothing to show the animated view is unmounted, which is what starts its fade out. The
  // fades belong to the whole strip: items that come and go while it stays mounted have no such
  // animation here.
  if (attachments.length === 0 && picks.length === 0 && !contextTag) return null;
  // An attachment's key joins index and URI, so the same file picked twice still gets two distinct
  // keys. The price is that a removal renames the later ones: without the first of a, b and c,
  // `1:b` becomes `0:b` and is mounted anew.
  return (
    <Animated.View entering={ENTERING} exiting={EXITING}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.items}
      >
        {contextTag && (
          <Removable label={contextTag.removeLabel} locked={locked} onRemove={contextTag.onRemove}>
            <ComposerContextTag caption={contextTag.caption} label={contextTag.label} />
          </Removable>
        )}
        {attachments.map((item, index) => (
          <Removable
            key={`${index}:${item.uri}`}
            label={t('chat.attachRemove')}
            locked={locked}
            onRemove={() => actions.onRemove(index)}
          >
            {item.kind === 'image' ? (
              <AttachmentImage
                uri={item.uri}
                label={t('chat.attachOpenPhoto')}
                style={styles.thumbnail}
                onOpen={actions.onOpenImage}
              />
            ) : (
              <AttachmentFileCard
                compact
                name={item.name}
                mime={item.mime}
                source={{ uri: item.uri }}
              />
            )}
          </Removable>
        ))}
        {picks.map((pick) => (
          <Removable
            key={`pick-${pick.id}`}
            label={t('common.cancel')}
            locked={locked}
            onRemove={() => actions.onAbandonPick(pick)}
          >
            <View style={[styles.thumbnail, styles.arriving]}>
              <RainbowSpinner size={20} accessibilityLabel={t('common.loading')} />
            </View>
          </Removable>
        ))}
      </ScrollView>
    </Animated.View>
  );
}

type RemovableProps = { label: string; locked: boolean; onRemove: () => void; children: ReactNode };

/**
 * Draws the button after the children, so that it lies on top of them. While `locked` it stays
 * visible but ignores presses. The slop of 6 widens its 20 point square to at most 32, as far as
 * the parent's bounds allow.
 */
function Removable({ label, locked, onRemove, children }: RemovableProps) {
  return (
    <View style={styles.item}>
      {children}
      <Pressable
        role="button"
        aria-label={label}
        disabled={locked}
        hitSlop={6}
        style={styles.remove}
        onPress={() => {
          tap();
          onRemove();
        }}
      >
        <CloseIcon size={11} strokeWidth={3} />
      </Pressable>
    </View>
  );
}

/** How far the remove button sticks out. It stays inside its item's padding, where Android delivers touches. */
const OVERHANG = 6;

/**
 * The items' right padding is part of the visible spacing: a gap of 8 - 6 = 2 plus a padding of 6
 * leaves 8 points between two tiles. A change to `OVERHANG` therefore moves the button without
 * changing that distance.
 */
const styles = StyleSheet.create({
  items: { alignItems: 'center', gap: 8 - OVERHANG, paddingBottom: 8 },
  item: { paddingTop: OVERHANG, paddingRight: OVERHANG },
  thumbnail: { width: 56, height: 56, borderRadius: 14 },
  arriving: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.line },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.text,
  },
});
