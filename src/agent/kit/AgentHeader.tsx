/*
 * Lays out a screen's top bar: a left slot, a heading made of an avatar and two texts, and a right
 * slot. The outer component sets the safe-area padding and the bottom line, and passes the rest to
 * an inner body that is keyed by the morph key. A new key remounts that body, and this is what
 * starts a morph: the fresh mount finds the previous heading in its props and fades it out over
 * the new one. The outer view and the left slot stay mounted meanwhile.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { headerPadding } from '@/ui/screen/layoutOffsets';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { useHeaderMorph } from './headerMorph';

/** How long a screen keeps `morphFrom` before it clears it. */
export const HEADER_MORPH_MS = 480;

export type HeaderHeading = {
  title?: string;
  /** A string gets the subtitle's style; an element is rendered as it is. */
  subtitle?: ReactNode;
  avatar?: ReactNode;
};

type Props = HeaderHeading & {
  left?: ReactNode;
  right?: ReactNode;
  /** No bottom line. */
  flat?: boolean;
  /**
   * Makes the heading a button, unless `content` is given.
   */
  onTitlePress?: () => void;
  /**
   * The spoken name of the pressable heading; the title stands in when this is null or undefined.
   */
  titleLabel?: string;
  /** Replaces the avatar and the texts. */
  content?: ReactNode;
  /** A new key together with the previous heading plays the morph once. */
  morphKey?: number;
  morphFrom?: HeaderHeading | null;
};

/**
 * `left` is taken out of the props here, so the body learns only whether there is one, as
 * `compact`, and picks the smaller title style for it.
 */
export function AgentHeader({ morphKey = 0, flat = false, left, ...body }: Props) {
  const paddingTop = headerPadding(useSafeAreaInsets().top);
  return (
    <View style={[styles.header, { paddingTop }, flat && styles.flat]}>
      {left}
      <HeaderBody key={morphKey} {...body} compact={Boolean(left)} />
    </View>
  );
}

function HeaderBody(props: Props & { compact: boolean }) {
  const { title, subtitle, avatar, right, content, morphFrom, onTitlePress, compact } = props;
  // Read at mount only, so the answer holds for as long as the key does. When the caller clears
  // `morphFrom`, the old layers unmount but the wrapper of the right slot stays, so that slot is
  // not remounted. A `morphFrom` that arrives without a new key stays invisible, because the
  // progress already stands at its end.
  const [morphs] = useState(Boolean(morphFrom));
  const layers = useHeaderMorph(morphs);
  const titleStyle = compact ? styles.compactTitle : styles.title;

  // The old avatar is drawn only where the new heading has one too; otherwise it goes at once,
  // without a fade.
  const heading = (
    <>
      {avatar ? (
        <View>
          <Animated.View style={layers.avatar}>{avatar}</Animated.View>
          {morphFrom?.avatar ? (
            <Animated.View style={[styles.old, layers.oldAvatar]}>{morphFrom.avatar}</Animated.View>
          ) : null}
        </View>
      ) : null}
      <Private style={styles.texts}>
        <Animated.View style={layers.title}>
          <AppText role="heading" numberOfLines={1} style={titleStyle}>
            {title}
          </AppText>
        </Animated.View>
        <Animated.View style={layers.subtitle}>
          <Subtitle>{subtitle}</Subtitle>
        </Animated.View>
        {morphFrom && (
          <Animated.View aria-hidden style={[styles.old, layers.oldTexts]}>
            <AppText numberOfLines={1} style={titleStyle}>
              {morphFrom.title}
            </AppText>
            <Subtitle>{morphFrom.subtitle}</Subtitle>
          </Animated.View>
        )}
      </Private>
    </>
  );

  return (
    <>
      {onTitlePress && !content ? (
        <TapTarget
          aria-label={props.titleLabel ?? title}
          onPress={onTitlePress}
          style={styles.heading}
        >
          {heading}
        </TapTarget>
      ) : (
        <View style={styles.heading}>{content ?? heading}</View>
      )}
      {morphs && right ? (
        <Animated.View style={[styles.right, layers.right]}>{right}</Animated.View>
      ) : (
        right
      )}
    </>
  );
}

/**
 * One line of styled text for a string; an element or null passes through untouched.
 */
function Subtitle({ children }: { children: ReactNode }) {
  if (typeof children !== 'string') return children;
  return (
    <AppText numberOfLines={1} style={agentHeaderStyles.subtitle}>
      {children}
    </AppText>
  );
}

/**
 * Exported so that an element passed as the subtitle, which gets no style here, can still look
 * like a string one.
 */
export const agentHeaderStyles = StyleSheet.create({
  subtitle: { fontFamily: fonts.body, fontSize: 14, lineHeight: 18, color: colors.textTertiary },
});

/**
 * `old` is absolute inside the avatar's box or the texts' box, so it covers what it replaces
 * without moving the layout. `minWidth: 0` lets a long title shrink instead of pushing the right
 * slot out. `flat` only makes the line transparent, which keeps the height the same.
 */
const styles = StyleSheet.create({
  header: {
    zIndex: 2,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 10,
    paddingHorizontal: 16,
    paddingBottom: 10,
    backgroundColor: colors.bg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  flat: { borderBottomColor: 'transparent' },
  heading: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  texts: { flex: 1, minWidth: 0 },
  title: { fontFamily: fonts.bodyBold, fontSize: 22, lineHeight: 26 },
  compactTitle: { fontFamily: fonts.bodySemi, fontSize: 17, lineHeight: 22 },
  old: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  right: { flexDirection: 'row', gap: 10 },
});
