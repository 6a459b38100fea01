/*
 * Renders one feed entry as a button with its name, a detail line, the time and a cover. A trigger
 * differs: its avatar is a second button that opens the icon editor, laid over a space kept free
 * in the row. The memo around `Row` compares entries by value, so a reload with equal data leaves
 * the mounted rows alone.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useT, type Translate } from '@/i18n/translate';
import { sameJson } from '@/lib/state/store';
import { ScheduleAvatar } from '@/looks/avatars/ScheduleAvatar';
import { PelmoraWidgetZoomSource } from '@/platform/system/nativeWidgets';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { disc } from '@/ui/tokens/shape';
import { colorLabel, glyphLabel } from '../avatar/avatarLabels';
import { withoutColon } from '../schedules/labels';
import { FeedCover } from './FeedCover';
import { triggerStyleOf, zoomSourceOf, type PulseFeedEntry, type TriggerStyle } from './feedEntry';

/**
 * All but `item` are compared by identity: the callbacks must stay the same functions between
 * renders, and a changed trigger style must arrive as a new object.
 */
type Props = {
  item: PulseFeedEntry;
  triggerStyle?: TriggerStyle;
  onOpen: (item: PulseFeedEntry) => void;
  onEditTrigger: (item: PulseFeedEntry) => void;
};

/** Compared by value: each reload of the feed rebuilds every entry, and hundreds of rows may be mounted. */
export const FeedRow = memo(
  Row,
  (old, next) =>
    old.triggerStyle === next.triggerStyle &&
    old.onOpen === next.onOpen &&
    old.onEditTrigger === next.onEditTrigger &&
    sameJson(old.item, next.item),
);

function Row({ item, triggerStyle, onOpen, onEditTrigger }: Props) {
  const t = useT();
  // The cleaned title is used for the text and for every spoken label, so they agree.
  const name = withoutColon(item.title);
  const meta = presentationMeta(t, item);
  // Only a null `meta` falls back to the body. An entry with a presentation therefore shows the
  // orientation and slide count on one line, and its body doesn't appear in the row.
  const detail = meta ?? item.body;
  // Null for every other kind, which gives the row a `FeedCover` and no second button.
  const trigger = item.kind === 'trigger' ? triggerStyleOf(item, triggerStyle) : null;

  return (
    <View style={styles.frame}>
      <Pressable
        role="button"
        aria-label={[name, detail, item.time].filter(Boolean).join('. ')}
        onPress={() => onOpen(item)}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <PelmoraWidgetZoomSource identifier={zoomSourceOf(item)}>
          <Private style={styles.row}>
            {item.unread && <View testID="unread-dot" style={styles.dot} />}
            <View style={styles.texts}>
              <AppText numberOfLines={2} style={styles.name}>
                {name}
              </AppText>
              {detail !== '' && (
                <AppText numberOfLines={meta ? 1 : 2} style={styles.detail}>
                  {detail}
                </AppText>
              )}
              <AppText variant="caption">{item.time}</AppText>
            </View>
            {trigger ? <View style={disc(58)} /> : <FeedCover entry={item} name={name} />}
          </Private>
        </PelmoraWidgetZoomSource>
      </Pressable>
      {/* Beside the row's button, not inside it, where screen readers couldn't reach it. */}
      {trigger && (
        <Pressable
          role="button"
          aria-label={t('pulse.configureIcon', { name })}
          accessibilityHint={`${t(glyphLabel(trigger.icon))}, ${t(colorLabel(trigger.color))}`}
          hitSlop={5}
          onPress={() => {
            // Only the icon's button gives a haptic here; pressing the row itself goes straight to
            // `onOpen`.
            tap();
            onEditTrigger(item);
          }}
          style={styles.trigger}
        >
          <ScheduleAvatar avatar={trigger} />
        </Pressable>
      )}
    </View>
  );
}

/** "Landscape · 12 slides" */
function presentationMeta(t: Translate, { notification }: PulseFeedEntry): string | null {
  // The first presentation decides when there are several attachments; an entry without a
  // notification has none.
  const deck = notification?.attachments.find(({ kind }) => kind === 'presentation_pdf');
  if (!deck) return null;
  // Anything other than `portrait` is labelled as horizontal.
  const orientation = t(deck.orientation === 'portrait' ? 'pulse.vertical' : 'pulse.horizontal');
  // A count of 0 leaves the orientation alone, so the row never claims a deck of no slides.
  return deck.page_count > 0
    ? `${orientation} · ${t('notif.presentationPages', { n: deck.page_count })}`
    : orientation;
}

/**
 * The trigger's button is out of the flow: its `right` of 20 equals the row's padding, and the
 * frame's centring sets its height, which puts it over the `disc(58)` left in the row. Change the
 * padding and `right` together. The unread dot's negative margin takes 6 off the gap of 14,
 * leaving 8 before the texts.
 */
const styles = StyleSheet.create({
  frame: { justifyContent: 'center' },
  pressed: { opacity: 0.58 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 20,
    paddingVertical: 11,
  },
  dot: {
    ...disc(7),
    alignSelf: 'flex-start',
    marginTop: 7,
    marginRight: -6,
    backgroundColor: colors.brand,
  },
  texts: { flex: 1, gap: 3 },
  name: { fontFamily: fonts.bodySemi, fontSize: 16, lineHeight: 21 },
  detail: { fontSize: 14, lineHeight: 19, color: colors.textSecondary },
  trigger: { position: 'absolute', right: 20 },
});
