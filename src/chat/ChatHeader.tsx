/*
 * Lays out the bar at the top of a chat: a round button, the heading with an optional avatar,
 * optional actions and, in one of its two forms, a second round button. The form follows from the
 * props given: `back` makes a single back button, otherwise history stands at the start and a new
 * dialog at the end. The heading is the same in both forms and becomes tappable only with
 * `onTitlePress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HEADER_ICONS, HeaderCircleButton } from '@/conversation/HeaderCircleButton';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { headerPadding } from '@/ui/screen/layoutOffsets';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

type Heading = { title: string; subtitle: string; avatar?: ReactNode; onTitlePress?: () => void };

/**
 * The two forms exclude each other, so a caller passes either `back` or all four history and
 * new-dialog props.
 */
type Ends =
  | { back: { label: string; onPress: () => void } }
  | { historyLabel: string; newLabel: string; onHistory: () => void; onNew: () => void };

export function ChatHeader(props: Heading & Ends & { actions?: ReactNode }) {
  // The props of `Ends` stay on `props`, because the `'back' in props` checks below narrow the
  // union there. The check asks whether the key exists, so a caller without a back button must
  // leave the key out.
  const { title, subtitle, avatar, onTitlePress, actions } = props;
  const { top } = useSafeAreaInsets();
  const heading = (
    <>
      {avatar}
      <View style={styles.texts}>
        <AppText role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <Private>
          <AppText variant="caption" numberOfLines={1}>
            {subtitle}
          </AppText>
        </Private>
      </View>
    </>
  );

  return (
    <View style={[styles.bar, { paddingTop: headerPadding(top) }]}>
      {'back' in props ? (
        <HeaderCircleButton {...props.back} path={HEADER_ICONS.back} />
      ) : (
        <HeaderCircleButton
          label={props.historyLabel}
          path={HEADER_ICONS.history}
          onPress={props.onHistory}
        />
      )}
      {onTitlePress ? (
        <TapTarget aria-label={title} onPress={onTitlePress} style={styles.heading}>
          {heading}
        </TapTarget>
      ) : (
        <View style={styles.heading}>{heading}</View>
      )}
      {actions}
      {!('back' in props) && (
        <HeaderCircleButton label={props.newLabel} path={HEADER_ICONS.plus} onPress={props.onNew} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    zIndex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.bg,
  },
  heading: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1, gap: 1 },
  title: { fontFamily: fonts.bodyBold, fontSize: 17 },
});
